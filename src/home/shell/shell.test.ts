// What the shell promises to its tab bodies, which are played by one that only takes notes.
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, defineComponent, h, type App } from 'vue'
import { navigateTo } from '@/kit/navigation/stack'
import { createPage, onPullDown, pageKey, type OpenPage } from '@/kit/page/page'
import { late } from '@/ui/late/late'
import { openShare } from '@/ui/share/share'
import { footsee, refreshFooter, store } from '@/state/store'
import ShellPage from './ShellPage.vue'
import { tabs } from './tabs'

vi.mock('@/kit/navigation/stack')

let notes: string[]
for (const [name, tab] of tabs) {
  const NoteTaker = defineComponent(
    (_, { attrs }) => {
      notes.push(`${name} ${attrs.micropage_id ?? 'opens'}`)
      onPullDown(() => notes.push(`${name} reloads`))
      return () => h('p')
    },
    { inheritAttrs: false },
  )
  tab.body = late(async () => ({ default: NoteTaker }))
}

let app: App
let page: OpenPage
let root: HTMLElement
let unread: number
const settle = () => vi.advanceTimersByTimeAsync(20)
const highlighted = () => root.querySelector('[aria-current=true]')?.textContent?.replace(/\s/g, '')

function tap(place: number) {
  root.querySelectorAll<HTMLElement>('nav button')[place]!.click()
  return settle()
}

beforeEach(async () => {
  vi.useFakeTimers()
  notes = []
  unread = 0
  const content = ['home', 'fabu', 'msg'].map(module => ({ module, title: module }))
  const data = () => ({ config: [{ module: 'footer', content }], type: 'job', total_count: unread })
  vi.stubGlobal('fetch', async () => ({ text: async () => JSON.stringify({ error: 0, data: data() }) }))
  page = createPage({ route: '', path: '', query: {}, settings: { page: {} } })
  root = document.createElement('div')
  app = createApp(ShellPage, { id: '' }).provide(pageKey, page)
  app.mount(root)
  page.emit('show')
  await settle()
})
afterEach(() => app.unmount())

test('a tab is made anew when it is chosen, but not when it is tapped again; a pull reloads it', async () => {
  for (const place of [2, 2]) await tap(place)
  page.emit('pullDown')
  await tap(0)
  expect(notes).toEqual(['home 126', 'msg opens', 'msg reloads', 'home 126'])
})

test('a tap closes the share sheet and lets the home tab restore itself; a show has all tabs load afresh', async () => {
  await tap(0)
  expect(store.ishomeflag).toBe(false)
  openShare({})
  await tap(0)
  expect(store.shareflag).toBe(false)
  page.emit('show')
  expect(store).toMatchObject({ ishomeflag: true, ispostflag: true, ismineflag: true })
})

test('the footer reloads on request and keeps its highlight', async () => {
  await tap(2)
  expect(highlighted()).toBe('msg')
  unread = 120
  refreshFooter(true)
  await settle()
  expect([highlighted(), store.isFooterRefresh]).toEqual(['msg120', false])
})

test('publishing starts from the page’s family and leaves the tab alone', async () => {
  await tap(1)
  expect(navigateTo).toHaveBeenCalledWith('/lifes/pages/posttie/xuantype', { from: 'job' })
  expect(highlighted()).toBe('home')
})

test('the footer makes way for a panel', async () => {
  for (const isShown of [false, true]) {
    footsee(isShown)
    await settle()
    expect(Boolean(root.querySelector('nav'))).toBe(isShown)
  }
})
