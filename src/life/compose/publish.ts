// Creating the post, once, and the way from the composer to its page.
import { nextTick, ref } from 'vue'
import { redirectTo } from '@/kit/navigation/stack'
import { toast } from '@/kit/notices/toast'
import { usePage } from '@/kit/page/page'
import { spendingOn } from '@/pay/spending'
import { accepted, ifLost, isGood, NoAnswer } from '@/service/client'
import { text } from '@/service/loose'
import { eventHub } from '@/state/bus'
import { useSubmit } from '@/ui/submit'
import { POST_PAGE } from '../routes'
import { lmtinfcreate } from './calls'

type PostRequest = Record<string, unknown>

/** Not one of the page's timers: the news of a post is told after the composer has gone. */
const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))

export function usePublish() {
  const page = usePage()
  const { spend } = spendingOn('a new post')
  let life_id: string | undefined
  /** A creation has succeeded, or has ended without an answer. */
  const mayBeCharged = ref(false)

  /** `agree` fails if the post would go out otherwise than the user has seen. */
  const { submit, busy } = useSubmit(async (request: PostRequest, agree: () => Promise<void>) => {
    // The post is there, but its page has not opened: the composer was covered, or the network failed.
    if (life_id !== undefined) return openPost()

    /** Whoever goes on meanwhile publishes nothing. */
    async function agreeInSight() {
      await agree().finally(() => page.isTop || toast('刚才的帖子没有发布'))
      if (!page.isTop) throw new NoAnswer()
    }
    // Before any question, and again if somebody has signed in at the sending.
    await agreeInSight()
    const answer = await spend(() => agreeInSight().then(() => lmtinfcreate(request))).catch(
      ifLost(() => (mayBeCharged.value = true)),
    )
    if (!answer) return
    mayBeCharged.value = isGood(answer)
    if (!accepted(answer)) return
    life_id = text(answer.data.life_id)
    // Over the next post's form it would seem to be about that.
    toast(page.isTop ? answer.message : '刚才的帖子已发布')
    await pause(1200)
    await openPost()
  })

  /** The post's page listens for the news from its creation on, so that waits for it, however slow its code is. */
  async function openPost() {
    const opening = page.isTop && redirectTo(POST_PAGE, { life_id })
    const [hasOpened] = await Promise.all([opening, pause(300)])
    await nextTick()
    // Otherwise another post may lie on top, and would get the packet.
    eventHub.emit('is_redbao', hasOpened === true)
  }

  return { publish: submit, busy, mayBeCharged }
}
