// A page that sells at a table calls `useTableCart` and draws <TableCart>. The cart is the store's takeaway cart.
import type { SpecLabel } from '../../cart/changes'
import { useCartHost } from '../../cart/host/cartHost'
import type { ShopContext, WaimaiProduct } from '../../store/records'

const specLabel: SpecLabel = spec => spec.title || spec.spec_name || ''

/** While `shop` gives nothing, the stored cart is neither read nor written. */
export const useTableCart = (shop: () => ShopContext | undefined, products: () => readonly WaimaiProduct[]) =>
  useCartHost({ shop, products, specLabel })
