// Quick meals: a dumpling house without any offers, and a burger bar with a first-order discount.
import { at } from '../../map/places'
import { picture } from '../../pictures/address'
import { item, store } from './build'

/**
 * Makes one dish sold in two portions. `price` is in cents and serves both as the base price and
 * as that of the 12-piece portion; 18 pieces cost half as much again, so 14_00 gives 21_00. Keep
 * `price` even, or the larger portion ends on half a cent.
 */
const dumplings = (title: string, price: number, sales: number, intro: string) =>
  item(title, 'dumpling', price, sales, intro, {
    specs: [
      ['12只', price],
      ['18只', price * 1.5],
    ],
    attributes: { 做法: ['水煮', '香煎'] },
  })

/**
 * A function rather than a constant, so that each call builds a fresh store: stock and customers
 * change while the demo runs, and a reset needs untouched ones. Reviews go by position, so the one
 * with a reply but no pictures needs its empty list to keep the reply in fourth place.
 */
export const dumplingHouse = () =>
  store({
    id: 5,
    title: '陈阿婆手工饺子',
    logo: picture('dumpling', 40),
    notice: '小本生意不搞活动，馅料实在。醋和辣油免费送。',
    categoryId: 12,
    address: '湖滨区文澜路30号',
    position: at(-210, -290),
    orders: 4105,
    minimum: 0,
    delivery: { by: 'store', fee: 2_00, minutes: 25, radius: 3000 },
    cashOnDelivery: true,
    menu: {
      手工饺子: [
        dumplings('白菜猪肉饺', 14_00, 2260, '阿婆包了三十年的老味道'),
        dumplings('韭菜鸡蛋饺', 12_00, 1418, '头刀韭菜，素馅'),
        dumplings('虾仁三鲜饺', 20_00, 1093, '每只都有整颗虾仁'),
      ],
      粥和小菜: [
        item('小米粥', 'bowl-with-spoon', 4_00, 987, '小火熬出米油'),
        item('糖蒜', 'garlic', 2_00, 534, '自家腌的', { packing: 0 }),
        item('茶叶蛋', 'egg', 2_00, 760, '入味不噎', { packing: 0 }),
      ],
    },
    reviews: [
      [5, '皮薄馅大，一看就是手擀的皮。', ['dumpling']],
      [5, '饺子一格一只，不会粘在一起。', [], '好吃就常来，孩子。'],
      [5, ''],
      [4, '煎饺送到有点回软，还是水煮的好。'],
    ],
  })

/**
 * Where `specs` are listed, the first repeats the base price, as with the pizza at 39_00, so
 * change both together. The tiers stand in rising order of `minimum`.
 */
export const burgerBar = () =>
  store({
    id: 7,
    title: '胡子船长汉堡披萨',
    logo: picture('hamburger', 32),
    notice: '牛肉饼现煎，披萨现烤，出餐约需十五分钟。',
    categoryId: 14,
    address: '湖滨区环湖东路16号',
    position: at(940, 610),
    orders: 2376,
    minimum: 20_00,
    delivery: { by: 'platform', fee: 5_00, minutes: 38, radius: 6000 },
    pickUp: true,
    quickRefund: true,
    tiers: [
      { minimum: 40_00, amount: 6_00 },
      { minimum: 75_00, amount: 15_00 },
    ],
    firstOrder: { amount: 8_00, withTiers: false },
    // prettier-ignore
    menu: {
      汉堡披萨: [
        item('双层芝士牛肉堡', 'hamburger', 26_00, 1540, '两片厚切牛肉饼，双份芝士', { hot: true, recommended: true }),
        item('意式香肠披萨', 'pizza', 39_00, 876, '手拍薄底', { specs: [['9寸', 39_00], ['12寸', 59_00]], packing: 2_00, hot: true, recommended: true }),
        item('经典热狗', 'hot-dog', 12_00, 498, '黄芥末配酸黄瓜', { was: 16_00, recommended: true }),
        item('番茄肉酱意面', 'spaghetti', 24_00, 431, '肉酱慢熬两小时'),
      ],
      小食: [
        item('粗切薯条', 'french-fries', 9_00, 1322, '带皮现炸', { addOn: 5_00 }),
        item('田园沙拉', 'green-salad', 14_00, 265, '油醋汁另装'),
      ],
    },
    reviews: [
      [5, '肉饼有汁水，面包也烤过。', ['hamburger', 'french-fries']],
      [3, '披萨到手已经不拉丝了。', [], '抱歉！我们已经换了加厚保温袋。'],
      [5, '分量很足，两个人吃撑了。'],
      [4, ''],
    ],
  })
