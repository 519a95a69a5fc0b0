// The buttons of the list's cards, from left to right. One without an action or a route is only shown, unless its
// card lets it pay.
import { isOn } from '@/service/loose'
import { minutesAndSeconds } from '@/service/time'
import { orderButtons, type OrderButton } from '../order/buttons'
import type { ButtonFlag } from '../order/records'
import type { ErrandFlag, PaotuiOrder, TakeawayEntry } from './records'

export interface CardButton extends Omit<OrderButton, 'flag'> {
  flag: string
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

/** `secondsLeft` is the time to pay, while a count-down runs. */
export function takeawayButtons(order: TakeawayEntry, secondsLeft?: number): CardButton[] {
  const timeLeft = secondsLeft ? `(${minutesAndSeconds(secondsLeft)})` : ''
  return orderButtons(order)
    .sort((a, b) => SEQUENCE.indexOf(a.flag) - SEQUENCE.indexOf(b.flag))
    .map(button =>
      button.flag === 'pay' ? { ...button, label: button.label + timeLeft, emphasis: 'outline' } : button,
    )
}

const ERRAND_BUTTONS: (CardButton & { flag: ErrandFlag })[] = [
  { flag: 'again', label: '再来一单' },
  { flag: 'comment', label: '评价', emphasis: 'outline' },
  { flag: 'confirm', label: '确认订单', action: 'confirm' },
  { flag: 'cui', label: '催单', action: 'cui' },
  { flag: 'cancel', label: '取消订单', action: 'canel' },
  { flag: 'pay', label: '立即支付', emphasis: 'outline' },
]

export const errandButtons = ({ btn }: PaotuiOrder) => ERRAND_BUTTONS.filter(({ flag }) => isOn(btn?.[flag]))
