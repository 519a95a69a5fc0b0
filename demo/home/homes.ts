// The two home pages: the city's, and the one for the university quarter.
import { footer } from '../footer'
import { icon, sticker } from '../pictures/address'
import { recommendedDishes, recommendedStores } from '../stores/cards'
import { CHANNELS } from './channels'
import { LIST_PAGES, postsOf } from './listPages'
import {
  banner,
  categories,
  headlines,
  notice,
  ticker,
  tiles,
  titleOnly,
  toChannel,
  toStore,
  toStoreList,
  type Category,
  type Page,
} from './modules'
import { SHOPPING, taste } from './shopping'

/**
 * These ids go through toChannel wherever a picture below leads to a channel; the icons use all
 * four.
 */
const { food, sweets, market, night } = CHANNELS

/**
 * Each row is title, picture subject, hue and route. The order matters: cityHome shows all
 * fifteen, while campusHome cuts off the first eight, so a row put in before 全部商家 pushes that one
 * off the campus page. Routes stay plain here, because appLink needs a call and is applied later
 * in categories. Orders 1002 and 1003 and stores 1 to 3 are written out by number and must be kept
 * in step by hand.
 */
const icons: Category[] = [
  ['美食', 'steaming-bowl', 25, toChannel(food)],
  ['甜品饮品', 'bubble-tea', 330, toChannel(sweets)],
  ['超市便利', 'shopping-bags', 140, toChannel(market)],
  ['火锅夜宵', 'fondue', 5, toChannel(night)],
  ['同城生活', 'house-with-garden', 200, '/lifes/pages/index/index'],
  ['街坊动态', 'speech-balloon', 280, toChannel(LIST_PAGES.life)],
  ['同城好物', 'wrapped-gift', 335, toChannel(SHOPPING.product)],
  ['全部商家', 'convenience-store', 215, toStoreList()],
  ['购物车', 'shopping-cart', 20, '/waimai/pages/cart/cart'],
  ['配送进度', 'motor-scooter', 265, '/waimai/pages/order/orderdetails?order_id=1002'],
  ['家常小炒', 'shallow-pan-of-food', 30, toStore(1)],
  ['炭火烧烤', 'oden', 10, toStore(3)],
  ['新鲜水果', 'strawberry', 345, toStore(2)],
  ['到店自提', 'takeout-box', 190, '/waimai/pages/order/orderdetails?order_id=1003'],
  ['收货地址', 'round-pushpin', 220, '/pages/mineaddress/useraddress'],
]

/**
 * Wraps each word in an object of its own: hotWords('便当') gives [{ keyword: '便当' }].
 */
const hotWords = (...words: string[]) => words.map(keyword => ({ keyword }))

/**
 * The list is built anew for each call, because links and cards depend on who asks; ticker,
 * headlines and footer are shared constants put in as they are. Each titleOnly has to stand
 * directly before the module it heads. The store block asks for four stores and drops the first
 * two, so it shows at most two. It is the one waimai_shop module here, and recommendManyStores
 * finds it by that name to replace its items; the later shop module is left alone.
 */
export const cityHome: Page = call => [
  { module: 'background', background_color: 'f5f5f5' },
  {
    module: 'header',
    default: 'have_weather',
    background_color: 'ff6a2b',
    location: icon('map-pin', 'ffffff'),
    arrowd: icon('chevron-down', 'ffffff'),
    weather: {
      icon: sticker('sun-behind-small-cloud'),
      temperature: '23°',
      indicator: '空气优',
      title: '多云',
    },
    so: 'waimai',
    so_title: '搜商家、搜美食',
  },
  {
    module: 'keyword',
    background_color: 'ff6a2b',
    color: 'ffffff',
    content: hotWords('小龙虾', '珍珠奶茶', '手工饺子', '牛肉面', '草莓', '披萨', '寿司'),
  },
  ticker,
  banner(call, [
    ['今晚吃点好的', '巷口小厨 · 满30减5，满50减10', 'pot-of-food', 350, toStore(1)],
    ['当季鲜果到家', '青禾里生活超市 · 免配送费', 'strawberry', 140, toChannel(market)],
    ['下午茶时间', '慢半拍茶铺 · 满35减4', 'bubble-tea', 265, toChannel(sweets)],
  ]),
  categories(call, 'five', icons),
  notice(call, '小满桥寿司便当新店开张，首单立减6元，免配送费', toStore(8)),
  {
    ...tiles(
      call,
      'stF',
      ['fire', '今日特惠', '好吃不贵'],
      [
        ['招牌家常菜', '满80减18', 'shallow-pan-of-food', 22, toStore(1)],
        ['一人食火锅', '满45减6', 'fondue', 350, toStore(4)],
        ['鲜果', '免配送费', 'watermelon', 135, toStore(2)],
        ['奶茶', '满35减4', 'bubble-tea', 280, toStore(6)],
        ['披萨', '满40减6', 'pizza', 38, toStore(7)],
        ['便当', '新店开张', 'bento-box', 205, toStore(8)],
      ],
    ),
    background_color: 'ffffff',
  },
  headlines,
  titleOnly(['thumbs-up', '大家都在点', '街坊们的回头菜']),
  { module: 'waimai_product', default: 'one', items: recommendedDishes(call) },
  titleOnly(['sports-medal', '口碑好店', '街坊们的老交情']),
  { module: 'waimai_shop', youhui: 'detail', items: recommendedStores(call, 4).slice(2) },
  titleOnly(['convenience-store', '附近商家', '热乎送到家']),
  { module: 'shop', from: 'waimai', youhui: 'detail' },
  footer,
]

/**
 * Where a builder's result is spread, the field after it wins in the copy: headlines loses its
 * white ground here, yet the shared object keeps it for the city's page. The dishes are the last
 * four of up to eight asked for, and the stores come in the reverse of their recommended order.
 */
export const campusHome: Page = call => [
  { module: 'background', background_color: 'eef3ff' },
  { module: 'header', default: 'short_so', background_color: '2f62e8', so: 'waimai', so_title: '下课吃什么' },
  {
    module: 'keyword',
    background_color: '2f62e8',
    color: 'dbe5ff',
    content: hotWords('便当', '汉堡', '拿铁', '饭团', '薯条', '甜甜圈', '爆米花'),
  },
  { ...categories(call, 'four', icons.slice(0, 8)), font_color: '1d2f66' },
  { ...headlines, background_color: '' },
  tiles(
    call,
    'stC',
    ['graduation-cap', '学府专享', '送到宿舍楼下'],
    [
      ['自习室续命', '拿铁、奶茶、小蛋糕', 'hot-beverage', 25, toChannel(sweets)],
      ['宿舍拼一单', '满75减15', 'pizza', 345, toStore(7)],
      ['零食补给站', '免配送费', 'popcorn', 160, toChannel(market)],
    ],
  ),
  taste(call, 'qiang', 'middle'),
  titleOnly(['convenience-store', '同学常点的店', '']),
  { module: 'waimai_shop', youhui: 'short', items: recommendedStores(call, 8).reverse() },
  {
    ...banner(call, [['深夜食堂', '写完论文，犒劳自己', 'crescent-moon', 232, toChannel(night)]]),
    background_color: '',
  },
  titleOnly(['thumbs-up', '一个人也要好好吃', '']),
  { module: 'waimai_product', default: 'two', items: recommendedDishes(call, 8).slice(-4) },
  postsOf(call, 'life'),
  footer,
]
