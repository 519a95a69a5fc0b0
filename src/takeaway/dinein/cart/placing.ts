// Makes the store's cart an order at the table, once, and leads on to it.
import type { navigateTo } from '@/kit/navigation/stack'
import { confirm } from '@/kit/notices/dialogs'
import { toast } from '@/kit/notices/toast'
import { usePage } from '@/kit/page/page'
import { spendingOn } from '@/pay/spending'
import { accepted } from '@/service/client'
import type { Id } from '@/service/loose'
import { useSubmit } from '@/ui/submit'
import { takeOutOrdered } from '../../cart/host/storedCart'
import { getOrderCart } from '../../cart/orderCart'
import { openCart } from '../../cart/storage'
import { dineinOrderCreate } from '../calls'
import { rememberStore } from '../orders/stores'
import type { Party, Table } from '../records'

/** Opens the page that follows a new order, and says if it would not open. */
export type Onward = (order: { order_id: Id }) => ReturnType<typeof navigateTo>

export function usePlacing({ shop_id, desk_id }: Table, onPlaced: () => void, onward: Onward) {
  const page = usePage()
  // The intent of the takeaway checkout too: both order the same cart.
  const { spend } = spendingOn(`order at ${shop_id}`)

  /** A guest who saw only a network failure would order again. */
  async function leadOn(order: { order_id: Id }) {
    if (!page.isTop) return toast('订单已提交')
    if ((await onward(order)) !== false) return
    if (await confirm('订单已提交，但页面没能打开', { confirmText: '重试', firm: true })) await leadOn(order)
  }

  return useSubmit(async (party: Party) => {
    const { cart } = openCart(shop_id)
    const products = getOrderCart(cart)
    if (!products) return toast('请选择下单商品')
    const answer = await spend(() => dineinOrderCreate({ shop_id, desk_id, products, ...party }))
    if (!answer || !accepted(answer)) return
    rememberStore(answer.data.order_id, shop_id)
    takeOutOrdered(cart)
    onPlaced()
    await leadOn(answer.data)
  })
}
