// What the sample posts say and show. Member 1 has posts in every state; the others are all public.
import type { Post } from './model'

/**
 * The optional last part of a row, which samplePost fills out into a whole post. The row's id
 * matters too: sampleTies lets members like and collect whatever is below 70, so a post that is
 * not public needs a higher id. It also has a like for post 74, which has no row here, to act as a
 * removed post, so that id should stay free. A closesIn of -1 gives an event that closed a day
 * ago. A closesIn of 0 would count as none, leaving the event without a closing time or a group QR
 * code.
 */
interface Sketch extends Partial<Pick<Post, 'title' | 'facts' | 'rejectedFor' | 'closed'>> {
  /** Titles, with blanks between them. */
  tags?: string
  /** Subjects of pictures, with blanks between them. The first is a video's cover. */
  photos?: string
  /**
   * The number becomes the file name, so 1 leads to /videos/samples/1.webm. The route in videos.ts
   * matches just 1.webm and 2.webm, so a third video needs a change there as well as in this type.
   * Post 3 shows how it works with photos: its 'cat' picture becomes the cover, and its own list
   * of photos is empty.
   */
  video?: 1 | 2
  /** A place's name. Those that the city's map does not know have no coordinates. */
  at?: string
  /**
   * Labels and their values, turned into a list of title and value pairs in the order written
   * here. Post 31 therefore shows 工作经验 before 招聘人数. A label made up of digits alone would break
   * that order, as JavaScript puts such keys first. Without extras the post gets an empty list.
   */
  extras?: Record<string, string>
  /**
   * Counted from the moment the post is built, not from its dateline, with two hours added. Post 2
   * asks for 3 days, so it stays pinned for 3 * 86,400 + 7,200 = 266,400 seconds. Left out, it
   * makes pinnedUntil 0, a time long past.
   */
  pinnedDays?: number
  /** The days until an event's sign-up closes. */
  closesIn?: number
  /**
   * Sets approvedAt 30 days ahead, where other posts have their own dateline. The type allows no
   * false, so a post that is not waiting leaves it out. It is separate from rejectedFor and
   * closed: posts 72 and 73 use those and have an ordinary approvedAt.
   */
  isPending?: true
}

