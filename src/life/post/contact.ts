// Reaching the author of a home or a job.
import { toast } from '@/kit/notices/toast'
import { makePhoneCall } from '@/kit/platform'
import { text } from '@/service/loose'
import { openChat } from '../routes'
import { lmtinflifemessagesend } from './calls'
import { isOwn, type LifePostDetail } from './record'

/** Sends a greeting that names the post, and opens the chat without waiting for the answer. */
export async function jumpChat(post: LifePostDetail) {
  if (isOwn(post)) return toast('您不可以跟自己聊天哦')
  const content = `您好，我对您的“${text(post.title)}”感兴趣，可以聊聊吗？`
  void lmtinflifemessagesend({ to_uid: post.uid, content })
  await openChat(post)
}

export function callPhone({ from, mobile }: LifePostDetail) {
  if (from === 'job' && !mobile) toast('当前号码暂不支持拨打')
  else makePhoneCall(text(mobile))
}
