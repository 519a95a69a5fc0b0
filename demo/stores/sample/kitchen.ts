// The store that has a bit of everything: specs, flavours, scarce and sold-out dishes, discounts, tiers.
import { at } from '../../map/places'
import { picture } from '../../pictures/address'
import { item, store } from './build'

/**
 * The name of this constant is seen by the customer: the shorthand `{ 辣度 }` in the menu makes it
 * the key of the choice, so renaming it changes the words in the app. The dishes that use the
 * shorthand share this one array, so changing it in place would change them all. The green peppers
 * take `slice(1)`, a copy without the first value, because they cannot be had without any heat.
 */
const 辣度 = ['不辣', '微辣', '中辣', '特辣']

// prettier-ignore
const menu = {
  招牌硬菜: [
    item('秘制酱大骨', 'meat-on-bone', 32_00, 1286, '老汤慢炖三小时，肉烂脱骨，附一次性手套', { hot: true, recommended: true }),
    item('砂锅炖牛腩', 'pot-of-food', 36_00, 864, '牛腩配土豆胡萝卜，汤汁拌饭一绝', { specs: [['小份', 36_00], ['大份', 52_00]], attributes: { 辣度 }, packing: 2_00, hot: true, recommended: true }),
    item('十三香小龙虾', 'lobster', 48_00, 532, '每日鲜活到店，只只手工刷洗', { specs: [['一斤装', 48_00, 0], ['两斤装', 88_00, 12], ['三斤装', 128_00, 5]], packing: 2_00 }),
    item('清蒸鲈鱼', 'fish', 42_00, 318, '现杀现蒸，每天限量供应', { stock: 3, packing: 2_00, recommended: true }),
    item('香辣大闸蟹', 'crab', 68_00, 207, '三两母蟹两只，卖完即止', { stock: 0, packing: 2_00 }),
  ],
  今日特价: [
    item('香酥大鸡腿', 'poultry-leg', 9_00, 2143, '整只琵琶腿，外皮酥脆，撒椒盐', { was: 15_00, hot: true, recommended: true }),
    item('黄金炸虾', 'fried-shrimp', 16_90, 976, '五只装，配甜辣酱', { was: 22_00 }),
    item('咖喱鸡肉饭', 'curry-rice', 16_00, 1105, '鸡腿肉加土豆，微甜不辣', { was: 20_00 }),
  ],
  家常小炒: [
    item('番茄炒蛋', 'tomato', 14_00, 1732, '沙瓤番茄配三个土鸡蛋', { formerSpecs: [['小份', 2_00]], attributes: { 口味: ['咸口', '甜口'] }, hot: true }),
    item('鱼香茄子', 'eggplant', 16_00, 921, '酸甜微辣，十分下饭'),
    item('虎皮青椒', 'bell-pepper', 13_00, 488, '煸出虎皮，淋香醋', { attributes: { 辣度: 辣度.slice(1) } }),
    item('蒜蓉西兰花', 'broccoli', 15_00, 654, '少油少盐，清脆爽口'),
    item('清炒小青菜', 'leafy-green', 10_00, 803, '南门菜市场当天的新鲜青菜'),
  ],
  主食面点: [
    item('红烧牛肉面', 'steaming-bowl', 18_00, 1568, '大块牛腱，汤面分装不坨', { specs: [['标准碗', 18_00], ['大碗', 22_00], ['大碗加肉', 28_00]], attributes: { 辣度, 香菜: ['要香菜', '不要香菜'] }, hot: true, recommended: true }),
    item('鲜肉水饺', 'dumpling', 15_00, 1190, '前腿肉手工现包', { specs: [['12只', 15_00], ['18只', 21_00]] }),
    item('葱油饼', 'flatbread', 6_00, 742, '现烙现切，层层起酥', { packing: 50 }),
    item('五常米饭', 'cooked-rice', 2_00, 4310, '一碗约250克', { packing: 50 }),
  ],
  凉菜小食: [
    item('拍黄瓜', 'cucumber', 8_00, 1024, '蒜香开胃', { addOn: 4_00 }),
    item('老醋花生', 'peanuts', 7_00, 566, '陈醋现拌，酥脆酸甜'),
    item('五香卤蛋', 'egg', 2_50, 1877, '老卤浸足一夜', { packing: 0, addOn: 1_00 }),
  ],
  饮品: [
    item('冰镇酸梅汤', 'cup-with-straw', 5_00, 1463, '乌梅山楂自家熬制，500毫升', { packing: 0, addOn: 2_90 }),
    item('现磨豆浆', 'glass-of-milk', 4_00, 690, '东北黄豆，当天现磨', { attributes: { 温度: ['热', '常温'], 甜度: ['无糖', '加糖'] }, packing: 0 }),
  ],
}

