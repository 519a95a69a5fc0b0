// The engine's side of its contract with the list modules, which are played by one that only takes notes.
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { createApp, defineComponent, h, type App } from 'vue'
import { navigateBack } from '@/kit/navigation/stack'
import { currentToast } from '@/kit/notices/toast'
import { createPage, pageKey } from '@/kit/page/page'
import { write } from '@/kit/storage'
import type { Micropage, MicropageModule } from './micropage'
import Bands from './Bands.vue'
import { lmtinfo } from './calls'
import { useMicropage, type Engine } from './engine'
import type { Host, ListModule } from './records'
import { moduleTable } from './table'

vi.mock('@/kit/navigation/stack')
vi.mock('@/kit/screen', () => ({ topInset: () => 25 }))

type Drawn = { given: Record<string, unknown>; emit: (event: string, value?: unknown) => void }
let drawn: Record<string, Drawn>
const NoteTaker = defineComponent(
  (_, { attrs, emit }) => {
    drawn[(attrs.module as MicropageModule).module] = { given: attrs, emit }
    return () => h('p', `[${(attrs.module as MicropageModule).module}]`)
  },
  { inheritAttrs: false },
)
for (const row of Object.values(moduleTable)) row.component = NoteTaker

let app: App
let requests: { endpoint: string; record: object; answer: (body: object) => void }[]
const settle = (ms = 0) => vi.advanceTimersByTimeAsync(ms)

async function answer(body: object, request = requests.at(-1)!) {
  request.answer({ error: 0, ...body })
  await settle()
}
const givePage = (...items: unknown[]) => answer({ data: { items } })
const lastAsked = () => [requests.at(-1)!.endpoint, requests.at(-1)!.record]

async function open(host: Host, data?: Micropage) {
  const page = createPage({ route: '', path: '', query: {}, settings: { page: {} } })
  const root = document.createElement('div')
  let engine!: Engine
  app = createApp({
    setup() {
      engine = useMicropage({ host, id: '7', ask: lmtinfo })
      return () => h(Bands, { engine, barHeight: host === 'channel' ? 44 : 0 })
    },
  }).provide(pageKey, page)
  app.mount(root)
  page.emit('show')
  void engine.load()
  if (data) await answer({ data: { micropage_id: '1', ...data } })
  return { page, engine, root, reachBottom: () => page.emit('reachBottom') }
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  localStorage.clear()
  drawn = {}
  requests = []
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    const form = new URLSearchParams(body)
    const endpoint = form.get('API')!
    const record = JSON.parse(form.get('data')!)
    const sent = await new Promise(answer => requests.push({ endpoint, record, answer }))
    return { text: async () => JSON.stringify(sent) }
  })
})
afterEach(() => app.unmount())

const first = { items: [{ shop_id: 1 }], cate_items: ['a category'] }
const withList = (...config: ListModule[]) => ({ config, product: first, mall: first, waimai: first })
const feed = { module: 'lifelist', lifefrom: 'life', comment: 'show', items: ['post'] }
const products = { module: 'product', product_type: 'all' }
const mall = { module: 'shop', from: 'all' }
const waimai = { module: 'shop', from: 'waimai' }

test.each([
  ['start', '[banner][waimai_shop][qiang][lifelist]'],
  ['channel', '[banner][qiang][lifelist]'],
  ['life', '[banner][tongji][lifelist]'],
] as const)('the %s page draws its blocks in order, and the lists under them', async (host, expected) => {
  const kinds = ['banner', 'waimai_shop', 'tongji', 'qiang', 'constructor', 'gonggao', 'lifetuijian']
  const config = [feed, null!, { module: 'cut', items: [] }, ...kinds.map(module => ({ module, items: [1] }))]
  expect((await open(host, { config })).root.textContent).toBe(expected)
})

