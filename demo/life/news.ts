// The platform's own news, newest first.
import { picture } from '../pictures/address'

export const newsCategories = [
  { cate_id: '0', title: '全部' },
  { cate_id: '1', title: '城事' },
  { cate_id: '2', title: '出行' },
  { cate_id: '3', title: '文体' },
]

const articles = [
  ['1', '环湖绿道全线贯通，周末可以骑行一整圈', 'bicycle'],
  ['3', '市图书馆夜间阅览室开放到晚上十点', 'books'],
  ['1', '老街口夜市回来了，六十个摊位等你来逛', 'red-paper-lantern'],
  ['2', '7路公交延伸至星火科技园，早高峰加密班次', 'bus'],
  ['3', '青澜大学秋季音乐会向市民免费开放', 'violin'],
  ['1', '南门菜市场改造完成，新增便民修补摊', 'leafy-green'],
] as const

export const news = articles.map(([cate_id, title, subject], index) => ({
  id: String(index + 1),
  news_id: String(901 + index),
  ...{ cate_id, title, type: '0', thumb: picture(subject), from: '青澜日报' },
  views: 860 + ((index * 977) % 4000),
  comments: 4 + index * 3,
  dateline: `${index + 1}小时前`,
}))
