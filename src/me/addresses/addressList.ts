// The rows of the address book and of the checkout's list: loaded when the page opens, and again after a deletion.
import { ref, shallowRef } from 'vue'
import { toast } from '@/kit/notices/toast'
import { accepted, ifNoAnswer, isGood, type ServiceAnswer } from '@/service/client'
import { list } from '@/service/loose'
import type { MemberAddr } from '@/ui/address'
import { useNewest } from '@/ui/newest'
import type { Addresses } from './calls'
import { askAndDelete } from './deletion'

export function useAddressList(ask: () => Promise<ServiceAnswer<Addresses>>) {
  const addresses = shallowRef<MemberAddr[]>([])
  const failed = ref(false)
  const newQuestion = useNewest()

  async function load({ silent = false } = {}) {
    const stillCounts = newQuestion()
    failed.value = false
    const answer = await ask().catch(ifNoAnswer)
    if (!stillCounts()) return
    if (answer && (silent ? isGood : accepted)(answer)) addresses.value = list(answer.data.items)
    else failed.value = true
  }

  async function remove(address: MemberAddr) {
    const answer = await askAndDelete(address)
    if (!answer || !accepted(answer)) return
    void load({ silent: true })
    toast('删除成功', { icon: 'success' })
  }

  void load()
  return { addresses, failed, load, remove }
}