/**
 * The menu is shared by all calls, but each call builds new products from it, so stock used up in
 * one store leaves the next untouched. The crayfish show scarce specs: 0, 12 and 5 add up to 17,
 * so the dish is on sale though its first spec is sold out. The crab has 0 and is sold out
 * entirely. The first advert promises 6折, which is written by hand and must match the chicken
 * leg's 9 of 15 yuan. Of the three add-ons the egg is cheapest, so the offer reads from 1 yuan.
 */
export const kitchen = () =>
  store({
    id: 1,
    title: '巷口小厨（梧桐街店）',
    logo: picture('shallow-pan-of-food', 18),
    notice: '现点现炒，不用料理包。午间高峰出餐稍慢，请提前下单，谢谢街坊们十二年的照顾。',
    categoryId: 11,
    address: '湖滨区梧桐街52号',
    position: at(320, 380),
    orders: 5268,
    minimum: 20_00,
    delivery: { by: 'platform', fee: 3_00, minutes: 30, radius: 5000 },
    pickUp: true,
    cashOnDelivery: true,
    quickRefund: true,
    tiers: [
      { minimum: 30_00, amount: 5_00 },
      { minimum: 50_00, amount: 10_00 },
      { minimum: 80_00, amount: 18_00 },
    ],
    quota: 2,
    coupons: [
      { id: 11, title: '街坊券', minimum: 35_00, amount: 3_00 },
      { id: 12, title: '聚餐券', minimum: 100_00, amount: 12_00 },
    ],
    menu,
    adverts: [
      ['poultry-leg', { title: '周末特惠', line: '香酥大鸡腿 6 折起', hue: 8 }, dish => dish.discount],
      ['pot-of-food', { title: '掌勺推荐', line: '街坊们点了又点', hue: 24 }, dish => dish.recommended],
    ],
    // prettier-ignore
    reviews: [
      [5, '酱大骨炖得特别烂，筷子一碰就脱骨，送到还是烫的。', ['meat-on-bone', 'cooked-rice', 'cucumber'], '谢谢您！大骨每天早上六点就下锅了，欢迎常来。'],
      [5, '牛肉面汤和面分开装，一点没坨，牛肉有六七块。', ['steaming-bowl']],
      [4, '味道不错，就是鱼香茄子油稍微多了点。', [], '收到，下次备注“少油”，师傅单独给您做。'],
      [5, ''],
      [5, '加班到九点还能吃上现炒的菜，番茄炒蛋跟家里一个味。'],
      [2, '下雨天等了快一个小时，炸虾都软了。', ['fried-shrimp'], '实在抱歉，那天单子积压了。炸物已经换成透气餐盒。'],
      [5, '鲈鱼很新鲜，孩子一个人吃了半条。每天就几条，得早点下单。', ['fish', 'broccoli']],
      [4, ''],
      [5, '特价鸡腿比脸还大，配酸梅汤刚刚好。', ['poultry-leg', 'cup-with-straw']],
      [3, '牛腩小份有点少，土豆偏多。', [], '谢谢提醒，已经和后厨重新核对了分量。'],
      [5, '从堂食吃到外卖，这么多年味道没变过。'],
      [5, '小龙虾洗得很干净，虾肉紧实。', ['lobster']],
      [5, ''],
      [5, '备注不要香菜，真的一根都没有，好评。'],
    ],
  })
