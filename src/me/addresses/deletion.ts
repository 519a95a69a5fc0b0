import { confirm } from '@/kit/notices/dialogs'
import type { ServiceAnswer } from '@/service/client'
import { eventHub } from '@/state/bus'
import { ucenterAddressDel, type AddressId } from './calls'

/** Asks, and deletes on "是". Gives the server's answer, or nothing when the user said no. */
export async function askAndDelete({ addr_id }: AddressId) {
  let deleting: Promise<ServiceAnswer> | undefined
  await confirm('确定删除该地址？', {
    cancelText: '否',
    confirmText: '是',
    action() {
      // Whatever the answer will be: nobody orders to an address that they want to be rid of.
      if (addr_id) eventHub.emit('addressDropped', addr_id)
      return (deleting = ucenterAddressDel({ addr_id }))
    },
  })
  // Not the box's own result: that is lost if its page ends while the request is out.
  return deleting
}
