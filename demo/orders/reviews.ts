// The review of a finished order. It earns points, and joins the store's reviews.
import { picture } from '../pictures/address'
import { field, refuse, signedIn, type Call, type Calls } from '../protocol/call'
import { now } from '../protocol/state'
import { book } from '../wallet/ledger'
import { orderOf } from './lifecycle'
import { isReviewable, orders, reviewPoints } from './orders'
import { photosIn } from './photos'
import type { Order } from './records'

const productsOf = ({ lines, addOns }: Order) => [...new Set([...lines, ...addOns].map(line => line.product))]

function stars(call: Call, name: string) {
  const score = Number(field(call, name))
  return [1, 2, 3, 4, 5].includes(score) ? score : refuse('请打分')
}

export const orderReviewCalls: Calls = {
  'client/waimai/order/comment'(call) {
    const order = orderOf(call)
    if (!isReviewable(order)) refuse(order.review ? '订单已评价' : '订单完成后才能评价')
    const { order_id, member, store } = order
    const isAnonymous = field(call, 'is_anonymous') === '1'
    order.review = {
      comment_id: 50_000 + order_id,
      nickname: isAnonymous ? '匿名用户' : member.nickname,
      face: isAnonymous ? picture('panda') : member.face,
      time: now(),
      score: stars(call, 'score'),
      deliveryScore: stars(call, 'score_peisong'),
      minutes: Number(field(call, 'pei_time')) || 1,
      content: field(call, 'content'),
      photos: photosIn(call, 'file'),
      verdicts: Object.fromEntries(productsOf(order).map(({ id }) => [id, Number(field(call, String(id)))])),
    }
    store.reviews.unshift(order.review)
    for (const product of store.products) {
      if (order.review.verdicts[product.id] === 1) product.good++
      if (order.review.verdicts[product.id] === 2) product.bad++
    }
    book(member, 'points', reviewPoints(order), `评价订单(${order_id})`)
  },

  'client/waimai/order/comment_detail'(call) {
    const member = signedIn(call)
    const id = Number(field(call, 'comment_id'))
    const order = orders().find(one => one.member === member && one.review?.comment_id === id)
    if (!order?.review) refuse('评价不存在')
    const { store, review, dateline } = order
    return {
      detail: {
        shop_logo: store.logo,
        shop_title: store.title,
        score: String(review.score),
        score_peisong: String(review.deliveryScore),
        content: review.content,
        product_list: productsOf(order).map(({ id, title }) => ({
          product_name: title,
          pingjia: review.verdicts[id] ?? 0,
        })),
        reply: review.reply?.text ?? '',
        reply_time: review.reply?.time ?? 0,
        pei_time: review.minutes,
        songda: dateline + review.minutes * 60,
        photos: review.photos.map(photo => ({ photo })),
      },
    }
  },
}
