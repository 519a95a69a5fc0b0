// The record of an order's own page. Its lines and fees, less its reductions, come to `amount` plus `money`.
import { sticker } from '../pictures/address'
import { money } from '../protocol/call'
import { titleOf, type Line } from '../stores/cart'
import { listPrice } from './bill'
import { packetCount, remainder, reviewPoints } from './orders'
import { attributeText } from './preview'
import type { Order, Rider } from './records'
import { savingRows } from './savings'
import { statusRecord } from './status'
import { clockText } from './times'

/**
 * Takes its sums from the order's own bill rather than pricing the lines again. An order without
 * an address shows the member's nickname and mobile and the store's position instead.
 */
export function detailRecord(order: Order) {
  // With no deadline it falls back to dateline, which makes pay_ltime 0; otherwise the wait is
  // rounded up to whole minutes, 61 seconds to 2.
  const { store, bill, address, rider, dateline, deadline = dateline } = order
  return {
    order_id: String(order.order_id),
    ...statusRecord(order),
    dateline,
    pay_ltime: Math.ceil((deadline - dateline) / 60),
    online_pay: order.cashOnDelivery ? '0' : '1',
    intro: order.note,

    pei_type: order.pickUp ? '3' : store.delivery.by === 'platform' ? '1' : '0',
    pei_time: order.wantedAt,
    contact: address?.contact ?? order.member.nickname,
    mobile: address?.mobile ?? order.member.mobile,
    addr: address ? address.addr + address.house : '',
    lng: String((address ?? store.position).lng),
    lat: String((address ?? store.position).lat),
    spend_number: order.pickUp && (order.paid || order.cashOnDelivery) ? pickUpCode(order) : '',
    staff_id: String(rider?.staff_id ?? 0),
    staff: staffRecord(rider),

    shop_title: store.title,
    shop_logo: store.logo,
    waimai: {
      shop_id: String(store.id),
      phone: store.phone,
      addr: store.address,
      logo: store.logo,
      ...store.position,
    },
    kefu_phone: '0500-96000',

    products: baskets(order),
    freight: money(bill.freight),
    package_price: money(bill.packing + bill.addOns.packing),
    youhui: savingRows(bill),
    amount: money(remainder(order)),
    money: money(order.fromBalance),

    hongbao_num: packetCount(order),
    complaint: order.complaint ? 1 : 0,
    comment_id: String(order.review?.comment_id ?? 0),
    comment_status: order.review ? 1 : 0,
    jifen_total: reviewPoints(order),
    time: [10, 20, 30, 40, 50, 60].map(minute => ({ minute, date: clockText(dateline + minute * 60) })),
  }
}

/**
 * Used while an order has no rider; its staff_id 0 agrees with the '0' that detailRecord sends.
 */
const NOBODY: Rider = { staff_id: 0, name: '', face: '', mobile: '', lng: 0, lat: 0 }

/** Until a rider has set out, the columns of his position are noughts. */
const staffRecord = (rider = NOBODY) => ({
  ...rider,
  lng: rider.lng.toFixed(6),
  lat: rider.lat.toFixed(6),
})

/**
 * Worked out from the order_id alone, so it needs no storing and stays the same on every visit.
 * Order 1001 gives 1001 × 7919 = 7926919, less 8 × 900000 is 726919, and the code 826919. It has
 * six digits, from 100000 to 999999.
 */
const pickUpCode = ({ order_id }: Order) => String(100_000 + ((order_id * 7919) % 900_000))

const goodsRow = (line: Line, price: number, huangou_id = 0) => ({
  product_id: String(line.product.id),
  product_photo: line.product.photo,
  product_name: titleOf(line) + attributeText(line),
  product_number: line.count,
  product_prices: money(price),
  huangou_id: String(huangou_id),
})

const extraRow = ({ title, price }: { title: string; price: number }) => ({
  product_id: '0',
  product_photo: sticker('ticket'),
  product_name: title,
  product_number: 1,
  product_prices: money(price),
  huangou_id: '0',
})

/** A card or a package bought with the order stands in a basket of its own. */
function baskets({ lines, addOns, cardToBuy, packageToBuy }: Order) {
  // Cart lines show their list price because `youhui` lists the reductions apart. The saving on
  // add-ons is not part of `bill.off`, so they show what they cost: at 4.00 each, two show 8.00.
  const goods = [
    ...lines.map(line => goodsRow(line, listPrice(line))),
    ...addOns.map(line => goodsRow(line, line.amount, line.product.id)),
  ]
  // Offers that were not bought are undefined and drop out here, and a basket left empty is not
  // sent.
  const extras = [cardToBuy, packageToBuy].filter(offer => offer !== undefined).map(extraRow)
  return [
    { basket_title: '商品', product: goods },
    { basket_title: '随单购买', product: extras },
  ].filter(({ product }) => product.length > 0)
}
