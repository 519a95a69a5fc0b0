// What a store's record comes to in words.
import { isOn, list, text } from '@/service/loose'
import type { Period, WaimaiShopDetail } from './records'

export type Notice = 'closed' | 'outOfRange'

/** What a visitor is told on arrival. That the store is closed matters more than how far away it is. */
export function noticeFor(
  shop: Pick<WaimaiShopDetail, 'yy_status' | 'yysj_status' | 'is_distance'>,
): Notice | undefined {
  if (!isOn(shop.yy_status) || !isOn(shop.yysj_status)) return 'closed'
  return isOn(shop.is_distance) ? 'outOfRange' : undefined
}

/** "09:00-13:00,17:00-21:00" */
export const format_yy_peitime = (periods: Period[] | undefined, to: '-' | '至') =>
  list(periods)
    .map(({ stime, ltime }) => text(stime) + to + text(ltime))
    .join(',')

export const deliveryTerms = (shop: Partial<WaimaiShopDetail> = {}) =>
  `起送￥${text(shop.min_amount)} | ${text(shop.pei_time)}分钟送达 | 配送￥${text(shop.freight)}`
