// Treats: a tea shop, and a new sushi bar, without reviews, that does not deliver as far as the centre.
import { at } from '../../map/places'
import { picture } from '../../pictures/address'
import { item, store } from './build'

/**
 * One object serves two drinks and is built only once, on import, while the stores are built anew
 * by each call. Treat it as read-only.
 */
const attributes = { 温度: ['正常冰', '少冰', '热'], 甜度: ['七分糖', '三分糖', '不加糖'] }

/**
 * The cake is the only item here with a `was` price, and `quota` limits how many units of a cart
 * get the lower one: two cakes come to 15_40 + 22_00 = 37_40. The store's own `packing` is 0,
 * while the cake sets 1_00 for itself.
 */
export const teaShop = () =>
  store({
    id: 6,
    title: '慢半拍茶铺（青澜广场店）',
    logo: picture('bubble-tea', 320),
    notice: '原叶现泡，只用鲜奶。珍珠每两小时新煮一锅。',
    categoryId: 2,
    address: '湖滨区中山路1号青澜广场一层',
    position: at(90, -110),
    orders: 6731,
    minimum: 15_00,
    delivery: { by: 'platform', fee: 2_00, minutes: 22, radius: 3500 },
    pickUp: true,
    tiers: [{ minimum: 35_00, amount: 4_00 }],
    firstOrder: { amount: 3_00, withTiers: true },
    quota: 1,
    // prettier-ignore
    menu: {
      现做茶饮: [
        item('黑糖珍珠奶茶', 'bubble-tea', 13_00, 3820, '黑糖挂壁，珍珠软糯', { specs: [['中杯', 13_00], ['大杯', 16_00]], attributes, hot: true, recommended: true }),
        item('满杯鲜橙', 'tropical-drink', 15_00, 1764, '两个橙子配茉莉绿茶', { attributes, hot: true }),
        item('桂花龙井', 'teacup-without-handle', 10_00, 690, '清香回甘，无糖热饮'),
        item('鲜奶拿铁', 'hot-beverage', 14_00, 1187, '中深烘豆，双份浓缩'),
      ],
      甜点: [
        item('草莓奶油蛋糕', 'shortcake', 15_40, 905, '动物奶油，当天现做', { was: 22_00, packing: 1_00, recommended: true }),
        item('焦糖布丁', 'custard', 8_00, 612, '蛋香浓郁', { recommended: true }),
        item('巧克力甜甜圈', 'doughnut', 7_00, 348, '松软不腻'),
      ],
    },
    packing: 0,
    reviews: [
      [5, '三分糖刚刚好，珍珠还是温的。', ['bubble-tea', 'shortcake']],
      [5, '办公室下午茶点了八杯，一杯都没弄错。', [], '谢谢！下次也交给我们吧。'],
      [5, ''],
      [5, '布丁很嫩。', ['custard']],
      [4, '冰有点多，建议选少冰。'],
    ],
  })

/**
 * Several tests lean on these figures. The position lies about 2004 m from `at(0, 0)`, beyond the
 * radius of 1500, so a caller there is too far away, while one at (1500, 1300) is about 170 m off
 * and gets delivery. The fee of 0 puts the store under the `free_pei` filter, and the first-order
 * amount is expected as 6.00.
 */
export const sushiBar = () =>
  store({
    id: 8,
    title: '小满桥寿司便当',
    logo: picture('sushi', 200),
    notice: '新店开业。为保证新鲜，只配送大学城附近，其他地方欢迎到店自提。',
    categoryId: 15,
    address: '学府区学府大道28号',
    position: at(1620, 1180),
    isNew: true,
    orders: 86,
    minimum: 28_00,
    delivery: { by: 'store', fee: 0, minutes: 28, radius: 1500 },
    pickUp: true,
    firstOrder: { amount: 6_00, withTiers: true },
    coupons: [{ id: 81, title: '开业券', minimum: 40_00, amount: 6_00 }],
    menu: {
      寿司便当: [
        item('三文鱼握寿司 6贯', 'sushi', 32_00, 58, '冰袋配送，请尽快食用', { stock: 20 }),
        item('照烧鸡腿便当', 'bento-box', 26_00, 47, '配玉子烧和时蔬'),
        item('金枪鱼饭团', 'rice-ball', 8_00, 39, '海苔另包，保持酥脆'),
      ],
      小食: [
        item('炸虾天妇罗', 'fried-shrimp', 18_00, 26, '三只装'),
        item('三色团子', 'dango', 7_00, 21, '樱花、原味、抹茶'),
      ],
    },
  })