describe('requests', () => {
  const posts = { comment_type: 'show', from: 'life' }
  const stores = { cate_id: '', pei_filter: '', youhui_filter: '', feature_filter: '', order: '' }
  const SHOPLIST = 'client/waimai/shop/shoplist'

  // prettier-ignore
  test.each([
    ['start', feed, 'life/life/items', posts],
    ['channel', feed, 'life/life/items', { ...posts, cate_id: [] }],
    ['start', products, 'mall/product/index', { product_type: 'all', order: '', type: '', need_yuyue: '', cate_id: '' }],
    ['channel', products, 'mall/product/index', { product_type: 'all' }],
    ['start', mall, 'mall/shop/items', { mall_cate_id: '', groupby: '' }],
    ['start', waimai, SHOPLIST, { ...stores, micropage_id: '1' }],
    ['channel', waimai, SHOPLIST, { ...stores, micropage_id: '7' }],
  ] as const)('the bottom of the %s page asks page 2 of %j', async (host, module, endpoint, fields) => {
    ;(await open(host, withList(module))).reachBottom()
    expect(lastAsked()).toEqual([endpoint, { page: 2, ...fields }])
  })

  const goods = { order: 'price', cate_id: 3, type: 1, need_yuyue: '' }
  // prettier-ignore
  test.each([
    [feed, 'statu', 1, { ...posts, status: 1 }],
    [feed, 'cateselect', [4, 5], { ...posts, cate_id: [4, 5] }],
    [products, 'handlePCateData', goods, { product_type: 'all', ...goods }],
    [mall, 'handlePCateData', { cate_id: 2, groupby: 'juli' }, { mall_cate_id: 2, groupby: 'juli' }],
    [waimai, 'handleWmData', { cate_id: 2, order: 'sales', pei: 'is_ziti', youhui: 'coupon', feature: 'is_new' },
      { cate_id: 2, order: 'sales', pei_filter: 'is_ziti', youhui_filter: 'coupon', feature_filter: 'is_new', micropage_id: '1' }],
  ])('a choice in %j (%s) empties the list and asks page 1', async (module, event, choice, fields) => {
    await open('start', withList(module))
    drawn[module.module]!.emit(event, choice)
    await settle()
    expect(drawn[module.module]!.given.items).toEqual([])
    expect(requests.at(-1)!.record).toEqual({ page: 1, ...fields })
  })
})

test('a list pages one page at a time until an empty one, and a choice opens it again', async () => {
  const { reachBottom } = await open('start', withList(feed))
  const { given, emit } = drawn.lifelist!
  reachBottom()
  reachBottom()
  await answer({ error: 1, message: 'busy' })
  expect([requests.length, currentToast.value]).toEqual([2, undefined])
  const retry = given.retry as () => void
  retry()
  expect(requests.at(-1)!.record).toMatchObject({ page: 2 })
  await givePage('second')
  expect(given).toMatchObject({ items: ['post', 'second'], scrollflag: true, scrolltxt: '到底啦~' })
  expect(given.retry).toBeUndefined()

  reachBottom()
  await givePage()
  reachBottom()
  expect(requests).toHaveLength(4)
  expect(given).toMatchObject({ scrollflag: false, scrolltxt: '加载完毕啦~' })

  emit('cateselect', 3)
  const outdated = requests.at(-1)!
  emit('statu', 1)
  expect(requests.at(-1)!.record).toMatchObject({ page: 1, cate_id: 3, status: 1 })
  await givePage('hot')
  await answer({ data: { items: ['old'] } }, outdated)
  expect(given).toMatchObject({ items: ['hot'], scrollflag: true })
})

test.each([
  [feed, { life_id: 1 }, { life_id: '1' }, { life_id: 2 }],
  [products, { product_id: 1 }, { product_id: '1' }, { product_id: 1, huodong_type: '1' }],
  [mall, { shop_id: 1 }, { shop_id: '1' }, { shop_id: 2 }],
])('a row of %j that has slipped to the next page is listed once', async (module, listed, again, another) => {
  const items = [listed]
  const { reachBottom } = await open('start', {
    config: [{ ...module, items }],
    product: { items },
    mall: { items },
  })
  reachBottom()
  await givePage(again, another)
  expect(drawn[module.module]!.given.items).toEqual([listed, another])
})

test('only the last list pages; one without its stores does not count', async () => {
  const { reachBottom } = await open('start', { config: [feed, products, mall], product: first })
  reachBottom()
  expect(requests.map(({ endpoint }) => endpoint)).toEqual(['client/index/index', 'mall/product/index'])
  expect(drawn.product!.given.cates).toEqual(['a category'])
  expect(drawn.shop!.given.items).toEqual([])
})

test('a list that the life home does not draw leaves the paging to the feed', async () => {
  const { reachBottom } = await open('life', withList(feed, products))
  reachBottom()
  expect(lastAsked()).toEqual(['life/life/items', { page: 2, comment_type: 'show', from: 'life' }])
})

