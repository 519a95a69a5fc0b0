// Every page of the app. The list is fetched after the first screen, or with it for any other address.
import { homePages } from '@/home/pages'
import type { PageList } from '@/kit/navigation/pageList'
import { lifePages } from '@/life/pages'
import { mePages } from '@/me/pages'
import { payPages } from '@/pay/pages'
import { takeawayPages } from '@/takeaway/pages'

// prettier-ignore
const webPages = {
  '/pages/webview/webview': { title: '外链跳转', bar: 'white', background: '#f5f5f5', page: () => import('./web/LinkPage.vue') },
  '/lifes/pages/vhwebview/vhwebview': { page: () => import('./web/FullWebPage.vue') },
  '/lifes/pages/webview/webview': { bar: 'white', background: '#f5f5f5', page: () => import('./web/LifeWebPage.vue') },
} satisfies PageList

export const pages = { ...homePages, ...lifePages, ...takeawayPages, ...mePages, ...payPages, ...webPages }

// Makes these paths the only ones that a page can be opened by.
declare module '@/kit/navigation/route' {
  interface Known {
    path: keyof typeof pages
  }
}
