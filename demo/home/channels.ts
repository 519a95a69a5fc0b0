// The channels that the home pages' categories open. Their tiles are real dishes at their real prices.
import { plain } from '../stores/products'
import { findStore } from '../stores/stores'
import {
  banner,
  bar,
  categories,
  notice,
  stillBanner,
  ticker,
  tiles,
  toChannel,
  toStore,
  toStoreList,
  type Advert,
  type Category,
  type Page,
} from './modules'

/**
 * Builds the channel pages, each a function that takes the call and returns a list of modules.
 * Dishes are cut from a store's products by position and count, so titles and prices follow the
 * menu, and reordering a store's products changes which ones appear. A page puts its id from
 * CHANNELS into its bar, and the table at the end files it under the same id, so links and lookup
 * agree.
 */
export const CHANNELS = { food: 11, sweets: 12, market: 13, night: 14 }

/**
 * Store id plus index, modulo six, picks the hue: the first dish of store 7 gets 350, the next one
 * 140.
 */
const HUES = [22, 350, 140, 40, 205, 280]

/** So many of a store's products, from a place in its menu on. */
const dishes = (storeId: number, from: number, count: number) =>
  findStore(storeId)
    .products.slice(from, from + count)
    .map(({ title, photo, specs }, index): Advert => {
      // The picture's subject is read out of the photo address, which therefore must contain
      // "picture/" followed by a name.
      const subject = /picture\/([\w-]+)/.exec(photo)![1]!
      // A dish with several specs shows the price of its first one, with 起 ("from") behind it.
      const price = `¥${plain(specs[0].price)}${specs.length > 1 ? '起' : ''}`
      // Only the part of the title before the first space fits the tile.
      return [title.split(' ')[0]!, price, subject, HUES[(storeId + index) % HUES.length]!, toStore(storeId)]
    })

/**
 * Drops the second field, the price, which a category has no place for.
 */
const asIcons = (adverts: Advert[]) =>
  adverts.map(([title, , subject, hue, route]): Category => [title, subject, hue, route])

const food: Page = call => [
  bar(call, '美食', toChannel(CHANNELS.food), 'steaming-bowl'),
  ticker,
  notice(call, '午市高峰单量多，提前下单更从容', toStore(1)),
  banner(call, [
    ['街坊的家常味', '巷口小厨 · 满30减5', 'shallow-pan-of-food', 12, toStore(1)],
    ['现包现煮', '陈阿婆手工饺子', 'dumpling', 150, toStore(5)],
  ]),
  categories(call, 'five', [
    ['家常小炒', 'shallow-pan-of-food', 25, toStoreList(11)],
    ['饺子面点', 'dumpling', 160, toStoreList(12)],
    ['火锅烧烤', 'fondue', 350, toStoreList(13)],
    ['汉堡披萨', 'hamburger', 45, toStoreList(14)],
    ['寿司便当', 'sushi', 215, toStoreList(15)],
  ]),
  tiles(call, 'stC', ['fire', '招牌硬菜', '巷口小厨'], dishes(1, 0, 3)),
  tiles(call, 'stA', ['hamburger', '快乐加倍', '胡子船长汉堡披萨'], dishes(7, 0, 6)),
  tiles(call, 'stB', ['sushi', '清爽一餐', '小满桥寿司便当'], dishes(8, 0, 3)),
  tiles(
    call,
    'stG',
    ['shortcake', '饭后甜点', '给自己加一份'],
    [['来块小蛋糕', '甜品饮品，现点现做', 'shortcake', 335, toChannel(CHANNELS.sweets)]],
  ),
]

const sweets: Page = call => [
  bar(call, '甜品饮品', toChannel(CHANNELS.sweets), 'bubble-tea'),
  banner(call, [['慢半拍的下午', '现萃茶饮 · 满35减4', 'bubble-tea', 262, toStore(6)]], 'stB'),
  notice(call, '慢半拍茶铺首单立减3元，可与满减同享', toStore(6)),
  tiles(call, 'stI', ['tropical-drink', '来一杯', '现点现做'], dishes(6, 0, 4)),
  tiles(call, 'stC', ['shortcake', '配点甜的', '每天新鲜出炉'], dishes(6, 4, 3)),
]

/**
 * Positions count from zero: the icons take products 5 to 12 of store 2, the basket 13 to 18, the
 * fruit 0 to 5 and the snacks 20 to 23. The search entry follows the spread so that it replaces
 * whatever the bar brings along.
 */
const market: Page = call => [
  {
    ...bar(call, '超市便利', toChannel(CHANNELS.market), 'shopping-cart'),
    search: { box: '1', type: 'waimai', title: '搜水果、蔬菜、日用品' },
  },
  banner(call, [
    ['当季鲜果到家', '满49减5 · 免配送费', 'strawberry', 140, toStore(2)],
    ['明天的早餐', '牛奶、鸡蛋、牛角包', 'croissant', 20, toStore(2)],
  ]),
  categories(call, 'four', asIcons(dishes(2, 5, 8))),
  tiles(call, 'stF', ['leafy-green', '今日菜篮', '清晨到货'], dishes(2, 13, 6)),
  tiles(call, 'stH', ['strawberry', '当季鲜果', '甜度在线'], dishes(2, 0, 6)),
  tiles(call, 'stD', ['cookie', '追剧零食', '囤一点'], dishes(2, 20, 4)),
]

/**
 * The menu of store 4 is split at position 4: the four products before it fill the tiles, the five
 * from there on become icons.
 */
const night: Page = call => [
  bar(call, '火锅夜宵', toChannel(CHANNELS.night), 'fondue'),
  banner(
    call,
    [
      ['一个人的火锅', '阿澜小火锅 · 满45减6', 'fondue', 345, toStore(4)],
      ['老街口的烟火', '炭火烧烤 · 满60减8', 'oden', 240, toStore(3)],
    ],
    'stD',
  ),
  categories(call, 'five', asIcons(dishes(4, 4, 5))),
  tiles(call, 'stE', ['hot-pepper', '先挑锅底', '再来两盘肉'], dishes(4, 0, 4)),
  tiles(call, 'stA', ['beer-mug', '炭火现烤', '老街口炭火烧烤'], dishes(3, 0, 5)),
  stillBanner(call, ['明早吃饺子', '陈阿婆手工饺子，现包现煮', 'dumpling', 150, toStore(5)]),
]

export const channels = {
  [CHANNELS.food]: food,
  [CHANNELS.sweets]: sweets,
  [CHANNELS.market]: market,
  [CHANNELS.night]: night,
}
