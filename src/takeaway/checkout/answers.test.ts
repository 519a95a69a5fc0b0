import { expect, test } from 'vitest'
import { afterOpening, afterPreview } from './answers'
import { blankForm, type Change, type Form } from './form'
import type { CheckoutInfo } from './records'

const offers: CheckoutInfo = {
  day_dates: [{ date: '2025-01-31', day: '今天' }],
  set_time_date: { set_time: [0, '11:30'], nomal_time: ['08:00'] },
  huangous: [{ product_id: '12' }],
  cards: [{ card_id: '7' }, { card_id: '8' }],
}
const opened = (info: CheckoutInfo): Form => ({ ...blankForm('1'), ...afterOpening(blankForm('1'), info) })

test.each<[string, CheckoutInfo, Change]>([
  ['nothing', {}, { addr_id: 0, online_pay: 0, today: '', hongbao_desc: '暂无可用红包' }],
  [
    'an address and vouchers, of which none is chosen',
    { m_addr: { addr_id: '3' }, online_pay: '1', hongbaos: [{}, {}], coupons: [{}], hongbao_id: 4 },
    { addr_id: '3', online_pay: 1, hongbao_desc: '2个红包可用', coupon_desc: '1个优惠券可用', hongbao_id: 0 },
  ],
  [
    'a member without a card',
    { ...offers, have_peicard: '0', peicard_id: 9 },
    { peicard: { card_id: '7' }, isPei: false, peicard_id: 0, peicard_desc: '未购买' },
  ],
  [
    'a member with one',
    { ...offers, have_peicard: '1', peicard_id: 9, peicard_amount: '2.00' },
    { peicard: {}, peicard_id: 9, peicard_desc: '-￥2.00' },
  ],
])('an opening with %s', (_, info, expected) => {
  expect(opened(info)).toEqual(expect.objectContaining(expected))
})

test.each<[CheckoutInfo, Change]>([
  [
    { hongbao_id: '4', hongbao_amount: '5.00', coupon_id: 2, coupon_amount: 3, peicard_amount: '1.5' },
    { hongbao_desc: '-￥5.00', coupon_desc: '-￥3', peicard_desc: '-￥1.5' },
  ],
  [
    { hongbao_id: '0', hongbaos: [{}], coupons: [], peicard_amount: '0.00', have_peicard: 0 },
    { hongbao_desc: '1个红包可用', coupon_desc: '暂无可用优惠券', peicard_desc: '未购买' },
  ],
  [{ peicard_amount: 0, have_peicard: 1 }, { peicard_desc: '-￥2' }],
])('the value texts after the preview %j', (info, expected) => {
  expect(afterPreview({ ...opened(offers), peicard_desc: '-￥2' }, info)).toMatchObject(expected)
})

test.each([offers, { cards: offers.cards }])('a preview changes no choice and no offer of %j', opening => {
  const form: Form = { ...opened(opening), hongbao_id: '1', peicard: { card_id: '8' } }
  const other = {
    ...opening,
    m_addr: { addr_id: 5 },
    hongbao_id: 2,
    peicard_id: 3,
    online_pay: 1,
    huangous: [],
  }
  expect({ ...form, ...afterPreview(form, other), hongbao_desc: form.hongbao_desc }).toEqual(form)
})

const noPackage = { isHon: false, hongbao_package_id: 0 }

test.each<[string, CheckoutInfo, Change]>([
  ['everything', {}, {}],
  ['no package', { hongbaoPackage: undefined }, noPackage],
  ['a package of nothing', { hongbaoPackage: { package_id: 5, hongbao: [] } }, noPackage],
  ['another package', { hongbaoPackage: { package_id: 6, hongbao: {} } }, noPackage],
  ['no cards', { cards: [] }, { isPei: false }],
  ['no add-ons', { huangous: [] }, { hg_cart: {}, huanggous: [{ product_id: '12', number: 0 }] }],
])('after a preview that offers %s, nothing is bought that has left the screen', (_, change, dropped) => {
  const info = { ...offers, hongbaoPackage: { package_id: 5, hongbao: {} } }
  const all = { isHon: true, hongbao_package_id: '5', isPei: true, hg_cart: { 12: 1 } }
  const form: Form = { ...opened(info), ...all, huanggous: [{ product_id: '12', number: 1 }] }
  expect({ ...form, ...afterPreview(form, { ...info, ...change }) }).toMatchObject({ ...form, ...dropped })
})
