import { expect, test } from 'vitest'
import { layoutOf, lookOf, type Layout } from './looks'

const product = {
  title: '花',
  price: '10',
  huodong_price: '6',
  max_price: '12',
  commission: '1',
  is_new: '1',
}
const look = (module: string, huodong_type: string | number, layout: Layout = 'small', fields = {}) =>
  lookOf({ ...product, huodong_type }, { module, button: 'show', ...fields }, layout)

test.each([
  ['qiang', '1', '抢购', '6', '12', true],
  ['qiang', 0, undefined, '6', '12', true],
  ['pintuan', 3, '拼团', '6', '12', true],
  ['cut', '3', undefined, '?', '12', true],
  ['tuijian', '0', undefined, '10', undefined, true],
  ['tuijian', '2', '砍价', '?', '12', true],
  ['tuijian', '7', undefined, '10', undefined, false],
  ['product', '0', undefined, '12', undefined, true],
  ['product', 1, '抢购', '6', '12', true],
  ['product', '7', undefined, '6', '12', false],
])('in %s, a product of kind %j', (module, kind, pill, price, former, opens) =>
  expect(look(module, kind)).toMatchObject({ pill, price, former, opens }),
)

test.each([
  ['qiang', ['马上抢', '奖马上抢', '立即购买']],
  ['pintuan', ['奖', '', '奖去开团']],
  ['cut', ['奖马上砍', '奖马上砍', '马上砍']],
])('reward and button of %s, by layout', (module, shown) => {
  const looks = (['small', 'middle', 'big'] as const).map(layout => look(module, '1', layout))
  expect(looks.map(({ reward, button = '' }) => (reward ? '奖' : '') + button)).toEqual(shown)
})

test('badge and button show only when the module asks for them', () => {
  const badge = (style: string, color: string) => look('cut', '2', 'big', { new: { style, color } }).badge
  expect(badge('show', 'color2')).toBeTruthy()
  expect([badge('hide', 'color2'), badge('show', 'color4')]).toEqual([undefined, undefined])
  expect(look('cut', '2', 'big', { button: '' })).toMatchObject({ badge: undefined, button: undefined })
})

test.each([
  ['product', 'two', 'middle'],
  ['product', 'big', undefined],
  ['qiang', 'one', undefined],
])('%s in the layout %s', (module, name, layout) => expect(layoutOf({ module, default: name })).toBe(layout))
