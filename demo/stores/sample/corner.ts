// The small places on the corners. They have short menus, and fill the store list's later pages.
import { at } from '../../map/places'
import { picture } from '../../pictures/address'
import type { Store } from '../records'
import { item, store } from './build'

/**
 * The price is in cents. The subject names the picture, and that of a corner's first dish serves
 * for the logo as well.
 */
type Dish = [title: string, subject: string, price: number, intro: string]
/**
 * East and north go to `at` to give the position. The list needs at least one dish, or there is no
 * subject for the logo.
 */
type Corner = [title: string, categoryId: number, address: string, east: number, north: number, Dish[]]

// prettier-ignore
const corners: Corner[] = [
  ['老周牛肉面', 12, '湖滨区学士路9号', 80, 560, [['清汤牛肉面', 'steaming-bowl', 16_00, '牛骨汤熬足一夜'], ['酱牛肉', 'cut-of-meat', 24_00, '腱子肉，切薄片'], ['牛肉盖饭', 'curry-rice', 19_00, '浇头管够']]],
  ['桂花巷煲仔饭', 11, '湖滨区桂花巷15号', 360, -240, [['腊味煲仔饭', 'pot-of-food', 22_00, '锅巴金黄'], ['滑鸡煲仔饭', 'poultry-leg', 20_00, '鸡腿肉配香菇'], ['排骨煲仔饭', 'meat-on-bone', 24_00, '豉汁小排'], ['窝蛋牛肉饭', 'cooking', 25_00, '趁热拌开']]],
  ['云朵烘焙', 2, '湖滨区中山路92号', -200, 270, [['草莓千层', 'shortcake', 26_00, '当天现做'], ['黄油牛角包', 'croissant', 9_00, '每小时出炉'], ['纸杯蛋糕', 'cupcake', 8_00, '一口一个']]],
  ['南门鲜果铺', 3, '城南区南门大街60号', 240, -940, [['草莓 500g', 'strawberry', 22_00, '清晨采摘'], ['现切西瓜', 'watermelon', 12_00, '去皮装盒'], ['阳光青提', 'grapes', 19_00, '无籽脆甜']]],
  ['虾兵蟹将大排档', 13, '城南区老街口8号', -340, -680, [['蒜蓉小龙虾', 'lobster', 58_00, '一斤半装'], ['香辣蟹', 'crab', 66_00, '两只装'], ['海鲜炒饭', 'shallow-pan-of-food', 18_00, '虾仁鱿鱼都有']]],
  ['咔滋炸鸡', 14, '学府区创业路3号', 1750, 340, [['脆皮炸鸡', 'poultry-leg', 23_00, '三块装'], ['香辣鸡腿汉堡', 'hamburger', 15_00, '整块鸡腿肉'], ['炸鸡拌饭', 'cooked-rice', 18_00, '配甜辣酱']]],
  ['一格轻食便当', 15, '湖滨区健康路102号', -620, 130, [['鸡胸杂粮饭', 'bento-box', 24_00, '少油少盐'], ['牛油果沙拉', 'green-salad', 22_00, '油醋汁另装'], ['全麦三明治', 'sandwich', 14_00, '鸡蛋加生菜']]],
  ['锦绣家常菜', 11, '城南区锦绣路188号', -990, -820, [['地三鲜', 'eggplant', 15_00, '茄子土豆青椒'], ['红烧带鱼', 'fish', 28_00, '中段，刺少'], ['蛋炒饭', 'cooked-rice', 10_00, '粒粒分明']]],
]

/**
 * Each corner store gets all three, in this order; only the scores differ.
 */
const opinions = [
  '分量足，下次还点。',
  '送得很快，到手还是刚做好的样子。',
  '味道不错，包装再严实点就更好了。',
]

/**
 * Uses up eight ids in a row from `firstId`, so none of those may belong to another store.
 * Whatever the table leaves out is derived from the row's place, which gives varied stores that
 * are the same on each start. Place 1, for example, has a minimum of 20 yuan, delivers by itself
 * for 2 yuan in 31 minutes, offers pick-up, takes 4 yuan off from 35, and has sold 1153 orders.
 * Its reviews score 5, 5 and 4, as `row <= 1` holds for the first two. Moving a row changes all of
 * this, its id included.
 */
export const cornerStores = (firstId: number): Store[] =>
  corners.map(([title, categoryId, address, east, north, dishes], place) =>
    store({
      id: firstId + place,
      title,
      categoryId,
      address,
      position: at(east, north),
      logo: picture(dishes[0]![1], (place * 83 + 30) % 360),
      notice: '街坊小店，用心做好每一份。',
      orders: 420 + ((place * 733) % 1900),
      minimum: [15_00, 20_00, 25_00][place % 3]!,
      delivery: {
        by: place % 2 ? 'store' : 'platform',
        fee: 1_00 + (place % 4) * 1_00,
        minutes: 24 + ((place * 7) % 20),
        radius: 5000,
      },
      pickUp: place % 4 === 1,
      quickRefund: place % 2 === 0,
      tiers: [{ minimum: 30_00 + (place % 3) * 5_00, amount: 3_00 + (place % 3) * 1_00 }],
      menu: {
        本店招牌: dishes.map(([name, subject, price, intro], row) =>
          item(name, subject, price, 640 - row * 130 + place * 17, intro),
        ),
      },
      reviews: opinions.map((words, row) => [row <= place % 3 ? 5 : 4, words]),
    }),
  )
