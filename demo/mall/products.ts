// The mall's goods as the app gets them: in its promotions, and in the list of them all.
import { members } from '../members'
import { picture, poster } from '../pictures/address'
import { pageOf, type Call } from '../protocol/call'
import { choiceIn, filterIn } from '../protocol/filters'
import { now, state } from '../protocol/state'
import { mallCategoryIds } from './categories'
import { goods, KINDS, type Goods, type Kind } from './goods'

const PAGE_SIZE = 8

/** The share of its price that a product costs in each promotion. */
const SHARES = { plain: 1, sale: 0.6, bargain: 0.5, group: 0.75 }

const priceOf = ({ price, kind }: Goods) => Math.round((price * SHARES[kind]) / 10) * 10

const opened = state(now)

/** Sales run in rounds from the city's start, so that one is always on. The first product's last three minutes. */
function endOfSale({ id }: Goods) {
  const round = id === 1 ? 180 : id * 7000
  return now() + round - ((now() - opened()) % round)
}

function productView(product: Goods, wide = false) {
  const { id, title, subject, price, sales, kind } = product
  const hue = (id * 53) % 360
  return {
    product_id: String(id),
    title,
    photo: wide ? poster(subject, { hue, width: 702, height: 394 }) : picture(subject, hue),
    huodong_type: KINDS[kind],
    price: String(price / 100),
    max_price: String(price / 100),
    is_new: Number(id > 14 || id === 5),
    views: sales * 7,
    commission: id % 3 === 2 ? '2' : '0',
    ...(kind !== 'plain' && { huodong_price: String(priceOf(product) / 100) }),
    ...(kind === 'sale' && {
      huodong_ltime: endOfSale(product),
      stock: 60,
      huodong_stock: 60 - (sales % 47),
    }),
    ...(kind === 'group' && {
      member: members()
        .slice(0, 1 + (id % 4))
        .map(({ face }) => face),
    }),
  }
}

/** The goods of one kind, or all of them. A wide card gets a wide picture. */
export const productsOf = (kind?: Kind, wide = false) =>
  goods.filter(product => !kind || product.kind === kind).map(product => productView(product, wide))

/** The lowest rank comes first. */
const ranks: Record<string, (product: Goods) => number> = {
  score: product => -product.score,
  new: product => -product.id,
  price: priceOf,
  sales: product => -product.sales,
}

export function productList(call: Call) {
  const isInCategory = filterIn(call, 'cate_id', mallCategoryIds)
  const isOfType = filterIn(call, 'type', [1, 2])
  const isBooked = filterIn(call, 'need_yuyue', [1, 2])
  const rank = choiceIn(call, 'order', ranks, product => product.id)
  const found = goods
    .filter(
      ({ cate_id, type, need_yuyue }) => isInCategory(cate_id) && isOfType(type) && isBooked(need_yuyue),
    )
    .sort((a, b) => rank(a) - rank(b))
  return pageOf(call, found, PAGE_SIZE).map(product => productView(product))
}
