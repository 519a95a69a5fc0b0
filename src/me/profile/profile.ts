// The member's own record, and what the profile page changes without leaving.
import { computed, reactive } from 'vue'
import { reLaunch } from '@/kit/navigation/stack'
import { actionSheet, confirm } from '@/kit/notices/dialogs'
import { toast } from '@/kit/notices/toast'
import { onPageShow } from '@/kit/page/page'
import { forgetTries } from '@/pay/spending'
import { accepted, ifNoAnswer } from '@/service/client'
import { isAnothers, memberToken } from '@/service/envelope'
import { count, text } from '@/service/loose'
import { ucenterMemberInfo, type MemberProfile } from '@/service/member'
import { endSession } from '@/service/session'
import { eventHub, onBusEvent } from '@/state/bus'
import { useLoaded } from '@/ui/loaded'
import { useSubmit } from '@/ui/submit'
import { ucenterChangeSex, ucenterLoginout, ucenterNoBindWeixin } from './calls'

/** The server's numbers for them are 1 and 2. */
const SEXES = ['男', '女']

export function useProfile() {
  const load = useLoaded(ucenterMemberInfo, ({ data }) => reactive(data), {
    lazy: true,
    // Pages below show it, and send codes to it.
    onLoaded: ({ mobile }) => eventHub.emit('ownNumber', text(mobile)),
  })
  onPageShow(load.refresh)

  const info = computed<MemberProfile>(() => load.data ?? {})
  onBusEvent('ownNumber', mobile => Object.assign(info.value, { mobile }))
  const sex = computed(() => SEXES[count(info.value.sex) - 1] ?? '未选择')
  const binding = computed(() => load.data && (info.value.wx_openid ? '已绑定' : '未绑定'))

  function change(fields: MemberProfile) {
    Object.assign(info.value, fields)
    if (!load.data) void load.refresh()
  }

  const { submit: chooseSex } = useSubmit(async () => {
    const choice = await actionSheet(SEXES)
    if (choice === undefined) return
    const answer = await ucenterChangeSex({ sex: choice + 1 })
    if (!accepted(answer)) return
    toast(answer.message)
    change({ sex: choice + 1 })
  })

  const { submit: unbind } = useSubmit(async () => {
    if (!info.value.wx_openid) return
    if (
      !(await confirm('确定解除微信绑定？', { cancelText: '否', cancelColor: '#0075FF', confirmText: '是' }))
    )
      return
    const answer = await ucenterNoBindWeixin()
    // What is refused may have been done already.
    if (!accepted(answer)) return load.refresh()
    toast(answer.message)
    change({ wx_openid: '' })
  })

  const { submit: signOut } = useSubmit(async () => {
    const owner = memberToken()
    // Without an answer the session may have ended all the same, and a guest has none.
    const answer = owner ? await ucenterLoginout().catch(ifNoAnswer) : undefined
    // Whoever has signed in meanwhile stays.
    if (isAnothers(owner) || (answer && !accepted(answer))) return
    endSession()
    forgetTries()
    // All pages of the member go, even if the code of the sign-in page does not come.
    if (!(await reLaunch('/pages/mine/login'))) await reLaunch('/pages/index/index')
  })

  return { info, load, sex, binding, chooseSex, unbind, signOut }
}
