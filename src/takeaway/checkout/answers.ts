// What the form takes from the server's answers.
import { count, isOn, list, text, type Loose } from '@/service/loose'
import { confirmAddOns } from './addOns'
import type { Change, Form } from './form'
import type { CheckoutInfo } from './records'

const minus = (amount: Loose) => `-￥${text(amount)}`

function usable(name: '红包' | '优惠券', vouchers?: unknown[]) {
  const { length } = list(vouchers)
  return length ? `${length}个${name}可用` : `暂无可用${name}`
}

/** What there is to choose from: times, add-ons and, for a member without a card, the first card on sale. */
function offers(info: CheckoutInfo): Change {
  const [time_day = {}] = list(info.day_dates)
  const [peicard = {}] = isOn(info.have_peicard) ? [] : list(info.cards)
  return {
    time_day,
    today: text(time_day.date),
    set_time: list(info.set_time_date?.set_time),
    nomal_time: list(info.set_time_date?.nomal_time),
    huanggous: list(info.huangous).map(product => ({ ...product, number: 0 })),
    peicard,
  }
}

/** The opening alone makes choices: the address, the way to pay and the member's own card. */
export const afterOpening = (info: CheckoutInfo): Change => ({
  ...offers(info),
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

export function afterPreview(form: Form, info: CheckoutInfo): Change {
  // A form that was parked before the opening answered would have no times and no add-ons for good.
  const missed = form.today || form.huanggous.length ? {} : offers(info)
  return {
    ...missed,
    ...confirmAddOns({ ...form, ...missed }),
    hongbao_desc: count(info.hongbao_id) > 0 ? minus(info.hongbao_amount) : usable('红包', info.hongbaos),
    coupon_desc: count(info.coupon_id) > 0 ? minus(info.coupon_amount) : usable('优惠券', info.coupons),
    peicard_desc: cardText(form, info),
  }
}
