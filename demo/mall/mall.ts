// The same-city mall: its stores and their goods. The host has their pages; the app only lists them.
import { at, CENTRE, distanceLabel, metresBetween } from '../map/places'
import { picture } from '../pictures/address'
import { field, money, pageOf, type Call, type Calls } from '../protocol/call'

/**
 * Both lists below share this page length.
 */
const PAGE_SIZE = 4

/**
 * The position gives the id, so 家居日用 is '2'. The tables below write these ids out by hand, so
 * changing the order here would put their rows in the wrong category.
 */
export const mallCategories = ['鲜花礼品', '家居日用', '休闲服务'].map((title, index) => ({
  cate_id: String(index + 1),
  title,
}))

const shops = (
  [
    ['拾光花房', 'bouquet', '1', 4.9, 3260, at(220, 90), '当日鲜切'],
    ['木白家居', 'couch-and-lamp', '2', 4.6, 1840, at(-900, -700), '免费安装'],
    ['文澜书店', 'books', '1', 4.8, 5120, at(-160, -240), '礼品包装'],
    ['青丝造型', 'barber-pole', '3', 4.5, 2730, at(-350, -690), '可预约'],
    ['湖畔游泳馆', 'person-swimming', '3', 4.7, 4410, at(640, 380), '恒温泳池'],
    ['老街五金', 'hammer-and-wrench', '2', 4.4, 960, at(-420, -760), '上门维修'],
  ] as const
).map(([title, subject, cate_id, score, views, position, tag], index) => {
  // The app gets this id with 100 added, so the first store is '101'.
  return { id: index + 1, title, subject, cate_id, score, views, position, tag }
})

/** Prices are in cents. `type` 1 is sent home and 2 used in the store; `need_yuyue` 1 needs a booking and 2 none. */
const products = (
  [
    ['向日葵花束', 'sunflower', '1', 68_00, 412, 4.9, '1', '2'],
    ['郁金香 10枝', 'tulip', '1', 89_00, 236, 4.8, '1', '2'],
    ['手绘青澜明信片', 'framed-picture', '1', 18_00, 980, 4.7, '1', '2'],
    ['实木靠背椅', 'chair', '2', 239_00, 87, 4.6, '1', '2'],
    ['桂花香薰蜡烛', 'candle', '2', 45_00, 530, 4.8, '1', '2'],
    ['桌面绿植', 'potted-plant', '2', 26_00, 644, 4.5, '1', '2'],
    ['洗剪吹单次', 'scissors', '3', 49_00, 1210, 4.5, '2', '1'],
    ['游泳单次票', 'goggles', '3', 35_00, 1675, 4.7, '2', '2'],
    ['亲子游泳体验课', 'person-swimming', '3', 99_00, 158, 5, '2', '1'],
  ] as const
).map(([title, subject, cate_id, price, sales, score, type, need_yuyue], index) => {
  // The row's position doubles as its age: 'new' puts the highest id first, and is_new is 1 from
  // id 8 on.
  return { id: index + 1, title, subject, cate_id, price, sales, score, type, need_yuyue }
})

/** A filter that is empty or 0 lets everything pass. */
const passes = (wanted: string, value: string) => !Number(wanted) || wanted === value

/**
 * A product has to pass all three filters, and one that is not given holds nothing back. Asking
 * for cate_id 3 and need_yuyue 1 leaves products 7 and 9.
 */
export function productList(call: Call) {
  // The sort is ascending, so values that should come highest first are negated. An order that is
  // missing or not listed falls back to the id, which is the table's order.
  const rank = ({ id, price, sales, score }: (typeof products)[number]) =>
    ({ score: -score, new: -id, price, sales: -sales })[field(call, 'order')] ?? id
  // filter makes a new array, so sorting it leaves the table as it is. Equal ranks keep the
  // table's order: by score the first page holds products 9, 1, 2 and 5.
  const found = products
    .filter(product =>
      (['cate_id', 'type', 'need_yuyue'] as const).every(name => passes(field(call, name), product[name])),
    )
    .sort((a, b) => rank(a) - rank(b))
  return pageOf(call, found, PAGE_SIZE).map(({ id, title, subject, price, sales }) => ({
    product_id: String(id),
    title,
    photo: picture(subject),
    price: money(price),
    max_price: money(price),
    ...{ huodong_type: '0', is_new: Number(id > 7), views: sales * 7, commission: '0' },
  }))
}

export function mallShopList(call: Call) {
  // Without a position the caller is taken to stand at the city's centre.
  const distanceTo = (shop: (typeof shops)[number]) => metresBetween(shop.position, call.position ?? CENTRE)
  // Distance is not negated, so the nearest store comes first. From the centre, 拾光花房 at 238 metres
  // precedes 文澜书店 at 288.
  const rank = (shop: (typeof shops)[number]) =>
    ({ juli: distanceTo(shop), views: -shop.views, score: -shop.score })[field(call, 'groupby')] ?? shop.id
  const found = shops
    .filter(shop => passes(field(call, 'mall_cate_id'), shop.cate_id))
    .sort((a, b) => rank(a) - rank(b))
  return pageOf(call, found, PAGE_SIZE).map(shop => ({
    shop_id: String(100 + shop.id),
    title: shop.title,
    logo: picture(shop.subject),
    avg_score: shop.score.toFixed(1),
    juli_label: distanceLabel(distanceTo(shop)),
    ...{ views: shop.views, yy_time: '09:00-21:00', have_mall: 1, have_waimai: 0, tags: [shop.tag] },
  }))
}

export const mallCalls: Calls = {
  'mall/product/index': call => ({ items: productList(call) }),
  'mall/shop/items': call => ({ items: mallShopList(call) }),
}
