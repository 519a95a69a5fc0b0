// The mall's pages: its front, a page for each promotion in all three layouts, and the two lists of stores.
import type { Kind } from '../mall/goods'
import { productsOf } from '../mall/products'
import { heading } from '../pictures/address'
import { appLink, type Call } from '../protocol/call'
import { banner, bar, categories, toChannel, type Category, type Module, type Page } from './modules'

/**
 * The four promotion names are keys here on purpose: SHOPPING[module] is how a promotion finds its
 * page.
 */
export const SHOPPING = {
  product: 207,
  mall: 208,
  waimai: 209,
  qiang: 211,
  pintuan: 212,
  cut: 213,
  tuijian: 214,
}

/**
 * Each name is at once the module's kind, a key of PROMOTIONS and a key of SHOPPING.
 */
type Promotion = 'qiang' | 'pintuan' | 'cut' | 'tuijian'
/**
 * An Advert without its route; page adds an empty one, for a banner without a link.
 */
type Words = [title: string, line: string, subject: string, hue: number]

/**
 * The order of the keys sets the order of the icons and pages made from them. tuijian has no kind,
 * so productsOf gets undefined for it.
 */
const PROMOTIONS: Record<Promotion, { kind?: Kind; color: string; words: Words }> = {
  qiang: { kind: 'sale', color: 'color1', words: ['限时抢购', '手慢就没了', 'alarm-clock', 355] },
  pintuan: { kind: 'group', color: 'color2', words: ['超值拼团', '约上街坊一起买', 'handshake', 25] },
  cut: { kind: 'bargain', color: 'color3', words: ['好友砍价', '人多价更低', 'scissors', 270] },
  tuijian: { color: 'color2', words: ['好物推荐', '街坊们都说好', 'thumbs-up', 200] },
}

/**
 * One object shared by all the pages here; changeModules spreads modules into copies, so it stays
 * as it is.
 */
const ground = { module: 'background', background_color: 'f5f5f5' }

/** So many of a promotion's products, from a place on. */
const block = (module: Promotion, layout: string, from: number, count: number) => ({
  module,
  default: layout,
  button: 'show',
  new: { style: 'show', color: PROMOTIONS[module].color },
  items: productsOf(PROMOTIONS[module].kind, layout === 'big').slice(from, from + count),
})

/** A promotion's first two products, under a title that leads to the rest. */
export function taste(call: Call, module: Promotion, layout: string) {
  // heading wants the subject first, while Words starts with the title, hence the names and the
  // new order below.
  const [title, line, subject] = PROMOTIONS[module].words
  const advlink = appLink(call, toChannel(SHOPPING[module]))
  // Products 0 and 1 of the promotion. block sets no title, so this adds one without overwriting
  // anything.
  return {
    ...block(module, layout, 0, 2),
    title: { style: 'show', photo: heading(subject, title, line), advlink },
  }
}

/**
 * Gives an id with its page, ready for Object.fromEntries. The modules come as a function because
 * their links need the call.
 */
function page(id: number, [title, line, subject, hue]: Words, modules: (call: Call) => Module[]) {
  const whole: Page = call => [
    ground,
    bar(call, title, toChannel(id), subject),
    banner(call, [[title, line, subject, hue, '']]),
    ...modules(call),
  ]
  // Without as const the pair would be typed as an array of numbers or pages, not as an entry of
  // id and page.
  return [id, whole] as const
}

/**
 * Names no products itself, just product_type 'all'; the layout is all that differs between its
 * uses.
 */
const products = (layout: string) => ({
  module: 'product',
  default: layout,
  product_type: 'all',
  button: 'show',
  new: { style: 'show', color: 'color1' },
})

/**
 * Object.keys is typed as plain strings, so the names are cast back.
 */
const promotions = Object.keys(PROMOTIONS) as Promotion[]

/**
 * Eight in all: the four promotions, then four fixed ones. It is built on loading, so promotions
 * must be defined above it.
 */
const icons: Category[] = [
  ...promotions.map((module): Category => {
    // The gap skips the line, for which an icon has no place.
    const [title, , subject, hue] = PROMOTIONS[module].words
    return [title, subject, hue, toChannel(SHOPPING[module])]
  }),
  ['同城商家', 'department-store', 215, toChannel(SHOPPING.mall)],
  ['外卖商家', 'takeout-box', 30, toChannel(SHOPPING.waimai)],
  ['今日招牌', 'meat-on-bone', 10, '/waimai/pages/product/product?product_id=10001'],
  ['商家地图', 'world-map', 150, '/waimai/pages/shop/map'],
]

/**
 * A promotion's page takes place 0 in the big layout, 1 and 2 in the middle one, 3 and 4 in the
 * small one, so no place is used twice. With fewer products the later blocks come out shorter or
 * empty. The recommendations end with a list of all products as well.
 */
export const shoppingPages: Record<string, Page> = Object.fromEntries([
  page(SHOPPING.product, ['同城好物', '本地好店，当天送达', 'wrapped-gift', 335], call => [
    categories(call, 'four', icons),
    taste(call, 'qiang', 'small'),
    taste(call, 'pintuan', 'middle'),
    products('two'),
  ]),
  ...promotions.map(module =>
    page(SHOPPING[module], PROMOTIONS[module].words, () => [
      block(module, 'big', 0, 1),
      block(module, 'middle', 1, 2),
      block(module, 'small', 3, 2),
      ...(module === 'tuijian' ? [products('one')] : []),
    ]),
  ),
  page(SHOPPING.mall, ['同城商家', '逛逛身边的好店', 'department-store', 215], () => [
    { module: 'shop', from: 'all' },
  ]),
  page(SHOPPING.waimai, ['外卖商家', '热乎送到家', 'takeout-box', 18], () => [
    { module: 'shop', from: 'waimai', youhui: 'short' },
  ]),
])
