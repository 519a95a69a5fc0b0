// Makes the form an order, once, and hands it to the cashier, unless it is paid in cash. From then on its button leads to
// the order's page.
import { computed, shallowRef, type Ref } from 'vue'
import { navigateTo } from '@/kit/navigation/stack'
import { toast } from '@/kit/notices/toast'
import { usePage } from '@/kit/page/page'
import { spendingOn } from '@/pay/spending'
import { accepted, NoAnswer } from '@/service/client'
import { goPay } from '@/service/goPay'
import type { Id } from '@/service/loose'
import { useSubmit } from '@/ui/submit'
import { takeOutOrdered } from '../cart/host/storedCart'
import { getOrderCart } from '../cart/orderCart'
import { openCart } from '../cart/storage'
import { orderWaimaiCreate } from './calls'
import type { Form } from './form'
import { createRequest } from './requests'

export function usePlacing(form: Ref<Form>, isAsSeen: () => Promise<boolean>) {
  const page = usePage()
  const { spend } = spendingOn(`order at ${form.value.shop_id}`)
  const order = shallowRef<{ order_id: Id }>()

  async function create() {
    // A checkout that was opened before an order must not order the same goods again.
    const { shop_id, products } = form.value
    const { cart } = openCart(shop_id)
    if (getOrderCart(cart) !== products) return toast('购物车已变化，请重新结算')
    const answer = await spend(send)
    if (!answer || !accepted(answer)) return
    order.value = answer.data
    takeOutOrdered(cart)
    if (!page.isTop) return toast('订单已提交')
    await (form.value.online_pay ? goPay('waimai', answer.data) : openOrder(answer.data))
  }

  /** The order's page knows whether it is paid, and leads to the cashier if the server wants money now. */
  const openOrder = ({ order_id }: { order_id: Id }) =>
    navigateTo('/waimai/pages/order/orderdetails', { order_id })

  /** Midnight, a question or a sign-in may have come between the tap and this moment. */
  async function send() {
    if (!(await isAsSeen())) throw new NoAnswer()
    return orderWaimaiCreate(createRequest(form.value))
  }

  /** One guard for both ways: taps that go on while the cashier is opening must not lead past it. */
  const { submit: topay, busy } = useSubmit(async () => {
    await (order.value ? openOrder(order.value) : create())
  })

  const isPlaced = computed(() => Boolean(order.value))
  /** A change could no longer reach the order: the screen would only show another one. */
  const isFinal = computed(() => busy.value || isPlaced.value)

  return { topay, isPlaced, isFinal }
}
