// The toast and the one loading notice. Neither takes the other away.
import { computed, shallowReactive, shallowRef } from 'vue'

export const currentToast = shallowRef<{ text: string; icon?: 'success' }>()

let toastTimer: number | undefined

export function toast(text: string, { icon, ms = 1500 }: { icon?: 'success'; ms?: number } = {}) {
  if (!text) return
  currentToast.value = { text, icon }
  clearTimeout(toastTimer)
  toastTimer = window.setTimeout(() => (currentToast.value = undefined), ms)
}

const loadings = shallowReactive(new Set<{ text: string }>())

/** The newest text, until the last of those who asked for the notice has ended it. */
export const currentLoading = computed(() => [...loadings].at(-1)?.text)

/** Gives the way to end it. It also ends with the page: whoever has gone on does not wait for that any more. */
export function showLoading(text = '') {
  const loading = { text }
  loadings.add(loading)
  return () => void loadings.delete(loading)
}

export const endLoadings = () => loadings.clear()
