// Reads the cart that the app sends ("12:0:2&,15:7:1&-辣度_微辣") against a store's menu and stock.
import { refuse } from '../protocol/call'
import type { Product, Spec, Store } from './records'

export interface Line {
  product: Product
  /** Holds the unit price, old price and packing. */
  spec: Spec
  attributes: { key: string; val: string }[]
  count: number
  /** What the line's goods cost once the discount quota is applied, without packing. */
  amount: number
}

const MOST_A_LINE = 99

export const titleOf = ({ product, spec }: Pick<Line, 'product' | 'spec'>) =>
  spec.name ? `${product.title}(${spec.name})` : product.title

/** What of the cart can be sold now, and a message for every line that was cut or dropped. */
export function checkCart(store: Store, cart: string) {
  const lines: Line[] = []
  const problems = new Set<string>()
  for (const entry of cart.split(',').filter(Boolean)) {
    const line = readLine(store, entry)
    if (!line) {
      problems.add('部分商品已下架')
      continue
    }
    // The lines of one spec share its stock, whatever their attributes.
    const left = (line.spec.stock ?? Infinity) - unitsOf(lines, line.spec)
    if (line.count > left)
      problems.add(titleOf(line) + (line.spec.stock ? `仅剩${line.spec.stock}份` : '已售罄'))
    if (left > 0) lines.push({ ...line, count: Math.min(line.count, left) })
  }
  setAmounts(lines, store.quota)
  return { lines, problems: [...problems] }
}

/** The cart's priced lines. A cart that cannot be sold as it stands is refused. */
export function cartLines(store: Store, cart: string) {
  const { lines, problems } = checkCart(store, cart)
  if (problems.length) refuse(problems.join(','))
  return lines.length ? lines : refuse('请先选择商品')
}

export function requireMust(store: Store, lines: Line[]) {
  const lacksMust = store.products.some(({ must }) => must) && !lines.some(({ product }) => product.must)
  if (lacksMust) refuse('请先选择必点商品')
}

type Units = Pick<Line, 'product' | 'spec' | 'count'>

/** Takes all the units off the shelf or, refusing, none. */
export function takeStock(lines: Units[]) {
  const short = lines.find(({ spec }) => unitsOf(lines, spec) > (spec.stock ?? Infinity))
  if (short) refuse(`${titleOf(short)}库存不足`)
  for (const line of lines) sell(line, line.count)
}

export function returnStock(lines: Units[]) {
  for (const line of lines) sell(line, -line.count)
}

function sell({ product, spec }: Units, count: number) {
  product.sales += count
  if (spec.stock !== undefined) spec.stock -= count
}

const unitsOf = (lines: Units[], spec: Spec) =>
  lines.reduce((sum, line) => sum + (line.spec === spec ? line.count : 0), 0)

function readLine(store: Store, entry: string): Line | undefined {
  const [, productId, specId, units, chosen = ''] =
    /^(\d+):(\d+):([1-9]\d*)&(.*)$/.exec(entry) ?? refuse('商品参数错误')
  const count = Number(units)
  if (count > MOST_A_LINE) refuse('商品参数错误')

  const product = store.products.find(({ id }) => id === Number(productId))
  const spec = product?.specs.find(({ id }) => id === Number(specId))
  if (!product || !spec) return undefined

  const attributes = [...chosen.matchAll(/-([^-_]*)_([^-]*)/g)].map(([, key = '', val = '']) => ({
    key,
    val,
  }))
  const offered = attributes.every(({ key, val }) =>
    product.attributes.some(group => group.key === key && group.val.includes(val)),
  )
  return offered ? { product, spec, attributes, count, amount: 0 } : undefined
}

/** The quota goes to the units that save the most. */
function setAmounts(lines: Line[], quota: number) {
  const saving = ({ spec }: Line) => spec.oldPrice - spec.price
  let left = quota || Infinity
  for (const line of [...lines].sort((a, b) => saving(b) - saving(a))) {
    const discounted = Math.min(line.count, left)
    left -= discounted
    line.amount = line.spec.oldPrice * line.count - saving(line) * discounted
  }
}
