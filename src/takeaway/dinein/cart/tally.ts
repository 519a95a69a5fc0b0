// What the cart bar shows at a table. There is no minimum order there, and no reduction.
import { cents, shortYuan } from '@/service/money'
import { lacksMust, sumOver, total_count } from '../../cart/counts'
import type { ECart } from '../../cart/records'
import type { DineinShopDetail } from '../records'

export const getAmount = (cart: ECart, shop?: Pick<DineinShopDetail, 'have_must'>) => ({
  cart_num: total_count(cart),
  product_amount: shortYuan(sumOver(cart, line => cents(line.prices) + cents(line.packages))),
  /** The store asks for no must-order product, or has got one. */
  have_must: !lacksMust(cart, shop),
})
