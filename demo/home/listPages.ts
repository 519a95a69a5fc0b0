// The life home, and a sample page for each of its kinds of list.
import { footerTab } from '../footer'
import { categories as postCategories, FAMILIES, type Family } from '../life/categories'
import { postList } from '../life/feed'
import { articles, newsCategories, newsRecord } from '../life/news'
import { posts } from '../life/posts'
import { places } from '../map/places'
import { members } from '../members'
import type { Call } from '../protocol/call'
import {
  banner,
  bar,
  categories,
  headlines,
  LIFE_HOME,
  toChannel,
  type Category,
  type Module,
  type Page,
} from './modules'

export const LIST_PAGES = {
  life: 201,
  job: 202,
  house: 203,
  second: 204,
  community: 205,
  news: 206,
}

const families = Object.keys(FAMILIES) as Family[]

export const postsOf = (call: Call, lifefrom: Family) => ({
  module: 'lifelist',
  lifefrom,
  life_title: FAMILIES[lifefrom].title,
  comment: 'show',
  items: postList(call, lifefrom),
})

const lifeHome: Page = call => [
  {
    ...bar(call, '同城生活', '/lifes/pages/index/index', 'house-with-garden'),
    search: { box: '1', type: 'life', lifefrom: 'life', title: '搜索同城帖子' },
  },
  banner(call, [
    ['青澜人的生活圈', '身边事，问街坊', 'cityscape', 200, toChannel(LIST_PAGES.life)],
    ['今日最美一帖', '存成长图，分享给朋友', 'framed-picture', 20, '/lifes/pages/posttie/tieshare?life_id=1'],
  ]),
  {
    module: 'tongji',
    tongji: {
      views: posts().reduce((sum, { views }) => sum + views, 0),
      lifes: posts().length,
      members: members().length,
    },
  },
  categories(
    call,
    'five',
    families.map((from, index): Category => [
      FAMILIES[from].title,
      FAMILIES[from].subject,
      index * 70,
      toChannel(LIST_PAGES[from]),
    ]),
  ),
  headlines,
  postsOf(call, 'life'),
  {
    module: 'footer',
    color_fabu: 'ff6a2b',
    content: [
      footerTab('home', '首页', 'house'),
      footerTab('life', '帖子', 'notebook-text'),
      footerTab('fabu', '发布', 'plus'),
      footerTab('msg', '消息', 'message-circle-more'),
      footerTab('ucenter', '我的', 'user-round'),
    ],
  },
]

const toPosts = (title: string) => {
  const { id } = postCategories.find(category => category.title === title)!
  return `/lifes/pages/postslist/postslist?tittxt=${title}&cate_id=${id}&from=life`
}

const toMap = ({ lat, lng, name, address } = places[0]!) =>
  `/lifes/pages/map/map?latitude=${lat}&longitude=${lng}&name=${name}&address=${address}`

/** The channel of general posts. */
const neighbours: Page = call => [
  {
    ...bar(call, '街坊动态', toChannel(LIST_PAGES.life), FAMILIES.life.subject),
    search: { box: '1', type: 'life', lifefrom: 'life', title: '搜索街坊的帖子' },
  },
  banner(call, [['街坊动态', '今天，青澜发生了什么', 'speech-balloon', 200, '']]),
  categories(call, 'five', [
    ['随手拍', 'camera', 205, toPosts('随手拍')],
    ['美食探店', 'steaming-bowl', 25, toPosts('美食探店')],
    ['打听求助', 'raising-hands', 140, toPosts('打听求助')],
    ['便民服务点', 'round-pushpin', 350, toMap()],
    ['我的收藏', 'glowing-star', 265, '/lifes/pages/mine/mines'],
  ]),
  postsOf(call, 'life'),
]

function sample(id: number, title: string, subject: string, list: (call: Call) => Module) {
  const page: Page = call => [
    bar(call, title, toChannel(id), subject),
    banner(call, [[title, '青澜市', subject, (id * 47) % 360, '']]),
    list(call),
  ]
  return [id, page] as const
}

export const listPages: Record<string, Page> = Object.fromEntries([
  [LIFE_HOME, lifeHome],
  [LIST_PAGES.life, neighbours],
  ...families
    .filter(from => from !== 'life')
    .map(from =>
      sample(LIST_PAGES[from], FAMILIES[from].title, FAMILIES[from].subject, call => postsOf(call, from)),
    ),
  sample(LIST_PAGES.news, '青澜资讯', 'newspaper', () => ({
    module: 'news',
    cate_items: newsCategories,
    news_items: articles().map(newsRecord),
  })),
])
