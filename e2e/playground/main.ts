// The kit and the shell with one page that tries them all, for the journeys in `kit.spec.ts`.
import '@/app/styles.css'
import { startApp } from '@/app/start'
import Playground from './Playground.vue'

void startApp({
  '/home': { title: 'Home', page: Playground },
  '/next': { title: 'Next', bar: 'white', pullDown: true, page: Playground },
  '/search': { bar: 'search', searchHint: '搜索您的位置', page: Playground },
  '/later': { title: 'Later', page: () => import('@/app/web/LinkPage.vue') },
})
