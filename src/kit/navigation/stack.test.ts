import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, defineComponent, h, nextTick, type App } from 'vue'
import { currentToast } from '../notices/toast'
import { onPageHide, onPageShow } from '../page/page'
import { useTimers } from '../page/timers'
import { definePages } from './pageList'
import PageStack from './PageStack.vue'
import { outsideRoute } from './route'
import { navigateBack, navigateTo, reLaunch, stack } from './stack'

let log: string[]
let app: App
let deliver: () => void
let networkIsUp: boolean

function listen(name: string) {
  onPageShow(() => log.push(`show ${name}`))
  onPageHide(() => log.push(`hide ${name}`))
}
const Child = defineComponent(() => (listen('child'), () => null))
const Home = defineComponent(() => (listen('home'), () => h(Child)))
const Ticking = defineComponent(() => (useTimers().every(1000, () => log.push('tick')), () => null))

const paths = () => stack.value.map(page => page.path)

beforeEach(async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  log = []
  networkIsUp = false
  definePages({
    '/home': { page: Home },
    '/ticking': { page: Ticking },
    '/slow': { page: () => new Promise(resolve => (deliver = () => resolve({ default: Ticking }))) },
    '/far': { page: async () => (networkIsUp ? { default: Ticking } : Promise.reject(new Error('offline'))) },
  })
  await reLaunch(outsideRoute('/home'))
  app = createApp(PageStack)
  app.mount(document.createElement('div'))
})
afterEach(() => app.unmount())

test('page events reach the page first, then its components', async () => {
  await navigateTo(outsideRoute('/ticking'))
  await nextTick()
  navigateBack()
  await nextTick()
  expect(log).toEqual(['show home', 'show child', 'hide home', 'hide child', 'show home', 'show child'])
})

test('timers run on under another page and end with their own', async () => {
  await navigateTo(outsideRoute('/ticking'))
  await navigateTo(outsideRoute('/home'))
  await vi.advanceTimersByTimeAsync(1000)
  navigateBack(2)
  await vi.advanceTimersByTimeAsync(5000)
  expect(log.filter(line => line === 'tick')).toHaveLength(1)
})

test('a page whose code is late does not open after the user has moved on', async () => {
  await navigateTo(outsideRoute('/ticking'))
  const opening = navigateTo(outsideRoute('/slow'))
  navigateBack()
  deliver()
  expect(await opening).toBeUndefined()
  expect(paths()).toEqual(['/home'])
})

test('a page whose code did not arrive says so, and opens at the next try', async () => {
  await navigateTo(outsideRoute('/far'))
  expect([paths(), currentToast.value?.text]).toEqual([['/home'], '网络请求错误'])
  networkIsUp = true
  await navigateTo(outsideRoute('/far'))
  expect(paths()).toEqual(['/home', '/far'])
})
