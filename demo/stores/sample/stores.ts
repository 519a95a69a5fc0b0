// The stores that the city starts with, by id.
import type { Store } from '../records'
import { cornerStores } from './corner'
import { grill, hotPot } from './evening'
import { kitchen } from './kitchen'
import { market } from './market'
import { burgerBar, dumplingHouse } from './quick'
import { sushiBar, teaShop } from './treats'

/**
 * Corner stores are numbered from 9, right after the sushi bar's 8. `findStore` takes the first
 * match, so ids must not overlap.
 */
export const sampleStores = (): Store[] => [
  ...[kitchen, market, grill, hotPot, dumplingHouse, teaShop, burgerBar, sushiBar].map(open => open()),
  ...cornerStores(9),
]
