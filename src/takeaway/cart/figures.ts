// Everything that the cart bar, the cart list and the tip line show, derived from a cart and its store.
import { list, text } from '@/service/loose'
import { cents, yuan } from '@/service/money'
import type { ShopContext, WaimaiProduct, WaimaiShopDetail } from '../store/records'
import { lacksMust, total_count } from './counts'
import { getCartAmount } from './estimate'
import { isMarket } from './fillUp'
import type { ECart } from './records'
import { FILL_UP, manjianCalculate } from './tips'

export const shopContext = (detail: WaimaiShopDetail): ShopContext => ({
  shop_id: detail.shop_id,
  title: detail.title,
  min_amount: detail.min_amount || 0,
  manjian: list(detail.manjian?.config),
  is_first: detail.is_first,
  first_youhui: detail.first_youhui,
  quota: detail.quota || 0,
  support: detail.support,
  have_must: detail.have_must,
  tmpl_type: detail.tmpl_type,
})

/** The cart bar's button, and the event that a tap on it raises. */
interface CartButton {
  label: string
  event?: 'handleOrderCreate' | 'handleMustProduct'
}

/** The minimum is measured on the old total, so a reduction never bars the way to checkout. */
function buttonFor(cart: ECart, shop: ShopContext, oldTotal: number): CartButton {
  if (!total_count(cart)) return { label: `￥${text(shop.min_amount ?? 0)}起送` }
  if (lacksMust(cart, shop)) return { label: '请添加必点商品', event: 'handleMustProduct' }
  const gap = cents(shop.min_amount) - oldTotal
  return gap > 0 ? { label: `差￥${yuan(gap)}起送` } : { label: '去结算', event: 'handleOrderCreate' }
}

export function cartFigures(cart: ECart, shop: ShopContext, fillUpGoods: WaimaiProduct[] = []) {
  const cart_num = total_count(cart)
  const estimate = getCartAmount(cart, shop)
  const { tips, gap, coutype } = manjianCalculate(estimate, shop, !cart_num)
  const offersFillUp = gap > 0 && (!isMarket(shop) || fillUpGoods.length > 0)
  return {
    cart_num,
    cart_amount: yuan(estimate.total_price),
    cart_oldamount: yuan(estimate.total_oldprice),
    cart_package_price: yuan(estimate.total_package),
    have_youhui: estimate.have_youhui,
    button: buttonFor(cart, shop, estimate.total_oldprice),
    footTipArr: offersFillUp ? [...tips, FILL_UP] : tips,
    couprice: gap ? yuan(gap) : '0',
    coutype,
  }
}

export type CartFigures = ReturnType<typeof cartFigures>
