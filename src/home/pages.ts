// The pages of this room, each with its title and bar.
import type { PageList } from '@/kit/navigation/pageList'
import LaunchPage from './launch/LaunchPage.vue'

// Its type is stated: the page names routes, and so its own type cannot be known before this list's.
const launchPage: object = LaunchPage

// prettier-ignore
export const homePages = {
  '/pages/index/index': { title: 'Lumetra5.2', bar: 'immersive', background: '#f5f5f5', page: launchPage },
  '/pages/index/allchannel': { title: 'Lumetra频道页', bar: 'immersive', background: '#f5f5f5', page: () => import('./channel/ChannelPage.vue') },

  // The life shell
  '/lifes/pages/home/home': { title: '首页', bar: 'none' },
  '/lifes/pages/index/allpages/index': { bar: 'immersive', page: () => import('./shell/TabHost.vue') },
  '/lifes/pages/index/index': { bar: 'immersive', noScroll: true, page: () => import('./shell/ShellPage.vue') },
} satisfies PageList
