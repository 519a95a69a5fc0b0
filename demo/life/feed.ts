// Everybody's posts in lists: the five tabs, categories, tags and the search.
import { CENTRE, metresBetween } from '../map/places'
import { picture } from '../pictures/address'
import { field, pageOf, type Call, type Calls } from '../protocol/call'
import { FAMILIES } from './categories'
import type { Post } from './model'
import { isPinned, isPublic, newestFirst, postRecord, posts } from './posts'
import { isTied, tiesTo } from './ties'

interface Tab {
  holds?: (post: Post, call: Call) => unknown
  /** The lowest comes first; among equals, the newest. */
  rank?: (post: Post, call: Call) => number
}

/** By `status`: all, popular, followed, nearby, videos. */
const tabs: Tab[] = [
  { rank: post => -Number(isPinned(post)) },
  { rank: post => -tiesTo('likes post', post.id).length },
  { holds: (post, call) => isTied(call.member, 'follows', post.author.uid) },
  { holds: post => post.place, rank: (post, call) => metresBetween(post.place!, call.position ?? CENTRE) },
  { holds: post => post.video },
]

function isAskedFor(post: Post, call: Call) {
  const { category, tags, title, content, place } = post
  const allows = (name: string, ...ids: number[]) => {
    const asked = field(call, name).split(',').map(Number).filter(Boolean)
    return !asked.length || asked.some(id => ids.includes(id))
  }
  const words = [title, content, category.title, place?.name, ...tags.map(tag => tag.title)].join('\n')
  return (
    allows('cate_id', category.id, category.group.id) &&
    allows('cat_id', category.group.id) &&
    allows('tag_id', ...tags.map(tag => tag.id)) &&
    words.includes(field(call, 'keyword').trim())
  )
}

/** The page of posts that a call asks for. */
export function postList(call: Call, from = field(call, 'from')) {
  const { holds = () => true, rank = () => 0 } = tabs[Number(field(call, 'status'))] ?? {}
  const found = posts()
    .filter(post => isPublic(post) && (!from || post.from === from))
    .filter(post => holds(post, call) && isAskedFor(post, call))
    .sort((a, b) => rank(a, call) - rank(b, call) || newestFirst(a, b))
  return pageOf(call, found).map(post => postRecord(post, call))
}

export const feedCalls: Calls = {
  'life/life/items': call => ({ items: postList(call) }),
  'life/life/hotsearch': () => ({ items: ['湖滨公园', '图书馆', '自行车', '周末', '猫', '夜市', '桂花'] }),
  'life/cate/from': () => ({
    items: Object.entries(FAMILIES).map(([from, { title, subject }], index) => ({
      id: String(index + 1),
      from,
      title,
      icon: picture(subject),
    })),
  }),
}
