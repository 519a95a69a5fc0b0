// Reads a checkout request into a basket: the goods and every choice, each checked against the city.
import { addressOf, delivers, type Address } from '../addresses'
import { field, refuse, signedIn, type Call } from '../protocol/call'
import type { Member } from '../protocol/member'
import { cartLines, requireMust, type Line } from '../stores/cart'
import type { Store } from '../stores/records'
import { storeOf } from '../stores/stores'
import { cardOffer, cardsOf, type Card, type CardOffer } from '../wallet/cards'
import { couponsOf, type Coupon } from '../wallet/coupons'
import { packageOf, type PackageOffer } from '../wallet/packages'
import { packetsOf, type Packet } from '../wallet/packets'

/**
 * A checkout request with its ids already turned into records. For pick-up basketOf leaves out the
 * address and both cards, for cash on delivery the packet, coupon and package, so billOf finds
 * undefined there and takes nothing off.
 */
export interface Basket {
  member: Member
  store: Store
  lines: Line[]
  /** Their `amount` is at the add-on price. */
  addOns: Line[]
  pickUp: boolean
  cashOnDelivery: boolean
  address?: Address
  card?: Card
  cardToBuy?: CardOffer
  packet?: Packet
  coupon?: Coupon
  packageToBuy?: PackageOffer
}

const MOST_OF_AN_ADD_ON = 5

export function basketOf(call: Call, pickUp: boolean): Basket {
  const member = signedIn(call)
  const store = storeOf(call)
  // Anything but '0' counts as paying online.
  const cashOnDelivery = field(call, 'online_pay') === '0'
  if (!store.open) refuse('商家已打烊，暂不接单')
  if (pickUp && !store.pickUp) refuse('商家不支持到店自提')
  if (cashOnDelivery && !store.cashOnDelivery) refuse('商家不支持货到付款')

  const lines = cartLines(store, field(call, 'products'))
  requireMust(store, lines)

  // The app goes on sending choices that its screen has hidden. Nobody pays for what they cannot see.
  return {
    member,
    store,
    lines,
    addOns: addOnsOf(store, field(call, 'hg_products'), lines),
    pickUp,
    cashOnDelivery,
    ...(pickUp ? {} : deliveryChoices(call, member, store)),
    ...(cashOnDelivery ? {} : onlineChoices(call, member, store)),
  }
}

/** What an id field names; nothing for 0. */
function chosen<T>(call: Call, name: string, find: (id: number) => T) {
  // An empty field gives 0 and so means no choice. Text such as 'abc' gives NaN, which is not 0
  // and equals no id, so a held card, packet or coupon named that way is refused.
  const id = Number(field(call, name))
  return id === 0 ? undefined : find(id)
}

function deliveryChoices(call: Call, member: Member, store: Store) {
  const address = chosen(call, 'addr_id', () => addressOf(call))
  // A missing address passes here, because the preview works without one; the creation of the
  // order refuses it later.
  if (address && !delivers(store, address)) refuse('该地址不在配送范围')
  const ownCard = (id: number) => cardsOf(member).find(({ cid }) => cid === id) ?? refuse('配送会员卡不可用')
  return {
    address,
    card: chosen(call, 'peicard_id', ownCard),
    cardToBuy: chosen(call, 'pcard_id', cardOffer),
  }
}

/**
 * Only looks the choices up. Whether the cart reaches a voucher's least amount depends on the
 * reductions, so billOf decides that.
 */
function onlineChoices(call: Call, member: Member, store: Store) {
  const packet = (id: number) => packetsOf(member).find(one => one.hongbao_id === id) ?? refuse('红包不可用')
  const coupon = (id: number) =>
    couponsOf(member, store.id).find(one => one.coupon_id === id) ?? refuse('优惠券不可用')
  return {
    packet: chosen(call, 'hongbao_id', packet),
    coupon: chosen(call, 'coupon_id', coupon),
    packageToBuy: chosen(call, 'hongbao_package_id', packageOf),
  }
}

/** Reads "10018:1,10020:0". An add-on shares its stock with the same product in the cart. */
function addOnsOf(store: Store, text: string, cart: Line[]) {
  const addOns: Line[] = []
  for (const entry of text.split(',').filter(Boolean)) {
    const [, id, units] = /^(\d+):(\d+)$/.exec(entry) ?? refuse('换购参数错误')
    const count = Number(units)
    // Skipped before the lookup, so a zero entry is not refused for its product.
    if (count === 0) continue
    const { product, price } =
      store.addOns.find(one => one.product.id === Number(id)) ?? refuse('换购商品不存在')
    // Without this, '10018:3,10018:3' would get six past the limit of five.
    if (addOns.some(line => line.product === product)) refuse('换购参数错误')
    if (count > MOST_OF_AN_ADD_ON) refuse(`每种换购商品限购${MOST_OF_AN_ADD_ON}份`)

    const [spec] = product.specs
    // Starts from the add-on's own count and adds the cart lines that hold the same spec object:
    // with 2 in the cart, 2 as add-on and a stock of 3, the sum of 4 is refused. A missing stock
    // counts as unlimited.
    const wanted = cart.reduce((sum, line) => sum + (line.spec === spec ? line.count : 0), count)
    if (wanted > (spec.stock ?? Infinity)) refuse(`${product.title}库存不足`)
    addOns.push({ product, spec, attributes: [], count, amount: price * count })
  }
  return addOns
}
