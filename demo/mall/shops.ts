// The mall's stores.
import { at, CENTRE, distanceLabel, metresBetween } from '../map/places'
import { picture } from '../pictures/address'
import { pageOf, type Call } from '../protocol/call'
import { choiceIn, filterIn } from '../protocol/filters'
import { mallCategoryIds } from './categories'

const PAGE_SIZE = 6

/**
 * Positions are metres east and north of the centre, which `at` turns into coordinates. Tags are
 * split at blanks, so one tag cannot contain a blank.
 */
const shops = (
  [
    ['拾光花房', 'bouquet', '1', 4.9, 3260, at(220, 90), '当日鲜切 同城速递'],
    ['木白家居', 'couch-and-lamp', '2', 4.6, 1840, at(-900, -700), '免费安装'],
    ['文澜书店', 'books', '1', 4.8, 5120, at(-160, -240), '礼品包装 会员九折'],
    ['青丝造型', 'barber-pole', '3', 4.5, 2730, at(-350, -690), '可预约'],
    ['湖畔游泳馆', 'person-swimming', '3', 4.7, 4410, at(640, 380), '恒温泳池 儿童专区'],
    ['老街五金', 'hammer-and-wrench', '2', 4.4, 960, at(-420, -760), '上门维修'],
    ['小熊玩具屋', 'teddy-bear', '1', 4.8, 2150, at(130, 640), '正版授权 礼品包装'],
    ['半亩绿植', 'potted-plant', '2', 4.7, 1320, at(300, -950), '包活三十天'],
    ['梧桐茶庄', 'teapot', '1', 4.6, 1580, at(250, 210), '到店品茶'],
    ['棉花糖家纺', 'bed', '2', 4.5, 870, at(-1000, -800), '七天无理由'],
  ] as const
).map(([title, subject, cate_id, score, views, position, tags], index) => {
  // The row's position sets the default order, the shop_id and the logo's hue, so moving a row
  // changes all three.
  return { id: index + 1, title, subject, cate_id, score, views, position, tags }
})

type Shop = (typeof shops)[number]

export function mallShopList(call: Call) {
  // Depends on the caller's position, which is why the ranks are built anew for each call.
  const distanceTo = (shop: Shop) => metresBetween(shop.position, call.position ?? CENTRE)
  /** The lowest rank comes first. */
  const ranks: Record<string, (shop: Shop) => number> = {
    juli: distanceTo,
    views: shop => -shop.views,
    score: shop => -shop.score,
  }
  const rank = choiceIn(call, 'groupby', ranks, shop => shop.id)
  const isInCategory = filterIn(call, 'mall_cate_id', mallCategoryIds)
  // The sort works on the filtered copy, never on the table. Stores with equal ranks stay in table
  // order, so by score 文澜书店 comes before 小熊玩具屋, both at 4.8.
  const found = shops.filter(shop => isInCategory(shop.cate_id)).sort((a, b) => rank(a) - rank(b))
  // The hue wraps round at 360: store 6 gets 402 % 360 = 42.
  return pageOf(call, found, PAGE_SIZE).map(shop => ({
    shop_id: String(100 + shop.id),
    title: shop.title,
    logo: picture(shop.subject, (shop.id * 67) % 360),
    avg_score: shop.score.toFixed(1),
    juli_label: distanceLabel(distanceTo(shop)),
    have_waimai: Number(shop.cate_id === '1'),
    views: shop.views,
    yy_time: '09:00-21:00',
    have_mall: 1,
    tags: shop.tags.split(' '),
  }))
}
