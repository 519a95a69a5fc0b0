// The member's own record, and what the profile page changes without leaving.
import { computed, reactive } from 'vue'
import { reLaunch } from '@/kit/navigation/stack'
import { actionSheet, confirm } from '@/kit/notices/dialogs'
import { toast } from '@/kit/notices/toast'
import { forgetTries } from '@/pay/spending'
import { accepted, ifNoAnswer } from '@/service/client'
import { count } from '@/service/loose'
import { ucenterMemberInfo, type MemberProfile } from '@/service/member'
import { endSession } from '@/service/session'
import { useLoaded } from '@/ui/loaded'
import { useSubmit } from '@/ui/submit'
import { ucenterChangeSex, ucenterLoginout, ucenterNoBindWeixin } from './calls'

/** The server's numbers for them are 1 and 2. */
const SEXES = ['男', '女']

export function useProfile() {
  const info = reactive<MemberProfile>({})
  const load = useLoaded(ucenterMemberInfo, answer => Object.assign(info, answer.data))

  const sex = computed(() => SEXES[count(info.sex) - 1] ?? '未选择')
  const binding = computed(() => load.data && (info.wx_openid ? '已绑定' : '未绑定'))

  const { submit: chooseSex } = useSubmit(async () => {
    const choice = await actionSheet(SEXES)
    if (choice === undefined) return
    const answer = await ucenterChangeSex({ sex: choice + 1 })
    if (!accepted(answer)) return
    toast(answer.message)
    info.sex = choice + 1
    // A load that is still out may not know of it.
    if (load.busy) void load.reload()
  })

  const { submit: unbind } = useSubmit(async () => {
    if (!info.wx_openid) return
    if (
      !(await confirm('确定解除微信绑定？', { cancelText: '否', cancelColor: '#0075FF', confirmText: '是' }))
    )
      return
    const answer = await ucenterNoBindWeixin()
    if (!accepted(answer)) return
    toast(answer.message)
    info.wx_openid = ''
  })

  const { submit: signOut } = useSubmit(async () => {
    // Without an answer the session may have ended all the same, and another try would ask her to sign in first.
    const answer = await ucenterLoginout().catch(ifNoAnswer)
    if (answer && !accepted(answer)) return
    endSession()
    forgetTries()
    // All pages of the member go, even if the code of the sign-in page does not come.
    if (!(await reLaunch('/pages/mine/login'))) await reLaunch('/pages/index/index')
  })

  return { info, load, sex, binding, chooseSex, unbind, signOut }
}
