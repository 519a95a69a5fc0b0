// A store's offers in words, as its page and its cards list them.
import type { ShopActivity } from '../../src/takeaway/store/records'
import type { Member } from '../protocol/member'
import { plain } from './products'
import type { Store } from './records'
import { firstOrderFor } from './stores'

/**
 * Each row pairs a condition with its words, and the filter comes last, so the words are worked
 * out even for offers that do not apply and are then dropped. The order of the rows is the order
 * the app gets.
 */
export function activitiesOf(store: Store, member?: Member): ShopActivity[] {
  const first = firstOrderFor(store, member)
  const tiers = store.tiers.map(({ minimum, amount }) => `满${plain(minimum)}减${plain(amount)}`)
  const discounted = store.products.filter(product => product.discount).length
  // Without add-ons this is Infinity, which is never seen: the add-on row then has a length of 0
  // and is filtered out.
  const addOn = Math.min(...store.addOns.map(({ price }) => price))
  const offers: [applies: unknown, word: string, color: string, title: string][] = [
    [tiers.length, '减', 'f5483b', tiers.join('，')],
    [
      first,
      '首',
      '3dab4f',
      `首单立减${plain(first?.amount ?? 0)}元${first?.withTiers ? '' : '，不与满减同享'}`,
    ],
    [discounted, '折', 'b565d8', `${discounted}款商品特价，不与满减同享`],
    [store.coupons.length, '券', 'ff8a1f', `进店可领${plain(couponTotal(store))}元券`],
    [store.addOns.length, '换', '3b8ff5', `下单可${plain(addOn)}元起换购`],
  ]
  return offers.filter(([applies]) => applies).map(([, word, color, title]) => ({ word, color, title }))
}

/**
 * In cents, and 0 without coupons. Amounts of 300 and 1200 give 1500, which `plain` words as "15".
 */
export const couponTotal = (store: Store) => store.coupons.reduce((sum, { amount }) => sum + amount, 0)
