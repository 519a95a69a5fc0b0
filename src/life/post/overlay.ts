// What lies over a post. It is one popup at a time: a late answer that opens one puts away the other.
import { inject, provide, ref, type InjectionKey, type Ref } from 'vue'

type Overlay = 'replies' | 'packet' | 'form' | 'list' | 'code' | undefined

const key: InjectionKey<Ref<Overlay>> = Symbol('overlay')

export const provideOverlay = () => provide(key, ref())

export function useOverlay() {
  const overlay = inject(key)!
  const closePop = () => (overlay.value = undefined)
  return { overlay, closePop }
}
