// A market: sections with sub-sections, and one section without any.
import { at } from '../../map/places'
import { picture } from '../../pictures/address'
import { item, store } from './build'

// prettier-ignore
const menu = {
  新鲜水果: {
    当季热卖: [
      item('奶油草莓 300g', 'strawberry', 15_90, 862, '白鹭山大棚清晨采摘', { was: 21_90, recommended: true }),
      item('麒麟西瓜', 'watermelon', 12_80, 1204, '皮薄瓤甜，可代切', { specs: [['半个', 12_80], ['整个', 23_80]], attributes: { 处理: ['不切', '切块'] } }),
      item('水蜜桃 4个', 'peach', 16_00, 437, '软桃多汁，轻拿轻放', { was: 20_00 }),
      item('巨峰葡萄 500g', 'grapes', 11_80, 596, '粒大味浓'),
      item('车厘子 250g', 'cherries', 29_90, 315, '果径28毫米以上', { stock: 6, recommended: true }),
    ],
    苹果梨: [
      item('红富士苹果 4个', 'red-apple', 12_90, 978, '脆甜，单果约200克'),
      item('秋月梨 2个', 'pear', 9_90, 341, '细嫩无渣'),
    ],
    柑橘柠檬: [
      item('砂糖橘 500g', 'tangerine', 6_90, 1530, '好剥无籽'),
      item('黄柠檬 2个', 'lemon', 4_50, 402, '泡水、做菜都合适'),
    ],
    热带水果: [
      item('香蕉 约600g', 'banana', 5_80, 1322, '自然熟，到手即食'),
      item('金钻凤梨 1个', 'pineapple', 18_80, 268, '不用泡盐水'),
    ],
    奇异果莓果: [
      item('绿心猕猴桃 6个', 'kiwi-fruit', 13_90, 377, '放软再吃更甜'),
      item('蓝莓 125g', 'blueberries', 12_90, 654, '明早补货', { stock: 0 }),
    ],
  },
  蔬菜蛋品: {
    时令蔬菜: [
      item('上海青 300g', 'leafy-green', 3_50, 1105, '当日到货，不卖隔夜菜'),
      item('沙瓤番茄 500g', 'tomato', 5_90, 1268, '生吃炒蛋都好', { recommended: true }),
      item('黄心土豆 500g', 'potato', 2_90, 890, '粉糯，适合炖煮'),
      item('甜玉米 2根', 'ear-of-corn', 5_60, 612, '水煮八分钟即可', { was: 8_00 }),
    ],
    蛋品: [item('土鸡蛋 10枚', 'egg', 13_80, 1476, '防震蛋托，破损包赔')],
  },
  乳品烘焙: {
    牛奶: [item('鲜牛奶 950ml', 'glass-of-milk', 14_90, 1033, '巴氏杀菌，冷藏配送', { recommended: true })],
    面包: [
      item('原味吐司 400g', 'bread', 9_90, 721, '当天现烤'),
      item('黄油牛角包 2个', 'croissant', 8_80, 356, '复烤三分钟更酥'),
    ],
  },
  休闲零食: [
    item('黑巧克力 80g', 'chocolate-bar', 9_50, 284, '可可含量70%'),
    item('曲奇饼干 120g', 'cookie', 7_90, 468, '巧克力豆看得见'),
    item('焦糖爆米花', 'popcorn', 6_50, 233, '追剧桶装'),
  ],
  日用百货: {
    纸品: [item('四层卷纸 10卷', 'roll-of-paper', 19_90, 547, '原生木浆，无香')],
    洗护: [
      item('软毛牙刷 2支', 'toothbrush', 8_90, 190, '小刷头'),
      item('柠檬香皂', 'soap', 4_90, 162, '100克装'),
    ],
  },
}

/**
 * `market` must be set by hand; the builder does not infer it from the nested menu. Goods in a
 * sub-section carry both ids: the strawberries have 201 and 202, and `productView` sends the last
 * as `cate_id`. The snacks lie directly in their section, so they carry just 213. The discounts
 * show both wordings: 15.90 of 21.90 is no whole percentage and reads 减6元, while the peaches at 16
 * of 20 read 8折. Packing is free for the whole store, as no item names a fee, and so is delivery.
 */
export const market = () =>
  store({
    id: 2,
    title: '青禾里生活超市',
    logo: picture('shopping-cart', 130),
    notice: '果蔬每日清晨到货，坏果包赔。重物可送上楼。',
    categoryId: 3,
    address: '湖滨区桂花巷19号',
    position: at(520, -430),
    orders: 3842,
    minimum: 25_00,
    delivery: { by: 'store', fee: 0, minutes: 40, radius: 4000 },
    pickUp: true,
    cashOnDelivery: true,
    tiers: [
      { minimum: 49_00, amount: 5_00 },
      { minimum: 99_00, amount: 12_00 },
    ],
    quota: 3,
    market: true,
    menu,
    packing: 0,
    reviews: [
      [5, '草莓个个完整，垫了两层软垫。', ['strawberry'], '谢谢支持，果子都是当天早上摘的。'],
      [5, '做饭做到一半发现没鸡蛋，二十分钟就送来了。'],
      [4, '香蕉有点生，放了两天才好吃。'],
      [5, ''],
    ],
  })
