// Two places for the evening: a grill that is closed, and a hot pot whose broth must be ordered.
import { at } from '../../map/places'
import { picture } from '../../pictures/address'
import { item, store } from './build'

/**
 * `open: false` overrides the builder's default and is what closes the store; the two spans in
 * `hours` are only shown. The menu stays complete, so the page can still be looked at. The dishes
 * name no packing fee and take the builder's usual 1 yuan, while the beer sets 0 to be free of it.
 * The last review has no words, so it drops out when the app asks for written reviews only, yet it
 * still counts towards the average.
 */
export const grill = () =>
  store({
    id: 3,
    title: '老街口炭火烧烤',
    logo: picture('oden', 5),
    notice: '店内排烟改造，暂停接单几天，回来请大家吃串。',
    categoryId: 13,
    address: '城南区老街口31号',
    position: at(-430, -790),
    open: false,
    hours: [
      { stime: '11:00', ltime: '14:00' },
      { stime: '17:00', ltime: '23:30' },
    ],
    orders: 2917,
    minimum: 30_00,
    delivery: { by: 'store', fee: 4_00, minutes: 45, radius: 4000 },
    tiers: [{ minimum: 60_00, amount: 8_00 }],
    // prettier-ignore
    menu: {
      炭火现烤: [
        item('招牌什锦串 10串', 'oden', 28_00, 1650, '荤素各五串，果木炭烤', { attributes: { 辣度: ['不辣', '微辣', '重辣'] }, hot: true }),
        item('蒜蓉生蚝 6只', 'oyster', 36_00, 934, '现开现烤', { hot: true }),
        item('铁板鱿鱼', 'squid', 18_00, 711, '整条鱿鱼，刷秘制酱'),
        item('烤玉米', 'ear-of-corn', 6_00, 580, '刷黄油，微甜'),
      ],
      酒水: [item('鲜酿扎啤 1L', 'beer-mug', 16_00, 822, '未成年人请勿购买', { packing: 0 })],
    },
    reviews: [
      [5, '生蚝又大又肥，锡纸包着送来还冒热气。', ['oyster', 'beer-mug']],
      [4, '串很香，就是周末等得久。', [], '周末已经加了一台烤炉，谢谢您等我们。'],
      [4, ''],
    ],
  })

/**
 * Both broths carry `must`, which makes `have_must` '1' on the store's page and puts 'must' into
 * their `cate_str`. Packing is free throughout the store except for the broths, which set 2 yuan
 * each. The beef repeats its price in the first row of its specs, because specs take their prices
 * from the rows; as the third item it is product 40003, with the specs 400031 and 400032. Tiers
 * must stay lowest first.
 */
export const hotPot = () =>
  store({
    id: 4,
    title: '阿澜一人食小火锅',
    logo: picture('fondue', 350),
    notice: '请先选一份锅底，涮菜煮好后连汤送到，开盖即食。',
    categoryId: 13,
    address: '湖滨区健康路77号',
    position: at(-880, 260),
    orders: 1894,
    minimum: 25_00,
    delivery: { by: 'platform', fee: 4_00, minutes: 35, radius: 5000 },
    quickRefund: true,
    tiers: [
      { minimum: 45_00, amount: 6_00 },
      { minimum: 70_00, amount: 12_00 },
    ],
    coupons: [{ id: 41, title: '暖锅券', minimum: 50_00, amount: 5_00 }],
    // prettier-ignore
    menu: {
      锅底: [
        item('牛油麻辣锅底', 'hot-pepper', 8_00, 1120, '手工炒料，越煮越香', { must: true, packing: 2_00 }),
        item('浓汤番茄锅底', 'tomato', 8_00, 774, '三个番茄熬一锅', { must: true, packing: 2_00 }),
      ],
      荤菜: [
        item('鲜切牛肉', 'cut-of-meat', 22_00, 1302, '当天现切', { specs: [['半份', 22_00], ['整份', 39_00]] }),
        item('精品五花肉', 'bacon', 16_00, 860, '肥瘦相间'),
        item('鲜虾 6只', 'shrimp', 18_00, 645, '已去虾线'),
        item('鱼板', 'fish-cake-with-swirl', 7_00, 390, '弹牙鲜甜'),
      ],
      素菜: [
        item('鲜香菇', 'brown-mushroom', 6_00, 702, '吸满汤汁'),
        item('生菜', 'leafy-green', 4_00, 815, '另盒装，吃前烫一下'),
        item('土豆片', 'potato', 4_00, 933, '厚切不易碎'),
      ],
    },
    packing: 0,
    reviews: [
      [5, '一个人也能吃火锅，番茄汤都喝光了。', ['tomato', 'cut-of-meat']],
      [5, '封得很严实，一滴没洒。'],
      [4, '麻辣锅是真的辣，不能吃辣的慎点。', [], '可以备注“减辣”哦。'],
    ],
  })
