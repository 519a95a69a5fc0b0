// Which control a product gets.
import { list } from '@/service/loose'
import type { WaimaiProduct } from '../../store/records'
import { specsOf, stockOf } from '../variant'

/** What counts as having specs: a list of them, or only a list that the flag `is_spec` goes with. */
export type OptionsTest = 'lists' | 'flag'

export function controlFor(product: WaimaiProduct, test: OptionsTest) {
  if (stockOf(product) <= 0) return 'soldOut'
  const specs = test === 'flag' ? specsOf(product) : list(product.specs)
  return specs.length || list(product.specification).length ? 'chooser' : 'stepper'
}
