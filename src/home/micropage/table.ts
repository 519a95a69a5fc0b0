// Every kind of module that stands in a band, where it may stand, and what draws it.
// Header, hot words, ticker and footer are the pages' own. A `component` is in the first bundle; a `family` is not.
import { isOn, list } from '@/service/loose'
import { late } from '@/ui/late/late'
import Actcam from '../modules/activity/Actcam.vue'
import HomeBan from '../modules/HomeBan.vue'
import Homecate from '../modules/Homecate.vue'
import NoticeLine from '../modules/NoticeLine.vue'
import ShuPoster from '../modules/ShuPoster.vue'
import type { Drawer, Family } from './family'
import type { MicropageModule } from './micropage'
import type { Host } from './records'

type Row = Drawer & {
  hosts: Host[]
  /** It is drawn only when this holds. */
  when?: (module: MicropageModule) => boolean
  /** The band's colour, whatever the module says. */
  band?: string
  /** It stands a little apart from the block above. */
  apart?: boolean
}

const life = late<Family>(() => import('../modules/life/family'))
const mall = late<Family>(() => import('../modules/shopping/family'))
const stores = late<Family>(() => import('../modules/stores/family'))

const everywhere: Host[] = ['start', 'channel', 'life']
const shopping: Host[] = ['start', 'channel']
const withItems = (module: MicropageModule) => list(module.items).length > 0

const promotion = { hosts: shopping, family: mall, when: withItems, apart: true }
const recommendedPosts = { hosts: everywhere, family: life, when: withItems, apart: true, band: '#f5f5f5' }

/** By kind and, for posts and stores, by whose they are. */
export const moduleTable: Record<string, Row> = {
  gonggao: { hosts: everywhere, component: NoticeLine, when: module => isOn(module.open), band: '#fff' },
  tongji: { hosts: ['life'], family: life },
  banner: { hosts: everywhere, component: HomeBan },
  cate: { hosts: everywhere, component: Homecate },
  activity: { hosts: everywhere, component: Actcam },
  qiang: promotion,
  pintuan: promotion,
  cut: promotion,
  tuijian: promotion,
  'lifetuijian life': recommendedPosts,
  'lifetuijian job': recommendedPosts,
  'lifetuijian house': recommendedPosts,
  'lifetuijian second': recommendedPosts,
  'lifetuijian community': recommendedPosts,
  newstuijian: { hosts: everywhere, component: ShuPoster, when: withItems, apart: true },
  waimai_product: { hosts: ['start'], family: stores, when: withItems },
  waimai_shop: { hosts: ['start'], family: stores, when: withItems },

  // The lists. They take `ListProps`.
  'lifelist life': { hosts: everywhere, family: life },
  'lifelist job': { hosts: everywhere, family: life },
  'lifelist house': { hosts: everywhere, family: life },
  'lifelist second': { hosts: everywhere, family: life },
  'lifelist community': { hosts: everywhere, family: life },
  news: { hosts: everywhere, family: life },
  product: { hosts: shopping, family: mall },
  'shop all': { hosts: shopping, family: stores },
  'shop waimai': { hosts: shopping, family: stores },
}

function nameOf({ module, lifefrom, from }: MicropageModule) {
  if (module === 'lifelist' || module === 'lifetuijian') return `${module} ${lifefrom}`
  return module === 'shop' ? `shop ${from}` : module
}

/**
 * The modules that a host draws, in their order, each with its row of the table. A module keeps its `key`, and so what
 * the user has done in it, when others come or go.
 */
export function drawnModules(modules: MicropageModule[], host: Host) {
  const drawn = new Map<string, number>()
  return modules.flatMap(module => {
    const name = nameOf(module)
    const row = Object.hasOwn(moduleTable, name) ? moduleTable[name] : undefined
    const isDrawn = row && row.hosts.includes(host) && (row.when?.(module) ?? true)
    if (!isDrawn) return []
    const nth = (drawn.get(name) ?? 0) + 1
    drawn.set(name, nth)
    return { ...row, module, name, key: `${name} ${nth}` }
  })
}
