// The toast and the one loading notice. A toast closes the notice; closing the notice never takes a toast away.
import { shallowRef } from 'vue'

export const currentToast = shallowRef<{ text: string; icon?: 'success' }>()
export const currentLoading = shallowRef<string>()

let toastTimer: number | undefined

export function toast(text: string, { icon, ms = 1500 }: { icon?: 'success'; ms?: number } = {}) {
  hideLoading()
  if (!text) return
  currentToast.value = { text, icon }
  clearTimeout(toastTimer)
  toastTimer = window.setTimeout(() => (currentToast.value = undefined), ms)
}

export function showLoading(text = '') {
  currentLoading.value = text
}

export function hideLoading() {
  currentLoading.value = undefined
}
