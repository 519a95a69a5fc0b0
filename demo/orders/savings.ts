// A bill's reductions as the rows that the checkout and the order's page draw.
import { money } from '../protocol/call'
import type { Bill, Saving } from './bill'

const labels: Record<Saving, { word: string; color: string; title: string }> = {
  discount: { word: '折', color: 'b36ae2', title: '折扣商品优惠' },
  firstOrder: { word: '首', color: '3cb371', title: '首单立减' },
  tier: { word: '减', color: 'f5533d', title: '满减优惠' },
  coupon: { word: '券', color: 'ff9500', title: '商家优惠券' },
  packet: { word: '红', color: 'e8392f', title: '红包抵扣' },
  package: { word: '包', color: 'e8392f', title: '套餐红包抵扣' },
  card: { word: '卡', color: 'c9962e', title: '配送会员卡' },
}

export const savingRows = ({ off }: Bill, kinds = Object.keys(labels) as Saving[]) =>
  kinds
    .filter(kind => off[kind] > 0)
    .map(kind => ({ ...labels[kind], addSub: '-', amount: money(off[kind]) }))
