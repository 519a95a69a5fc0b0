// Components that lie over all pages until they have an answer: dialogs, sheets, pickers.
import { shallowReactive, type Component } from 'vue'
import { offerRelease } from '../navigation/release'
import { topPage } from '../navigation/stack'
import type { OpenPage } from '../page/page'
import { layOnTop } from './pile'
import { showLoading, toast } from './toast'

interface Overlay {
  id: number
  component: Component
  props: object
  page?: OpenPage
  close: (answer?: unknown) => void
}

export const overlays = shallowReactive<Overlay[]>([])
let lastId = 0

/**
 * Shows a component until it emits `close`, and gives that event's value. The back key and the end of the page
 * under it close it too, without a value.
 */
export function showOverlay<Answer>(component: Component, props: object = {}) {
  return new Promise<Answer | undefined>(resolve => {
    const overlay: Overlay = { id: ++lastId, component, props, page: topPage(), close }
    function close(answer?: unknown) {
      if (overlays.includes(overlay)) overlays.splice(overlays.indexOf(overlay), 1)
      layer.takeOff()
      resolve(answer as Answer)
    }
    const layer = layOnTop({ close })
    overlays.push(overlay)
  })
}

/** The same for a component whose code is fetched first. A second tap meanwhile opens nothing more. */
export async function showLazyOverlay<Answer>(load: () => Promise<{ default: Component }>, props?: object) {
  const page = topPage()
  const hideLoading = showLoading()
  const component = (await load().catch(() => undefined))?.default
  if (!component && !(await offerRelease())) toast('网络请求错误')
  hideLoading()
  if (!component || page !== topPage() || overlays.some(overlay => overlay.component === component)) return
  return showOverlay<Answer>(component, props)
}

export const dismissOverlaysOf = (page: OpenPage) =>
  overlays.filter(overlay => overlay.page === page).forEach(overlay => overlay.close())
