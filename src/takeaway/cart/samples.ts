// For tests: products and carts in few words.
import type { WaimaiProduct } from '../store/records'
import { add } from './changes'
import type { ECart, Variant } from './records'

export const product = (id: number, price: number, more: Partial<WaimaiProduct> = {}): Variant => ({
  product_id: String(id),
  sku_id: `${id}-0`,
  attr_obj: {},
  shop_id: '1',
  cate_id: '3',
  cate_str: '3',
  title: `菜${id}`,
  photo: 'dish.png',
  price: price.toFixed(2),
  oldprice: price.toFixed(2),
  package_price: '0',
  sale_type: '0',
  sale_sku: 999,
  is_spec: '0',
  is_must: '0',
  is_discount: '0',
  specs: [],
  specification: [],
  ...more,
})

export const discounted = (id: number, price: number, oldprice: number, more: Partial<WaimaiProduct> = {}) =>
  product(id, price, { is_discount: '1', oldprice: oldprice.toFixed(2), ...more })

export const spice = [{ key: '辣度', val: ['微辣', '特辣'] }]

/** The small bowl is sold out, three large ones are left. */
export const noodles = product(15, 10, {
  title: '面',
  cate_str: 'hot,4',
  sale_type: '1',
  is_spec: '1',
  specs: [
    { spec_id: '6', spec_name: '小碗', price: '10.00', sale_sku: 0 },
    {
      spec_id: '7',
      spec_name: '大碗',
      price: '14.00',
      oldprice: '14.00',
      package_price: '1.50',
      sale_sku: 3,
    },
  ],
  specification: spice,
})

export type Filling = [goods: Variant, units: number][]

export const cartOf = (filling: Filling, quota = 0) =>
  filling.reduce<ECart>((cart, [goods, units]) => add(cart, goods, units).cart, {
    shop_id: '1',
    shop_title: '小厨',
    shop_cart: {},
    quota,
    is_remind: false,
  })
