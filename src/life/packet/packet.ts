import { shallowRef, watch } from 'vue'
import { toast } from '@/kit/notices/toast'
import { text } from '@/service/loose'
import type { OpenPost } from '../post/record'
import { gateOf, knock, type Face } from './gate'

/** A post's red packet as the reader meets it. The wait runs from now, and anew when a reload brings another packet. */
export function usePacket(post: OpenPost) {
  let gate = gateOf(post, Date.now())
  watch(
    () => text(post.hongbao_id),
    () => (gate = gateOf(post, Date.now())),
  )

  /** Nothing while the popup is closed. */
  const face = shallowRef<Face>()

  function openPack() {
    const outcome = knock(post, gate, Date.now())
    if ('toast' in outcome) toast(outcome.toast, { ms: outcome.ms })
    else face.value = outcome
  }

  return { face, openPack }
}
