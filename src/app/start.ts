import { createApp } from 'vue'
import { defineStandIn } from '@/host/bridge'
import { startNavigation } from '@/kit/navigation/history'
import { definePages } from '@/kit/navigation/pageList'
import PageStack from '@/kit/navigation/PageStack.vue'
import { toast } from '@/kit/notices/toast'
import { cleanPastes } from '@/kit/pasting'
import { hideLostPictures } from '@/kit/pictures'
import { keepZoom, measureScreen } from '@/kit/screen'
import { onStorageFailure } from '@/kit/storage'
import { guardTaps } from '@/kit/taps'
import { NoAnswer } from '@/service/client'

export async function startApp(...pages: Parameters<typeof definePages>) {
  // For lostFiles.ts, which would start the page again.
  Object.assign(globalThis, { appRuns: true })
  measureScreen()
  keepZoom()
  guardTaps()
  cleanPastes()
  hideLostPictures()
  definePages(...pages)
  defineStandIn(async () => (await import('./standin/standIn')).standIn)
  onStorageFailure(() => toast('手机存储不可用，关闭应用后本次内容不会保留', { ms: 3000 }))

  // A call without an answer has already been reported to the user.
  const app = createApp(PageStack)
  app.config.errorHandler = error => error instanceof NoAnswer || console.error(error)
  addEventListener('unhandledrejection', event => event.reason instanceof NoAnswer && event.preventDefault())

  // The start screen in index.html stays until the first page is ready to be drawn.
  await startNavigation()
  app.mount('#app')
}
