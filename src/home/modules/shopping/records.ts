// The mall's products and the modules that show them. Amounts are yuan, and are shown as they come.
import type { Id, Loose } from '@/service/loose'
import type { MicropageModule } from '../../micropage/micropage'

export interface MallProduct {
  product_id?: Id
  /** "0" plain, "1" flash sale, "2" bargain, "3" group buy. */
  huodong_type?: string | number
  title?: string
  photo?: string
  is_new?: Loose
  views?: Loose
  /** The reward for passing it on. */
  commission?: Loose
  price?: Loose
  /** The price in its promotion. */
  huodong_price?: Loose
  /** The regular price. */
  max_price?: Loose
  /** The units that its promotion has left, out of `stock`. */
  huodong_stock?: Loose
  stock?: Loose
  /** The end of a flash sale, in Unix seconds. */
  huodong_ltime?: Loose
  /** The faces of those who have joined a group buy. */
  member?: string[]
}

/** "show" turns each of these on. */
export interface ShoppingModule extends MicropageModule {
  title?: { style?: string; photo?: string; advlink?: string }
  new?: { style?: string; color?: string }
  button?: string
}

export interface BlockModule extends ShoppingModule {
  items?: MallProduct[]
}
