// The modules of posts and news, and a page for each of their lists. The life shell shows it with its footer, a channel without.
import { lifeFooter } from '../footer'
import { categories as postCategories, FAMILIES, type Family } from '../life/categories'
import { postList } from '../life/feed'
import { newsCategories, newsList } from '../life/news'
import { isPublic, postRecord, posts } from '../life/posts'
import { places } from '../map/places'
import { heading } from '../pictures/address'
import { appLink, type Call } from '../protocol/call'
import { now } from '../protocol/state'
import { banner, bar, categories, toChannel, type Page, type Title } from './modules'

/**
 * The keys are the family names plus news, so that LIST_PAGES[family] finds a family's channel; a
 * new family needs an id here. The shopping pages go on from 207 in the same page map, so the
 * numbers must not overlap. As object keys they turn into strings, which is how findPage looks
 * them up.
 */
export const LIST_PAGES = {
  life: 201,
  job: 202,
  house: 203,
  second: 204,
  community: 205,
  news: 206,
}

/**
 * The title is read from FAMILIES, so a family renamed there changes here too. lifefrom tells
 * which family the items belong to.
 */
export const postsOf = (call: Call, lifefrom: Family) => ({
  module: 'lifelist',
  lifefrom,
  life_title: FAMILIES[lifefrom].title,
  comment: 'show',
  items: postList(call, lifefrom),
})

/**
 * The categories are one shared constant, whereas the items are made for the call.
 */
export const newsOf = (call: Call) => ({
  module: 'news',
  cate_items: newsCategories,
  news_items: newsList(call),
})

/** The most viewed posts of a family. The title of the brief layout leads to the family's channel. */
export const recommendedPosts = (
  call: Call,
  lifefrom: Family,
  layout: '1' | '2',
  words: Title,
  count: number,
) => ({
  module: 'lifetuijian',
  lifefrom,
  default: layout,
  title: {
    style: 'show',
    title: words[1],
    photo: heading(...words),
    advlink: layout === '2' ? appLink(call, toChannel(LIST_PAGES[lifefrom])) : '',
  },
  items: posts()
    .filter(post => post.from === lifefrom && isPublic(post) && (post.closes ?? Infinity) > now())
    .sort((a, b) => b.views - a.views)
    .slice(0, count)
    .map(post => postRecord(post, call)),
})

/**
 * The title must match a category's letter for letter, and from=life is fixed, so it suits the
 * life family alone. 打听求助 is the fourth category, which gives tittxt=打听求助&cate_id=4&from=life.
 */
const toPosts = (title: string) => {
  // The assertion silences the compiler only: a title that matches nothing throws here, while the
  // page is being built.
  const { id } = postCategories.find(category => category.title === title)!
  return `/lifes/pages/postslist/postslist?tittxt=${title}&cate_id=${id}&from=life`
}

/**
 * Without an argument it takes the first known place, read afresh at each call. The list of places
 * must not be empty, or taking the fields apart throws.
 */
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
  lifeFooter,
]

/** A family's channel: its best post, and its list. */
const channelOf =
  (from: Family, line: string, hue: number): Page =>
  call => {
    // One subject serves both the bar's shared picture and the banner.
    const { title, subject } = FAMILIES[from]
    // Layout '1' leaves the recommendation's title unlinked, since its link would lead to this
    // same channel. Second-hand goods show two posts there, the other families one.
    return [
      bar(call, title, toChannel(LIST_PAGES[from]), subject),
      banner(call, [[title, line, subject, hue, '']]),
      recommendedPosts(
        call,
        from,
        '1',
        ['glowing-star', '本周精选', '街坊们看得最多'],
        from === 'second' ? 2 : 1,
      ),
      postsOf(call, from),
      lifeFooter,
    ]
  }

/**
 * News is no family of posts, so it has neither recommended posts nor a search box. The shell's
 * news page, id 127, shows the same list under another bar.
 */
const news: Page = call => [
  bar(call, '青澜资讯', toChannel(LIST_PAGES.news), 'newspaper'),
  banner(call, [['青澜资讯', '城里的新鲜事', 'newspaper', 215, '']]),
  newsOf(call),
]

/**
 * channelOf runs once per family as this loads and returns the page function, which then runs for
 * every call.
 */
export const listPages: Record<string, Page> = {
  [LIST_PAGES.life]: neighbours,
  [LIST_PAGES.job]: channelOf('job', '家门口的好工作', 215),
  [LIST_PAGES.house]: channelOf('house', '房东直发，随时看房', 150),
  [LIST_PAGES.second]: channelOf('second', '让闲置找到新主人', 30),
  [LIST_PAGES.community]: channelOf('community', '这个周末，一起出门', 330),
  [LIST_PAGES.news]: news,
}