// prettier-ignore
export const sketches: [id: number, uid: number, category: string, content: string, more?: Sketch][] = [
  // General posts, the newest first
  [1, 11, '随手拍', '今天湖滨公园的晚霞太好看了，环湖东路的长椅是最佳位置，还等到了一对天鹅。', { photos: 'sunset national-park swan', tags: '今日份快乐', at: '湖滨公园' }],
  [2, 14, '美食探店', '小店开张三周年，谢谢街坊们捧场！发个红包，今天到店再送一碟桂花糖藕。', { photos: 'dumpling steaming-bowl shallow-pan-of-food pot-of-food moon-cake', tags: '街坊福利', at: '老街口步行街', pinnedDays: 3 }],
  [3, 13, '萌宠花草', '图书馆门口的橘猫又胖了一圈，保安大叔说它叫馆长。', { video: 1, photos: 'cat', tags: '今日份快乐', at: '市图书馆' }],
  [4, 16, '打听求助', '梧桐里附近有靠谱的修自行车师傅吗？后轮老是慢撒气，明早还要骑去上班。', { tags: '急', at: '梧桐里小区' }],
  [5, 17, '萌宠花草', '阳台上的花都开了，数了数正好九样。想要小苗的邻居，周末来桂花新村3幢找我。', { photos: 'sunflower tulip rose hibiscus blossom cherry-blossom potted-plant cactus four-leaf-clover', tags: '街坊福利 周末去哪', at: '桂花新村' }],
  [6, 1, '美食探店', '慢半拍的桂花龙井选三分糖刚刚好，配焦糖布丁绝了。', { photos: 'teacup-without-handle custard', tags: '好物推荐', at: '青澜广场' }],
  [7, 15, '失物招领', '在南门菜市场捡到一串钥匙，挂着蓝色小鲸鱼，已交到服务台。', { photos: 'key', at: '南门菜市场' }],
  [8, 12, '随手拍', '清晨六点的环湖绿道，风是甜的。跑完五公里，给大家看看湖面。', { video: 2, photos: 'sunrise', tags: '周末去哪', at: '湖滨公园' }],
  [9, 22, '便民消息', '本周六上午，社区便民服务日又来啦：\n1. 免费磨刀、修伞\n2. 量血压、测血糖\n3. 小家电检修\n4. 旧衣回收换绿植\n5. 老人手机课堂\n6. 法律咨询\n地点在青澜广场东侧，八点半开始，下雨顺延一周。', { tags: '街坊福利', at: '青澜广场' }],
  [10, 19, '随手拍', '把老街口画了一遍，灯笼、茶馆、糖画摊，还有那只总在打盹的狗。', { photos: 'artist-palette red-paper-lantern teapot dog-face', at: '老街口步行街' }],
  [11, 18, '美食探店', '学校后门的夜市回来了！烤串、炒面、冰粉，二十块吃到扶墙。', { photos: 'oden spaghetti shaved-ice', tags: '好物推荐', at: '青澜大学' }],
  [12, 20, '便民消息', '天冷了，自行车胎气掉得快。铺子门口放了两个打气筒，街坊们随便用。', { photos: 'bicycle', tags: '街坊福利', at: '梧桐里小区' }],
  [13, 2, '随手拍', '周末爬了白鹭山，新修的步道很好走，两小时能到顶。', { photos: 'mountain evergreen-tree camping hiking-boot eagle sunrise-over-mountains', tags: '周末去哪', at: '白鹭山度假村' }],
  [14, 15, '打听求助', '五岁的孩子学游泳，湖畔游泳馆和体育中心哪家教练更耐心？'],
  [15, 1, '萌宠花草', '我家团子第一次见到落叶，追了一下午。', { video: 1, photos: 'dog', tags: '今日份快乐', at: '梧桐里小区' }],
  [16, 21, '便民消息', '锦绣路周三起半幅施工，早高峰建议绕行南门大街，大约两周。', { photos: 'construction', at: '锦绣花园' }],
  [17, 13, '随手拍', '图书馆的夜间阅览室开到十点了，靠窗的位置能看见月亮。', { photos: 'books crescent-moon', at: '市图书馆' }],
  [18, 14, '美食探店', '教大家一道十分钟的番茄炒蛋：蛋先炒到七分熟盛出，番茄出沙再回锅，最后一小勺糖。', { video: 2, photos: 'cooking', tags: '好物推荐' }],
  [19, 11, '失物招领', '昨晚在桂花巷走丢一只三花猫，戴红项圈，叫汤圆，胆子小。看到请联系我，必有重谢。', { photos: 'cat-face paw-prints', tags: '急', at: '桂花新村' }],
  [20, 1, '打听求助', '刚搬来梧桐里，请问附近哪里可以配钥匙、改裤脚？', { at: '梧桐里小区' }],
  [21, 17, '美食探店', '自己腌的糖桂花可以开罐了，淋在年糕上，满屋子都是秋天。', { photos: 'honey-pot', at: '桂花新村' }],
  [22, 12, '打听求助', '有没有一起报名青澜半马的？配速六分左右，想找个伴练长距离。', { tags: '周末去哪' }],
  [23, 16, '随手拍', '加班到九点，云杉大厦二十楼看出去，整座城都亮着。', { photos: 'night-with-stars cityscape-at-dusk', at: '云杉大厦' }],
  [24, 19, '萌宠花草', '多肉度夏成功，一盆都没少，值得纪念。', { photos: 'potted-plant seedling herb', tags: '今日份快乐' }],

  // Jobs
  [31, 14, '餐饮服务', '有人带，做五休二，包工作餐。\n要求：手脚麻利，爱干净，有健康证。', { title: '茶铺招调茶师', tags: '急招 包吃', at: '青澜广场', facts: { company: '慢半拍茶铺', salary: '5200' }, extras: { 工作经验: '不限', 招聘人数: '2人' } }],
  [32, 16, '技术设计', '负责门店物料和包装设计，请带作品。', { title: '平面设计师', tags: '五险一金 双休', photos: 'laptop artist-palette', at: '云杉大厦', facts: { company: '云杉文创', salary: '面议' }, extras: { 工作经验: '1至3年', 学历: '大专' } }],
  [33, 2, '零售配送', '早晚两班可选，就近安排。', { title: '超市理货员', tags: '五险一金', at: '南门菜市场', facts: { company: '青禾里生活超市', salary: '4500' }, extras: { 工作经验: '不限' } }],
  [34, 22, '教育培训', '周一到周五下午三点半到六点，陪孩子们写作业、做手工。', { title: '课后托管老师', tags: '双休', at: '湖滨实验小学', facts: { company: '湖滨社区学堂', salary: '3200' } }],
  [35, 14, '餐饮服务', '早上五点半到中午，会包饺子的优先。', { title: '早班面点师傅', tags: '包吃', at: '老街口步行街', facts: { company: '陈阿婆手工饺子', salary: '6000' } }],
  [36, 20, '零售配送', '三公里内配送，提供电动车和雨具。', { title: '社区配送员', tags: '急招 五险一金', at: '梧桐里小区', facts: { company: '青澜快送', salary: '7000' } }],
  [37, 12, '教育培训', '带少儿班，需要救生员证。', { title: '游泳教练', tags: '五险一金', at: '湖滨公园', facts: { company: '湖畔游泳馆', salary: '6500' } }],

  // Homes
  [41, 21, '二手房', '三楼，满五年，步行到实验小学八分钟。', { title: '梧桐里南北通透两居', tags: '学区房 精装修', photos: 'house couch-and-lamp bed bathtub', at: '梧桐里小区', facts: { apartment: '2室1厅', area: '78', price: '16500', xiaoqu_addr: '梧桐街26号' }, extras: { 楼层: '3/6层', 朝向: '南北' } }],
  [42, 21, '新房', '一楼带三十平小院，人车分流。', { title: '锦绣花园带院三居', tags: '近地铁', photos: 'house-with-garden deciduous-tree', at: '锦绣花园', facts: { apartment: '3室2厅', area: '118', price: '14200', xiaoqu_addr: '锦绣路200号' }, extras: { 楼层: '1/11层', 朝向: '南' } }],
  [43, 11, '二手房', '自住房，窗外就是桂花树，家具家电可留。', { title: '桂花新村温馨一居', tags: '急售', photos: 'houses', at: '桂花新村', facts: { apartment: '1室1厅', area: '46', price: '15800', xiaoqu_addr: '桂花巷7号' } }],
  [44, 21, '新房', '十八楼，客厅正对湖面，明年春天交付。', { title: '环湖东路湖景四居', tags: '近地铁 精装修', photos: 'cityscape sunrise', at: '湖滨公园', facts: { apartment: '4室2厅', area: '142', price: '19800', xiaoqu_addr: '环湖东路8号' } }],

  // Second-hand goods
  [51, 20, '出行代步', '骑了半年，送锁和车筐，可试骑。', { title: '九成新通勤自行车', tags: '九成新 自提', photos: 'bicycle locked basket', at: '梧桐里小区', facts: { price: '380' }, extras: { 品牌: '青鸟', 购入时间: '今年春天' } }],
  [52, 18, '乐器图书', '刚换的弦，适合入门。', { title: '民谣吉他带琴包', tags: '可小刀', photos: 'guitar musical-score', at: '青澜大学', facts: { price: '260' } }],
  [53, 19, '数码家电', '快门三千次，两块电池。', { title: '微单相机套机', tags: '九成新', photos: 'camera battery', at: '老街口步行街', facts: { price: '2100' } }],
  [54, 15, '家具母婴', '豆豆长大了用不上，都洗干净了，打包带走。', { title: '毛绒玩具一大箱', tags: '送货上门', photos: 'teddy-bear', facts: { price: '50' } }],
  [55, 1, '家具母婴', '搬家多出来的，实木，很稳。', { title: '原木餐椅两把', tags: '自提', photos: 'chair', at: '梧桐里小区', facts: { price: '120' }, pinnedDays: 1 }],

  // Events
  [61, 12, '运动户外', '早上七点湖滨公园东门集合，五公里，新手友好。', { title: '周六环湖晨跑', tags: '免费 新手友好', photos: 'running-shoe', at: '湖滨公园', facts: { price: '免费', number: '30' }, closesIn: 5 }],
  [62, 1, '亲子读书', '适合三到六岁的孩子，限二十组家庭。', { title: '图书馆绘本故事会', tags: '名额有限 带娃参加', photos: 'open-book teddy-bear', at: '市图书馆', facts: { price: '10元/组', number: '20' }, closesIn: 3 }],
  [63, 22, '志愿服务', '手套和夹子由社区提供，结束后一起喝姜茶。', { title: '白鹭山净山行动', tags: '免费', photos: 'evergreen-tree gloves', at: '白鹭山步道入口', facts: { price: '免费', number: '40' }, closesIn: -1 }],

  // Not public
  [71, 1, '随手拍', '雨后的梧桐街，地上全是金色的叶子。', { photos: 'fallen-leaf maple-leaf', at: '梧桐里小区', isPending: true }],
  [72, 1, '便民消息', '团购车厘子，加我私聊，量大从优。', { photos: 'cherries', rejectedFor: '内容含有广告信息' }],
  [73, 1, '数码家电', '已经被邻居买走啦。', { title: '蓝牙小音箱', photos: 'radio', facts: { price: '60' }, closed: true }],
]
