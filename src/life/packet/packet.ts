import { computed, shallowRef, watch } from 'vue'
import { toast } from '@/kit/notices/toast'
import { text } from '@/service/loose'
import { useOverlay } from '../post/overlay'
import type { OpenPost } from '../post/record'
import { gateOf, knock, type Face } from './gate'

/** A post's red packet as the reader meets it. The wait runs from now, and anew when a reload brings another packet. */
export function usePacket(post: OpenPost) {
  let gate = gateOf(post, Date.now())
  watch(
    () => text(post.hongbao_id),
    () => (gate = gateOf(post, Date.now())),
  )

  const { overlay, closePop } = useOverlay()
  const lastFace = shallowRef<Face>()
  /** Nothing while the popup is closed. */
  const face = computed(() => (overlay.value === 'packet' ? lastFace.value : undefined))

  function openPack() {
    const outcome = knock(post, gate, Date.now())
    if (!outcome) return
    if ('toast' in outcome) return toast(outcome.toast, { ms: outcome.ms })
    lastFace.value = outcome
    overlay.value = 'packet'
  }

  return { face, openPack, closePop }
}
