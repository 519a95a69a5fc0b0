// Every kind of module that stands in a band, where it may stand, and what draws it.
// A kind without a `component` draws nothing yet. Header, hot words, ticker and footer are the pages' own.
// What is imported here is in the first bundle: take `defineAsyncComponent` for what a first screen seldom shows.
import type { Component } from 'vue'
import { isOn, list } from '@/service/loose'
import type { MicropageModule } from '@/ui/micropage'
import Actcam from '../modules/activity/Actcam.vue'
import HomeBan from '../modules/HomeBan.vue'
import Homecate from '../modules/Homecate.vue'
import NoticeLine from '../modules/NoticeLine.vue'
import ShuPoster from '../modules/ShuPoster.vue'
import Busrem from '../modules/takeaway/Busrem.vue'
import Comrem from '../modules/takeaway/Comrem.vue'
import type { Host } from './records'

interface Row {
  hosts: Host[]
  component?: Component
  /** It is drawn only when this holds. */
  when?: (module: MicropageModule) => boolean
  /** The band's colour, whatever the module says. */
  band?: string
  /** It stands a little apart from the block above. */
  apart?: boolean
}

const everywhere: Host[] = ['start', 'channel', 'life']
const shopping: Host[] = ['start', 'channel']
const withItems = (module: MicropageModule) => list(module.items).length > 0

const promotion = { hosts: shopping, when: withItems, apart: true }
const recommendedPosts = { hosts: everywhere, when: withItems, apart: true, band: '#f5f5f5' }

/** By kind and, for posts and stores, by whose they are. */
export const moduleTable: Record<string, Row> = {
  gonggao: { hosts: everywhere, component: NoticeLine, when: module => isOn(module.open), band: '#fff' },
  tongji: { hosts: ['life'] },
  banner: { hosts: everywhere, component: HomeBan },
  cate: { hosts: everywhere, component: Homecate },
  activity: { hosts: everywhere, component: Actcam },
  qiang: { ...promotion }, // Qianglist
  pintuan: { ...promotion }, // Pintuan
  cut: { ...promotion }, // Cutitem
  tuijian: { ...promotion }, // Recommends
  'lifetuijian life': { ...recommendedPosts }, // Recommend
  'lifetuijian job': { ...recommendedPosts }, // tcQiu
  'lifetuijian house': { ...recommendedPosts }, // tcFang
  'lifetuijian second': { ...recommendedPosts }, // tcErshou
  'lifetuijian community': { ...recommendedPosts }, // tcActrem
  newstuijian: { hosts: everywhere, component: ShuPoster, when: withItems, apart: true },
  waimai_product: { hosts: ['start'], component: Comrem, when: withItems },
  waimai_shop: { hosts: ['start'], component: Busrem, when: withItems },

  // The lists. They take `ListProps`.
  'lifelist life': { hosts: everywhere }, // tcHuati
  'lifelist job': { hosts: everywhere }, // homeQiu
  'lifelist house': { hosts: everywhere }, // homeFang
  'lifelist second': { hosts: everywhere }, // homeErshou
  'lifelist community': { hosts: everywhere }, // homeActiv
  news: { hosts: everywhere }, // homeZixun
  product: { hosts: shopping }, // Commodity
  'shop all': { hosts: shopping }, // allBusiness
  'shop waimai': { hosts: shopping }, // wmBusiness
}

function nameOf({ module, lifefrom, from }: MicropageModule) {
  if (module === 'lifelist' || module === 'lifetuijian') return `${module} ${lifefrom}`
  return module === 'shop' ? `shop ${from}` : module
}

/** The modules that a host draws, in their order, each with its row of the table. */
export const drawnModules = (modules: MicropageModule[], host: Host) =>
  modules.flatMap((module, index) => {
    const row = moduleTable[nameOf(module)]
    const isDrawn = row?.component && row.hosts.includes(host) && (row.when?.(module) ?? true)
    return isDrawn ? { ...row, module, key: `${index} ${nameOf(module)}` } : []
  })
