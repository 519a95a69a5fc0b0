import { plugins } from '@/host/bridge'
import { navigateTo } from '@/kit/navigation/stack'
import { handOver } from '@/service/handOver'

export interface Search {
  /** "life" is the app's own search of posts. Every other kind is the host's. */
  type?: string
  lifefrom?: string
  /** The address of a page that searches in the host's place. */
  webPage?: string
}

/** Opens a search, and with a word runs it at once. */
export function openSearch({ type, lifefrom, webPage }: Search, word?: string) {
  if (type === 'life') void navigateTo('/lifes/pages/home/search', { from: lifefrom ?? '', title: word })
  else if (webPage !== undefined)
    void navigateTo(handOver('/lifes/pages/webview/webview', { login_url: webPage }))
  else if (word === undefined) plugins.appSearch(type)
  else plugins.appSearchkey({ type, key: word })
}
