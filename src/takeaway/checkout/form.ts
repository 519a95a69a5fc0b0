// What the user has chosen in the checkout. The server prices it; it never chooses for the user after the opening.
import type { Peicard } from '@/me/cards/calls'
import type { Id } from '@/service/loose'
import type { Day, HuangouProduct, Slot } from './records'

/** An add-on with the count that the server has last priced. */
type AddOnRow = HuangouProduct & { number: number }

export const blankForm = (shop_id: Id, products = '') => ({
  /** The token of the member whose form this is. Empty before the first answer. */
  owner: '',
  shop_id,
  /** The cart's order string. */
  products,
  /** Empty before the opening's answer, 0 for none. */
  addr_id: '' as Id,
  /** 0 delivery, 1 pick-up. */
  is_ziti: 0 as 0 | 1,
  /** 1 online, 0 cash on delivery. */
  online_pay: 1 as 0 | 1,
  /** The note to the store. */
  intro: '',

  /** Unix seconds, or 0 for as soon as possible; and its label. */
  pei_time: 0,
  time_have: '尽快送达',
  /** The day whose slots the time sheet lists. */
  time_day: {} as Day,
  today: '',
  set_time: [] as Slot[],
  nomal_time: [] as Slot[],

  hongbao_id: 0 as Id,
  hongbao_desc: '',
  coupon_id: 0 as Id,
  coupon_desc: '',
  /** The red-packet package is bought with the order. */
  isHon: false,
  hongbao_package_id: 0 as Id,

  /** The member's own card that is used. */
  peicard_id: 0 as Id,
  peicard_desc: '未购买',
  /** The card on sale that the screen proposes, and whether it is bought with the order. */
  peicard: {} as Peicard,
  isPei: false,

  huanggous: [] as AddOnRow[],
  /** The add-on counts as last tapped, by product. They run ahead of the rows until a preview answers. */
  hg_cart: {} as Record<Id, number>,
})

export type Form = ReturnType<typeof blankForm>

/** The rules give back only the fields that they change. */
export type Change = Partial<Form>

export const payMethod = (online_pay: 0 | 1) => (online_pay ? '在线支付' : '货到付款')

export const proposedCardId = ({ peicard }: Form) => peicard.card_id ?? 0

export const boughtCardId = (form: Form) => (form.isPei ? proposedCardId(form) : 0)
