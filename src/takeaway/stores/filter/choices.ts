// What a list of takeaway stores can be sorted and filtered by, in the server's codes.
import type { Loose } from '@/service/loose'
import { optionsOf, type ChipGroup } from '@/ui/filter/options'

/** The empty text is no choice. */
export type StoreChoice = Record<'cate_id' | 'pei' | 'youhui' | 'feature' | 'order', Loose>

/** The server spells its default order so. */
export const NO_CHOICE: StoreChoice = { cate_id: '', pei: '', youhui: '', feature: '', order: 'defaulr' }

export const SORTS = optionsOf({
  距离最近: 'juli',
  销量最高: 'sales',
  评分最高: 'score',
  起送价最低: 'price',
  最早送达: 'ptime',
})

// prettier-ignore
export const GROUPS: ChipGroup<keyof StoreChoice>[] = [
  { title: '配送方式', field: 'pei', options: optionsOf({ 平台送: 'roof_pei', 商家送: 'shop_pei', 自提: 'is_ziti' }) },
  { title: '优惠信息', field: 'youhui', options: optionsOf({ 满减优惠: 'manjian', 满返优惠: 'manfan', 首单优惠: 'youhui_first', 进店领券: 'coupon' }) },
  { title: '商家特色', field: 'feature', options: optionsOf({ 新店开业: 'is_new', 在线支付: 'online_pay', 到店支付: 'is_daofu', 免费配送: 'free_pei', '0元起送': 'zero_amount' }) },
]
