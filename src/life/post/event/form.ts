import { reactive } from 'vue'
import { toast } from '@/kit/notices/toast'
import { accepted } from '@/service/client'
import { useSubmit } from '@/ui/submit'
import { lmtinflifesign } from '../calls'
import type { OpenPost } from '../record'

/** The sign-up form's texts, which go out as typed: the server decides. */
export function useSignUpForm(post: OpenPost, onSigned: () => void) {
  const form = reactive({ contact: '', mobile: '' })

  const { submit, busy } = useSubmit(async () => {
    const answer = await lmtinflifesign({ life_id: post.life_id, ...form })
    if (!accepted(answer)) return
    post.huodong_log = answer.data.huodong_log
    toast(answer.message)
    onSigned()
  })

  return { form, submit, busy }
}
