// The buttons of the list's cards, from left to right. One without an action or a route is only shown, unless its
// card lets it pay.
import type { Route } from '@/kit/navigation/route'
import { isOn } from '@/service/loose'
import { minutesAndSeconds } from '@/service/time'
import type { OrderAction } from '../order/actions'
import { orderButtons, type OrderButton } from '../order/buttons'
import type { ButtonFlag } from '../order/records'
import type { ErrandFlag, PaotuiOrder, TakeawayEntry } from './records'

export interface CardButton {
  flag: string
  label: string
  action?: OrderAction
  route?: Route
  emphasis?: 'outline' | 'solid'
}

const SEQUENCE: ButtonFlag[] = [
  'pay',
  'again',
  'canel',
  'confirm',
  'payback',
  'refund_detail',
  'cui',
  'comment',
  'see',
]

function onCard(button: OrderButton, secondsLeft?: number): CardButton {
  if (button.route !== undefined) return button
  const { flag, label } = button
  if (flag !== 'pay') return { flag, label, action: flag }
  const timeLeft = secondsLeft ? `(${minutesAndSeconds(secondsLeft)})` : ''
  return { flag, label: label + timeLeft, emphasis: 'outline' }
}

/** `secondsLeft` is the time to pay: nothing while no count-down runs, 0 once it has run out. */
export const takeawayButtons = (order: TakeawayEntry, secondsLeft?: number) =>
  orderButtons(order, secondsLeft === 0)
    .sort((a, b) => SEQUENCE.indexOf(a.flag) - SEQUENCE.indexOf(b.flag))
    .map(button => onCard(button, secondsLeft))

const ERRAND_BUTTONS: (CardButton & { flag: ErrandFlag })[] = [
  { flag: 'again', label: '再来一单' },
  { flag: 'comment', label: '评价', emphasis: 'outline' },
  { flag: 'confirm', label: '确认订单', action: 'confirm' },
  { flag: 'cui', label: '催单', action: 'cui' },
  { flag: 'cancel', label: '取消订单', action: 'canel' },
  { flag: 'pay', label: '立即支付', emphasis: 'outline' },
]

export const errandButtons = ({ btn }: PaotuiOrder) => ERRAND_BUTTONS.filter(({ flag }) => isOn(btn?.[flag]))
