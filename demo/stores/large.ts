// A store of any size and a city of any number of stores, for measuring speed.
import { at } from '../map/places'
import { picture } from '../pictures/address'
import { item, store } from './sample/build'
import { stores } from './stores'

const DISHES = [
  ['牛肉面', 'steaming-bowl'],
  ['咖喱饭', 'curry-rice'],
  ['水饺', 'dumpling'],
  ['鸡腿', 'poultry-leg'],
  ['便当', 'bento-box'],
] as const

function dish(index: number) {
  const [name, subject] = DISHES[index % DISHES.length]!
  const price = (8 + (index % 23)) * 100
  const extras = index % 10 === 9 ? { attributes: { 辣度: ['不辣', '微辣'] } } : {}
  return item(
    `${index + 1}号${name}`,
    subject,
    price,
    100 + ((index * 37) % 900),
    '现点现做，分量十足',
    extras,
  )
}

/** Adds a store with that many products, all in one section: the hardest case for the menu. */
export function largeStore(productCount: number) {
  const large = store({
    id: Math.max(...stores().map(({ id }) => id)) + 1,
    title: `青澜大食堂（${productCount}道菜）`,
    logo: picture('fork-and-knife-with-plate'),
    notice: '菜多，慢慢挑。',
    categoryId: 11,
    address: '湖滨区中山路100号',
    position: at(-250, 300),
    orders: 1000,
    minimum: 20_00,
    delivery: { by: 'platform', fee: 3_00, minutes: 30, radius: 5000 },
    tiers: [{ minimum: 30_00, amount: 5_00 }],
    menu: { 全部菜品: Array.from({ length: productCount }, (_, index) => dish(index)) },
  })
  stores().push(large)
  return large
}

/** Adds branches of the city's stores until it has that many. They are open, and the list has them in their order. */
export function openBranches(total: number) {
  const real = [...stores()]
  for (let id = real.length + 1; id <= total; id++) {
    const model = real[id % real.length]!
    stores().push({ ...model, id, title: `${id}号店 · ${model.title}`, open: true })
  }
}
