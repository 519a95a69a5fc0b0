// The record that the checkout draws: a basket's price, and everything that could still be chosen.
import { addressRecord } from '../addresses'
import { money } from '../protocol/call'
import type { Line } from '../stores/cart'
import type { Store } from '../stores/records'
import { cardOfferRecord, cardOffers, cardRecord, cardsOf } from '../wallet/cards'
import { couponRecord, couponsOf } from '../wallet/coupons'
import { packageOffer, packageRecord } from '../wallet/packages'
import { packetRecord, packetsOf } from '../wallet/packets'
import type { Voucher } from '../wallet/vouchers'
import type { Basket } from './basket'
import { listPrice, qualifies, type Bill } from './bill'
import { savingRows } from './savings'
import { dateText, timesOnOffer } from './times'

export function previewRecord(basket: Basket, bill: Bill) {
  const { store, address } = basket
  return {
    shop_title: store.title,
    shop_addr: store.address,
    shop_lat: String(store.position.lat),
    shop_lng: String(store.position.lng),
    is_ziti: Number(store.pickUp),
    online_pay: 1,
    is_daofu: Number(store.cashOnDelivery),
    m_addr: address ? addressRecord(address) : { addr_id: 0 },
    ...timesOnOffer(store),

    product_lists: basket.lines.map(goodsRow),
    package_price: money(bill.packing),
    freight_stage: money(bill.freight),
    // The screen has lines of its own for the chosen red packet, coupon and card.
    youhui: savingRows(bill, ['discount', 'firstOrder', 'tier', 'package']),
    total_youhui: money(bill.saved),
    amount: money(bill.amount),

    ...vouchers(basket, bill),
    ...deliveryCards(basket, bill),
    huangous: store.addOns.map(addOnRow),
    ...(basket.addOns.length > 0 && {
      huangou_package_price: money(bill.addOns.packing),
      huangou_youhui: money(bill.addOns.saved),
      huangou_amount: money(bill.addOns.amount),
    }),
  }
}

export const attributeText = (line: Line) => line.attributes.map(({ val }) => `+${val}`).join('')

const goodsRow = (line: Line) => ({
  photo: line.product.photo,
  title: line.product.title,
  spec_name: line.spec.name,
  shuxin: attributeText(line),
  num: line.count,
  prices: money(listPrice(line)),
})

const addOnRow = ({ product, price }: Store['addOns'][number]) => ({
  product_id: String(product.id),
  photo: product.photo,
  title: product.title,
  price: money(price),
  oldprice: money(product.specs[0].oldPrice),
})

function vouchers({ member, store, packet, coupon }: Basket, { qualifying, off }: Bill) {
  const fit = (voucher: Voucher) => ({ is_canuse: Number(qualifies(voucher, qualifying)) })
  const hongbao_list = packetsOf(member).map(one => ({
    ...packetRecord(one),
    ...fit(one),
    ltime: one.ltime,
    limit_time_label: '全天可用',
  }))
  // Some servers send the last day as a text.
  const coupon_list = couponsOf(member, store.id).map(one => ({
    ...couponRecord(one),
    ...fit(one),
    ltime: dateText(one.ltime),
  }))
  return {
    hongbao_list,
    hongbaos: hongbao_list.filter(row => row.is_canuse),
    hongbao_id: String(packet?.hongbao_id ?? 0),
    hongbao_amount: money(off.packet),
    hongbaoPackage: packageRecord(packageOffer),
    coupon_list,
    coupons: coupon_list.filter(row => row.is_canuse),
    coupon_id: String(coupon?.coupon_id ?? 0),
    coupon_amount: money(off.coupon),
  }
}

function deliveryCards({ member, store, card }: Basket, { off }: Bill) {
  const peicards = cardsOf(member).map(cardRecord)
  return {
    // Where delivery is free a card would take nothing off.
    cards: store.delivery.fee > 0 ? cardOffers.map(cardOfferRecord) : [],
    peicards,
    have_peicard: Number(peicards.length > 0),
    peicard_id: String(card?.cid ?? 0),
    peicard_amount: money(off.card),
  }
}
