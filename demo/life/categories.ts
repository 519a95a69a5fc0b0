// The five families of posts, each with its categories in groups, and the tags that its posts may carry.
import { refuse } from '../protocol/call'

/**
 * The order of the keys is the order of the family icons on the life home. LIST_PAGES and
 * tagTitles use the same keys.
 */
export const FAMILIES = {
  life: { title: '同城话题', subject: 'speech-balloon' },
  job: { title: '招聘求职', subject: 'briefcase' },
  house: { title: '房屋租售', subject: 'house-with-garden' },
  second: { title: '二手闲置', subject: 'package' },
  community: { title: '社区活动', subject: 'party-popper' },
}
export type Family = keyof typeof FAMILIES

export interface Category {
  id: number
  title: string
  from: Family
  group: { id: number; title: string }
}

/**
 * Names are split at single spaces, so a title can't contain one. Ids come from positions: 二手房 is
 * the eleventh name, in the fifth group, so it gets id 11 and group 105. Adding a name anywhere
 * but at the end renumbers those after it.
 */
const groups: [from: Family, title: string, categories: string][] = [
  ['life', '生活分享', '随手拍 美食探店 萌宠花草'],
  ['life', '邻里互助', '打听求助 失物招领 便民消息'],
  ['job', '门店岗位', '餐饮服务 零售配送'],
  ['job', '专业岗位', '技术设计 教育培训'],
  ['house', '买房', '二手房 新房'],
  ['second', '家用好物', '数码家电 家具母婴'],
  ['second', '兴趣出行', '乐器图书 出行代步'],
  ['community', '一起玩', '运动户外 亲子读书'],
  ['community', '一起帮', '志愿服务'],
]

/** Numbered from 1, and their groups from 101. */
export const categories: Category[] = groups
  .flatMap(([from, title, names], index) =>
    names.split(' ').map(name => ({ title: name, from, group: { id: 101 + index, title } })),
  )
  .map((category, index) => ({ id: index + 1, ...category }))

/**
 * An id that isn't a number arrives as NaN, which equals nothing, and is refused like an unknown
 * one.
 */
export const findCategory = (id: number) =>
  categories.find(category => category.id === id) ?? refuse('分类不存在')

export interface Tag {
  id: number
  title: string
  from: Family
  colour: string
}

/**
 * Given by position within a family, so a family can have at most five tags before a colour is
 * missing.
 */
const TAG_COLOURS = ['#f5392f', '#0075ff', '#16a559', '#8a5cf6', '#e08600']

const tagTitles: Record<Family, string> = {
  life: '急 周末去哪 好物推荐 今日份快乐 街坊福利',
  job: '急招 五险一金 包吃 双休',
  house: '急售 近地铁 学区房 精装修',
  second: '可小刀 九成新 自提 送货上门',
  community: '名额有限 免费 新手友好 带娃参加',
}

/**
 * Ids run on across the families: life takes 1 to 5, so 急招, the first of job, is 6, while its
 * colour starts again at the first.
 */
export const tags: Tag[] = Object.entries(tagTitles)
  .flatMap(([from, titles]) =>
    titles.split(' ').map((title, index) => ({ title, from: from as Family, colour: TAG_COLOURS[index]! })),
  )
  .map((tag, index) => ({ id: index + 1, ...tag }))
