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

/** The page on top. Whoever has gone on to another does not wait for what the last one loads. */
export const pageInView = shallowRef<object>()

const loadings = shallowReactive(new Set<{ text: string; page?: object }>())

/** The page's newest text, until the last of those who asked for the notice has ended it. */
export const currentLoading = computed(
  () => [...loadings].filter(({ page }) => page === pageInView.value).at(-1)?.text,
)

/** Gives the way to end it. */
export function showLoading(text = '') {
  const loading = { text, page: pageInView.value }
  loadings.add(loading)
  return () => void loadings.delete(loading)
}