test('the news pages itself, and its category is not the feed’s tab', async () => {
  const { reachBottom } = await open('start', withList(feed, { module: 'news', news_items: ['article'] }))
  reachBottom()
  drawn.news!.emit('act', 5)
  drawn.lifelist!.emit('chooseid', 9)
  expect(requests).toHaveLength(1)
  drawn.lifelist!.emit('statu', 1)
  await settle()
  expect(drawn.news!.given).toMatchObject({ items: ['article'], act: 5, zxshua: 1 })
  expect(drawn.lifelist!.given.selectid).toBe(9)
})

const listed = [{ shop_id: 1 }, { shop_id: 2 }]
const counted = (...counts: number[]) => listed.map((store, at) => ({ ...store, num: counts[at] }))

test.each([
  ['start', counted(2, 0), counted(0, 1)],
  ['channel', listed, listed],
] as const)('cart lines on the %s page, as they were when it was last shown', async (host, first, then) => {
  write('WmECart', { 1: { a: { num: 4 }, b: { num: 1 } } })
  const { page, reachBottom } = await open(host, withList(waimai))
  write('WmECart', { 1: {}, 2: { a: { num: 1 } } })
  reachBottom()
  await givePage({ shop_id: 2 })
  expect(drawn.shop!.given.items).toEqual(first)
  page.emit('show')
  expect(drawn.shop!.given.items).toEqual(then)
})

test.each([
  ['start', 25],
  ['channel', 69],
] as const)('on the %s page the bar sticks 10 px past the top band', async (host, magtop) => {
  vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(300)
  const { page } = await open(host, withList(products))
  for (const top of [309, 310, 309]) {
    page.emit('scroll', top)
    await settle()
    expect(drawn.product!.given).toMatchObject({ topflag: top === 310, magtop })
  }
  page.scrollTo = vi.fn()
  drawn.product!.emit('totopFn')
  expect(page.scrollTo).toHaveBeenCalledWith(337, 300)
})

describe('a reload', () => {
  const saleEnding = (seconds: number) => ({
    module: 'qiang',
    items: [{ product_id: 1, huodong_ltime: Date.now() / 1000 + seconds }],
  })

  test.each([
    ['start', 2],
    ['channel', 1],
  ] as const)('an ended sale makes the %s page load %i times in all', async (host, loads) => {
    const data = { config: [saleEnding(5)] }
    await open(host, data)
    drawn.qiang!.emit('qiangOver')
    expect(requests).toHaveLength(1)
    await settle(5001)
    drawn.qiang!.emit('qiangOver')
    await answer({ data })
    drawn.qiang!.emit('qiangOver')
    expect(requests).toHaveLength(loads)
  })

  test('opens a list that had ended, and keeps to its filter', async () => {
    const data = withList(mall)
    const { engine, reachBottom } = await open('start', data)
    reachBottom()
    await givePage()
    void engine.load()
    await answer({ data })
    expect(drawn.shop!.given).toMatchObject({ items: first.items, scrollflag: true })

    drawn.shop!.emit('handlePCateData', { cate_id: 2, groupby: '' })
    void engine.load()
    await answer({ data })
    expect(lastAsked()).toEqual(['mall/shop/items', { page: 1, mall_cate_id: 2, groupby: '' }])
    expect(drawn.shop!.given.items).toEqual([])
  })

  test('forgets what was chosen in a list that has left the page since', async () => {
    const data = withList(mall)
    const { engine } = await open('start', data)
    drawn.shop!.emit('handlePCateData', { cate_id: 2, groupby: '' })
    for (const answered of [withList(waimai), data]) {
      void engine.load()
      await answer({ data: answered })
      expect(drawn.shop!.given.items).toMatchObject(first.items)
    }
  })
})

type Opened = Awaited<ReturnType<typeof open>>

test.each([
  ['waits', 1, () => {}],
  ['opens another page', 0, ({ page }: Opened) => (page.isTop = false)],
  ['tries again', 0, ({ root }: Opened) => root.querySelector('button')!.click()],
])('a page is refused and the user %s: %i steps back', async (_, steps, act) => {
  const opened = await open('channel')
  await answer({ error: 211, message: '页面不存在' })
  expect(currentToast.value?.text).toBe('页面不存在')
  await settle(1499)
  act(opened)
  await settle(1)
  expect(navigateBack).toHaveBeenCalledTimes(steps)
})
