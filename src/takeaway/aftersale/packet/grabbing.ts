// Grabbing one of an order's red packets: on opening or, for a stranger, once a number is bound.
import { toast } from '@/kit/notices/toast'
import { accepted } from '@/service/client'
import { isId, isOn, text } from '@/service/loose'
import { useLoaded } from '@/ui/loaded'
import { useSubmit } from '@/ui/submit'
import { memberHongbaoBindmobile, memberHongbaoOrdershare } from './calls'
import type { OrderShare } from './records'

export const holdsOne = ({ myhb_log }: OrderShare) => isId(myhb_log?.log_id)

export function useGrabbing(order_id: string) {
  let bound: string | undefined
  let isTold = false
  function tellResult(share: OrderShare) {
    if (isOn(share.hb_xin_lingqu)) toast(`您抢到￥${text(share.myhb_log?.amount)}红包`, { ms: 2000 })
    else if (holdsOne(share) && !isTold) toast('您已抢过该红包了', { ms: 2000 })
    isTold = holdsOne(share)
  }

  const share = useLoaded(
    () => memberHongbaoOrdershare({ order_id, mobile: bound }),
    ({ data }) => data,
    { onLoaded: tellResult },
  )

  const { submit: receive } = useSubmit(async (mobile: string) => {
    if (!accepted(await memberHongbaoBindmobile({ mobile }))) return
    bound = mobile
    await share.reload()
  })

  return { share, receive }
}
