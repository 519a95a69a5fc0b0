// What the form takes from the server's answers.
import { count, isId, isOn, list, record, same, text, type Loose } from '@/service/loose'
import { confirmAddOns } from './addOns'
import type { Change, Form } from './form'
import type { CheckoutInfo } from './records'
import { renewTimes } from './times'

const minus = (amount: Loose) => `-￥${text(amount)}`

function usable(name: '红包' | '优惠券', vouchers?: unknown[]) {
  const { length } = list(vouchers)
  return length ? `${length}个${name}可用` : `暂无可用${name}`
}

/** What is sold along with the order: add-ons and, for a member without a card, the first card on sale. */
export function offers(info: CheckoutInfo): Change {
  const [peicard = {}] = isOn(info.have_peicard) ? [] : list(info.cards)
  return {
    huanggous: list(info.huangous).map(product => ({ ...product, number: 0 })),
    peicard,
  }
}

/** The opening alone makes choices: the address, the way to pay and the member's own card. */
export const afterOpening = (form: Form, info: CheckoutInfo): Change => ({
  ...offers(info),
  ...renewTimes(form, info),
  addr_id: info.m_addr?.addr_id ?? 0,
  online_pay: isOn(info.online_pay) ? 1 : 0,
  hongbao_desc: usable('红包', info.hongbaos),
  coupon_desc: usable('优惠券', info.coupons),
  ...(isOn(info.have_peicard)
    ? { peicard_id: info.peicard_id ?? 0, peicard_desc: minus(info.peicard_amount) }
    : { peicard_desc: '未购买' }),
})

function cardText(form: Form, info: CheckoutInfo) {
  if (count(info.peicard_amount) > 0) return minus(info.peicard_amount)
  return isOn(info.have_peicard) ? form.peicard_desc : '未购买'
}

/** What has gone from the screen is not bought. */
function unticked(form: Form, { hongbaoPackage, cards, huangous }: CheckoutInfo): Change {
  const hasPackage =
    record(hongbaoPackage?.hongbao) && same(hongbaoPackage?.package_id, form.hongbao_package_id)
  return {
    ...(hasPackage ? {} : { isHon: false, hongbao_package_id: 0 }),
    ...(list(cards).length ? {} : { isPei: false }),
    ...(list(huangous).length ? {} : { hg_cart: {} }),
  }
}

export function afterPreview(form: Form, info: CheckoutInfo): Change {
  const gone = unticked(form, info)
  return {
    ...gone,
    ...confirmAddOns({ ...form, ...gone }),
    ...renewTimes(form, info),
    hongbao_desc: isId(info.hongbao_id) ? minus(info.hongbao_amount) : usable('红包', info.hongbaos),
    coupon_desc: isId(info.coupon_id) ? minus(info.coupon_amount) : usable('优惠券', info.coupons),
    peicard_desc: cardText(form, info),
  }
}
