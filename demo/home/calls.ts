// Serves the micro pages, each with the first page of the lists that it holds.
import { unreadTotal } from '../life/messages'
import { mallCategories } from '../mall/categories'
import { productList } from '../mall/products'
import { mallShopList } from '../mall/shops'
import { metresBetween, places, type Point } from '../map/places'
import { field, type Call, type Calls } from '../protocol/call'
import { storeCategories, storeList } from '../stores/list'
import { LIFE_HOME, type Module } from './modules'
import { findPage, HOMES } from './pages'
import { firstLines, newLines } from './ticker'

/**
 * Answers the home page, single micro pages and the ticker. compose builds a page's modules for
 * the call, looks among them for lists, and adds the data of each kind it finds under a key of its
 * own; a kind that is absent adds no key, since spreading false adds nothing.
 */
function compose(call: Call, micropage_id: string) {
  const config = findPage(micropage_id)(call)
  const holds = (kind: string, from?: string) =>
    config.some(entry => entry.module === kind && entry.from === from)
  return {
    micropage_id,
    config,
    ...(holds('product') && { product: { items: productList(call), cate_items: mallCategories } }),
    ...(holds('shop', 'all') && { mall: { items: mallShopList(call), cate_items: mallCategories } }),
    ...(holds('shop', 'waimai') && { waimai: { items: storeList(call), cate_items: storeCategories } }),
  }
}

/** The "+" publishes what the page lists; beside the news, a general post. */
const kindToPublish = (config: Module[]) =>
  config.find(({ module }) => module === 'lifelist')?.lifefrom ?? 'life'

/**
 * The district of the nearest place decides, not a distance, so even a remote position counts as
 * belonging somewhere. The places are copied first because sort would reorder the shared list.
 */
function isOnCampus(position: Point) {
  const [nearest] = [...places].sort((a, b) => metresBetween(a, position) - metresBetween(b, position))
  return nearest!.district.endsWith('学府区')
}

/**
 * A call without a position gets the city's home page.
 */
export const homeCalls: Calls = {
  'client/index/index': call => ({
    ...compose(call, call.position && isOnCampus(call.position) ? HOMES.campus : HOMES.city),
    barrage: { items: firstLines(call) },
  }),

  'client/index/micropage'(call) {
    // An empty or absent id falls back to the life home page.
    const page = compose(call, field(call, 'micropage_id') || LIFE_HOME)
    return {
      ...page,
      barrage: firstLines(call),
      type: kindToPublish(page.config),
      total_count: unreadTotal(call.member),
    }
  },

  'client/index/getBarrage': call => ({ items: newLines(call) }),
}
