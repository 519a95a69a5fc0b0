// The platform's own news, newest first.
import { picture, poster } from '../pictures/address'
import { pageOf, refuse, type Call, type Calls } from '../protocol/call'
import { filterIn } from '../protocol/filters'
import { now, state } from '../protocol/state'
import { ago } from './posts'
import { sampleComments } from './sampleComments'

/**
 * No article carries '0'; it stands for no restriction. The ids are strings, as in the sketches,
 * because `detailCalls` finds the title by strict comparison.
 */
export const newsCategories = [
  { cate_id: '0', title: '全部' },
  { cate_id: '1', title: '城事' },
  { cate_id: '2', title: '出行' },
  { cate_id: '3', title: '文体' },
]
/**
 * The values that `newsList` lets `cate_id` take. A new category has to be entered in the list
 * above to be among them.
 */
const categoryIds = newsCategories.map(({ cate_id }) => cate_id)

// prettier-ignore
const sketches: [cate_id: string, title: string, subject: string, lead: string, rest: string, video?: 1 | 2][] = [
  ['1', '环湖绿道全线贯通，周末可以骑行一整圈', 'bicycle', '随着北岸最后八百米栈桥完工，全长十二公里的环湖绿道今天起全线开放。', '绿道分设步行道和骑行道，沿途有六座驿站，提供饮水、打气和简单维修。照明开到晚上十点半。', 2],
  ['3', '市图书馆夜间阅览室开放到晚上十点', 'books', '本周起，市图书馆二楼阅览室延长开放至晚上十点，一百八十个座位都配有台灯和插座。', '读者凭借书证即可入内，无需预约。每周五晚还有一场读书会，首期共读《青澜旧事》。'],
  ['1', '老街口夜市回来了，六十个摊位等你来逛', 'red-paper-lantern', '停业整修三个月后，老街口夜市昨晚重新亮灯，第一晚就迎来上万名市民。', '六十个摊位分为小吃、手作和旧书三个区，每天傍晚六点开市。周边车位紧张，建议乘公交前往。'],
  ['2', '7路公交延伸至星火科技园，早高峰加密班次', 'bus', '下周一起，7路公交的终点站由青澜大学延伸至星火科技园，新增三个站点。', '早高峰的发车间隔由十分钟缩短到六分钟，末班车推迟到晚上十点，票价不变。'],
  ['3', '青澜大学秋季音乐会向市民免费开放', 'violin', '青澜大学交响乐团的秋季音乐会将于本周六晚七点在湖滨公园草坪举行。', '演出约九十分钟，市民可自带坐垫免费入场。如遇下雨，改在学校大礼堂。'],
  ['1', '南门菜市场改造完成，新增便民修补摊', 'leafy-green', '南门菜市场今早重新开门：通道宽了，地面干了，老摊主们也都回来了。', '入口处新设配钥匙、改裤脚、修鞋三个便民摊位，收费标准统一上墙。'],
  ['2', '锦绣路周三起半幅施工，这份绕行指南请收好', 'construction', '因更换供水管道，锦绣路周三起半幅封闭，工期约两周。', '早晚高峰建议绕行南门大街，沿线公交站点不变。'],
  ['3', '青澜半程马拉松开放报名，赛道首次绕湖一周', 'running-shoe', '第六届青澜半程马拉松今天上午开放报名，名额八千个。', '起点设在青澜广场，另有三公里亲子跑，六岁以上的孩子都能参加。', 1],
  ['1', '全市十二个社区食堂开始供应晚餐', 'pot-of-food', '本月起，全市十二个社区食堂增设晚餐，两荤一素十二元。', '六十岁以上的居民再减三元，行动不便的可以请志愿者送餐上门。'],
  ['2', '公共自行车新增四十个站点，头一小时免费', 'bicycle', '新一批六百辆公共自行车已经上路，站点多在小区门口和公交站旁。', '新车加装了儿童座椅接口和夜间车灯，头一小时仍然免费。'],
  ['3', '老街口皮影戏班重开，每周日下午两场', 'performing-arts', '歇了八年的老街口皮影戏班重新开锣，首演剧目是《白鹭传》。', '演出结束后，孩子们可以到幕后亲手试一试。'],
  ['1', '桂花进入盛花期，这五条街最香', 'blossom', '园林部门介绍，全市三万株桂花本周进入盛花期，可持续十天左右。', '桂花巷、梧桐街、环湖东路、学府路和锦绣路最值得一走，清晨香气最浓。'],
  ['2', '白鹭山周末专线开通，四十分钟直达山脚', 'mountain', '白鹭山周末专线本周六开通，从青澜广场发车，每半小时一班。', '票价五元，末班车傍晚六点从山脚返回。'],
]

/**
 * The position of a sketch decides its id, age, hue and views, so inserting one in the middle
 * shifts all that follow. New sketches at the end leave the existing ones as they are.
 */
export const articles = state(() =>
  sketches.map(([cate_id, title, subject, lead, rest, video], index) => {
    // The first sketch is 901, the second 902. `newsRecord` takes 900 off for its `id`, giving '1'
    // and '2', and keeps the full number as `news_id`, which is the one that `findArticle` needs.
    const id = 901 + index
    // One hour apart, starting an hour ago: the third sketch is three hours old. The array is thus
    // newest first from the start, and `newsList` relies on that instead of sorting.
    const dateline = now() - (index + 1) * 3600
    // The hue alternates, 14 for the first article and 205 for the second, so that neighbours in
    // the list differ.
    const figure = `<img src="${poster(subject, { height: 420, hue: index % 2 ? 205 : 14 })}" alt="" width="750" height="420">`
    // An article with a video gets a blank line in its markup where the others have the picture.
    // `video` stays undefined without one, which `newsRecord` turns into type '0' and an empty
    // address. The views are spread by a fixed formula, so they are the same after each start: the
    // sixth article has 860 + 4885 % 4000 = 1745.
    return {
      id,
      cate_id,
      title,
      dateline,
      cover: picture(subject),
      source: '青澜日报',
      markup: `<b>本报讯</b> ${lead}${video ? '\n\n' : figure}${rest}`,
      video: video && `/videos/samples/${video}.webm`,
      views: 860 + ((index * 977) % 4000),
      comments: sampleComments(id, dateline),
    }
  }),
)

/**
 * Derived from the builder above, so a field added there is known here at once.
 */
type Article = ReturnType<typeof articles>[number]

/**
 * Callers get an article or the call ends in `refuse`, so they needn't check. An id that isn't a
 * number equals none and is refused as well.
 */
export const findArticle = (id: number) =>
  articles().find(article => article.id === id) ?? refuse('资讯不存在或已删除')

/** An article as lists carry it. */
export const newsRecord = ({ id, cate_id, title, video, cover, source, views, ...article }: Article) => ({
  id: String(id - 900),
  news_id: String(id),
  cate_id,
  title,
  views,
  thumb: cover,
  from: source,
  type: video ? '1' : '0',
  video_url: video ?? '',
  comments: article.comments.length,
  dateline: ago(article.dateline),
})

/** The page of articles that a call asks for. Category 0 holds them all. */
export function newsList(call: Call) {
  const isInCategory = filterIn(call, 'cate_id', categoryIds)
  // Filtering keeps the order of the array, so the page is still newest first.
  const found = articles().filter(({ cate_id }) => isInCategory(cate_id))
  return pageOf(call, found).map(newsRecord)
}

/**
 * Lists don't count as views; only `news/news/detail` raises the number.
 */
export const newsCalls: Calls = { 'news/news/getNews': call => ({ items: newsList(call) }) }
