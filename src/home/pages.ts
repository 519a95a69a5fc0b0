// The pages of this room, each with its title and bar.
import type { PageList } from '@/kit/navigation/pageList'
import { launchPage } from './launch/page'

// prettier-ignore
export const homePages = {
  ...launchPage,
  '/pages/index/allchannel': { title: 'Lumetra频道页', bar: 'immersive', background: '#f5f5f5', page: () => import('./channel/ChannelPage.vue') },

  // The life shell
  '/lifes/pages/home/home': { title: '首页', bar: 'none', page: () => import('./shell/LifeHomePage.vue') },
  '/lifes/pages/index/allpages/index': { bar: 'immersive', page: () => import('./shell/TabHost.vue') },
  '/lifes/pages/index/index': { bar: 'immersive', noScroll: true, page: () => import('./shell/ShellPage.vue') },
} satisfies PageList
