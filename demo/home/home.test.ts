/*
 * Checks the micro pages and the lists behind them through the same calls that the app makes:
 * which home page a position leads to, whether links have a target, how lists page, filter and
 * refuse, and that the ticker does not repeat itself. The expected titles rest on the sample data,
 * so changing that data can break tests here.
 */
import { beforeEach, expect, test } from 'vitest'
import { at } from '../map/places'
import { orders } from '../orders/orders'
import { ask } from '../protocol/ask'
import { resetCity } from '../protocol/state'
import { LIST_PAGES } from './listPages'
import { HOMES, micropages } from './pages'
import { SHOPPING } from './shopping'

beforeEach(resetCity)

const pageOf = async (micropage_id: string | number) =>
  (await ask('client/index/micropage', { micropage_id })).data

test.each([
  ['the centre', at(0, 0), HOMES.city],
  ['no position', null, HOMES.city],
  ['the university', at(1450, 1250), HOMES.campus],
])('the home page for %s', async (_, position, id) => {
  expect((await ask('client/index/index', {}, { position })).data.micropage_id).toBe(id)
})

test('every page can be served, and so can every channel and store that it links to', async () => {
  // All pages become one string, so that links are found by pattern however deep they are nested.
  const everything = JSON.stringify(await Promise.all([...micropages().keys()].map(pageOf)))
  const linked = (pattern: RegExp) => new Set([...everything.matchAll(pattern)].map(match => match[1]!))
  // Linked channels must be among the served pages; pages that nothing links to are allowed.
  expect([...micropages().keys()]).toEqual(expect.arrayContaining([...linked(/allchannel\?id=(\d+)/g)]))
  for (const shop_id of linked(/shop_id=(\d+)/g))
    expect(await ask('client/waimai/shop/detail', { shop_id })).toMatchObject({ error: '0' })
  expect(await ask('client/index/micropage', { micropage_id: 999 })).toMatchObject({ error: '211' })
})

test.each([
  ['life', 'life/life/items', { from: 'life' }],
  ['product', 'mall/product/index', {}],
  ['mall', 'mall/shop/items', {}],
  ['waimai', 'client/waimai/shop/shoplist', {}],
] as const)(
  'the %s page comes with page 1 of its list, which goes on and ends',
  async (kind, endpoint, fields) => {
    const data = await pageOf({ ...LIST_PAGES, ...SHOPPING }[kind])
    const items = async (page: number) => (await ask(endpoint, { ...fields, page })).data.items
    const posts = data.config.find((entry: { module: string }) => entry.module === 'lifelist')
    // The life page has no key of its own for its list: the posts sit inside the lifelist module,
    // hence the fallback.
    expect((data[kind] ?? posts).items).toEqual(await items(1))
    expect(await items(2)).not.toEqual([])
    // Page 2 has entries and page 4 has none, so each list ends after its second or third page.
    expect(await items(4)).toEqual([])
  },
)

// The arrays must match in length and order, so a surplus entry fails as surely as a wrong sort.
test.each([
  ['life/life/items', { from: 'second', cate_id: [13, 15], status: 3 }, ['微单相机套机', '民谣吉他带琴包']],
  ['mall/product/index', { cate_id: 3, need_yuyue: 2, order: 'sales' }, ['洗剪吹单次', '亲子游泳体验课']],
  ['mall/shop/items', { mall_cate_id: 3, groupby: 'views' }, ['湖畔游泳馆', '青丝造型']],
] as const)('%s filters and sorts', async (endpoint, fields, titles) => {
  expect((await ask(endpoint, fields)).data.items).toMatchObject(titles.map(title => ({ title })))
})

// One unknown id spoils a list that also holds a known one. "constructor" is a name that plain
// objects inherit, so a bare property lookup would wrongly find it.
test.each([
  ['life/life/items', { cate_id: [13, 99] }, '99'],
  ['life/life/items', { status: 5 }, '5'],
  ['news/news/getNews', { cate_id: 4 }, '4'],
  ['mall/product/index', { order: 'cheap' }, 'cheap'],
  ['mall/shop/items', { mall_cate_id: '鲜花' }, '鲜花'],
  ['client/waimai/shop/shoplist', { order: 'default' }, 'default'],
  ['client/waimai/shop/shoplist', { pei_filter: 'constructor' }, 'constructor'],
] as const)('%s refuses %j and names what it does not know', async (endpoint, fields, unknown) => {
  const { error, message } = await ask(endpoint, fields)
  expect([error, message]).toEqual(['211', expect.stringContaining(`“${unknown}”`)])
})

test('the ticker tells of an order once', async () => {
  const lines = async () => (await ask('client/index/getBarrage')).data.items
  // Orders that the city starts with are not news.
  expect(await lines()).toEqual([])
  // A copy under a new id is enough to count as a new order.
  orders().push({ ...orders()[0]!, order_id: 2001 })
  expect(await lines()).toMatchObject([{ from: 'waimai', title: '林**' }])
  // The previous request has used the line up, so the order of these requests matters.
  expect(await lines()).toEqual([])
})
