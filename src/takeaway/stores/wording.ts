// Fees and discounts in words.
import { count, isOn, isZero, text } from '@/service/loose'
import type { RecommendedDish, WaimaiShop } from './records'

/** `word` stands before a reduced fee. A fee that did not come is not called free. */
export function feeOf({ freight, is_reduce_pei, reduceEd_freight }: WaimaiShop, word: '配送' | '配送费') {
  if (isZero(freight)) return '免配送费'
  return isOn(is_reduce_pei) ? `${word}￥${text(reduceEd_freight)}起` : text(freight)
}

export const discountOf = ({ disctype, discval, quota }: RecommendedDish) =>
  `${isOn(disctype) ? '减价' : `${text(discval)}折`},${count(quota) > 0 ? `限${quota}份` : '不限购'}`
