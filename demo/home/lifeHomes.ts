// The pages of the life shell: its home, and one each for the news and for second-hand goods.
import { lifeFooter } from '../footer'
import { FAMILIES, type Family } from '../life/categories'
import { posts } from '../life/posts'
import { members } from '../members'
import type { Call } from '../protocol/call'
import { LIST_PAGES, newsOf, postsOf, recommendedPosts } from './listPages'
import {
  banner,
  bar,
  categories,
  headlines,
  LIFE_HOME,
  notice,
  tiles,
  toChannel,
  type Category,
  type Page,
} from './modules'

/**
 * Strings, because they serve as keys of the page map and as micropage_id. The main id is defined
 * in modules, whose headlines need it too; defining it here would make the two files import each
 * other.
 */
export const LIFE_HOMES = { main: LIFE_HOME, news: '127', market: '128' }

/**
 * Takes both the numbers of LIST_PAGES and the strings above. The same list page opens in the
 * shell through toShell(201) and as a channel through toChannel(201).
 */
export const toShell = (id: string | number) => `/lifes/pages/index/index?id=${id}`

/**
 * The search field has to follow the spread, since bar sets one with box '0' that this replaces.
 */
const searchBar = (call: Call, name: string, id: string, hint: string) => ({
  ...bar(call, name, toShell(id), 'house-with-garden'),
  search: { box: '1', type: 'life', title: hint },
})

/**
 * Hues step by 70 in the order of FAMILIES: 0, 70, 140, 210 and 280. Each family needs an entry of
 * the same name in LIST_PAGES.
 */
const familyIcons = (Object.keys(FAMILIES) as Family[]).map((from, index): Category => [
  FAMILIES[from].title,
  FAMILIES[from].subject,
  index * 70,
  toShell(LIST_PAGES[from]),
])

/**
 * A function, so that the sums follow posts and members as they are when the page is asked for.
 * Every post counts, whether public or not.
 */
const statistics = () => ({
  module: 'tongji',
  tongji: {
    views: posts().reduce((sum, { views }) => sum + views, 0),
    lifes: posts().length,
    members: members().length,
  },
})

/**
 * The spread headlines get the news page as their micropage_id, in place of this very page. Layout
 * '2' gives each recommendation a title that links to its family's channel.
 */
const main: Page = call => [
  { module: 'background', background_color: 'f5f5f5' },
  searchBar(call, '同城生活', LIFE_HOME, '搜索同城帖子'),
  banner(call, [
    ['青澜人的生活圈', '身边事，问街坊', 'cityscape', 200, toChannel(LIST_PAGES.life)],
    ['今日最美一帖', '存成长图，分享给朋友', 'framed-picture', 20, '/lifes/pages/posttie/tieshare?life_id=1'],
  ]),
  statistics(),
  categories(call, 'five', familyIcons),
  notice(call, '本周六社区便民服务日，免费磨刀、修伞', '/lifes/pages/postdetails/postdetails?life_id=9'),
  {
    ...tiles(
      call,
      'stD',
      ['compass', '逛逛青澜', '每天都有新鲜事'],
      [
        ['跳蚤市场', '街坊的好东西', 'teddy-bear', 30, toShell(LIFE_HOMES.market)],
        ['青澜资讯', '三分钟读完', 'newspaper', 210, toChannel(LIST_PAGES.news)],
      ],
    ),
    background_color: 'ffffff',
  },
  { ...headlines, micropage_id: LIFE_HOMES.news },
  recommendedPosts(call, 'life', '2', ['fire', '人气帖子', '大家都在看'], 2),
  recommendedPosts(call, 'job', '2', ['briefcase', '好工作', '就在家门口'], 2),
  recommendedPosts(call, 'house', '2', ['house-with-garden', '好房子', '房东直发'], 4),
  recommendedPosts(call, 'second', '2', ['package', '捡个漏', '同城自提'], 2),
  recommendedPosts(call, 'community', '2', ['party-popper', '周末活动', '一起出门'], 2),
  postsOf(call, 'life'),
  lifeFooter,
]

/**
 * Layout '1' leaves the title of the recommended post without a link.
 */
const news: Page = call => [
  bar(call, '青澜早知道', toShell(LIFE_HOMES.news), 'newspaper'),
  recommendedPosts(call, 'life', '1', ['speech-balloon', '街坊头条', '今天最多人看'], 1),
  newsOf(call),
  lifeFooter,
]

/**
 * The empty route makes a banner that leads nowhere, as the visitor is already on the page.
 */
const market: Page = call => [
  searchBar(call, '跳蚤市场', LIFE_HOMES.market, '搜索二手好物'),
  banner(call, [['跳蚤市场', '街坊的好东西，便宜带回家', 'teddy-bear', 30, '']]),
  postsOf(call, 'second'),
  lifeFooter,
]

/**
 * Spread into the page map by id, where a later page with the same id would replace one of these.
 */
export const lifeHomes = { [LIFE_HOMES.main]: main, [LIFE_HOMES.news]: news, [LIFE_HOMES.market]: market }
