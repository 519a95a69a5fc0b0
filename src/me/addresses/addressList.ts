// The rows of the address book and of the checkout's list: loaded whenever the page is shown, and after a deletion.
import { computed } from 'vue'
import { toast } from '@/kit/notices/toast'
import { onPageShow } from '@/kit/page/page'
import { accepted, type ServiceAnswer } from '@/service/client'
import { list, same } from '@/service/loose'
import { useLoaded } from '@/ui/loaded'
import type { MemberAddr } from './address'
import type { Addresses } from './calls'
import { askAndDelete } from './deletion'

export function useAddressList(ask: () => Promise<ServiceAnswer<Addresses>>) {
  const book = useLoaded(ask, ({ data }) => list(data.items), { lazy: true })
  onPageShow(book.refresh)

  async function remove(address: MemberAddr) {
    const answer = await askAndDelete(address)
    if (!answer) return
    // What is refused may have been deleted already.
    void book.refresh()
    if (!accepted(answer)) return
    book.data = book.data?.filter(row => !same(row.addr_id, address.addr_id))
    toast('删除成功', { icon: 'success' })
  }

  return { book, addresses: computed(() => book.data ?? []), remove }
}
