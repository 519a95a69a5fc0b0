// Everybody's posts in lists: the five tabs, categories, tags and the search.
import { CENTRE, metresBetween } from '../map/places'
import { picture } from '../pictures/address'
import { field, pageOf, type Call, type Calls } from '../protocol/call'
import { choiceIn, filterIn } from '../protocol/filters'
import { categories, FAMILIES, tags, type Family } from './categories'
import type { Post } from './model'
import { isPinned, isPublic, newestFirst, postRecord, posts } from './posts'
import { isTied, tiesTo } from './ties'

/**
 * Both parts are optional: `postList` fills in a test that holds every post and a rank of 0, which
 * leaves the order to `newestFirst`.
 */
interface Tab {
  holds?: (post: Post, call: Call) => unknown
  /** The lowest comes first; among equals, the newest. */
  rank?: (post: Post, call: Call) => number
}

/** By `status`: all, popular, followed, nearby, videos. */
const tabs: Record<number, Tab> = {
  0: { rank: post => -Number(isPinned(post)) },
  1: { rank: post => -tiesTo('likes post', post.id).length },
  2: { holds: (post, call) => isTied(call.member, 'follows', post.author.uid) },
  3: {
    // This test runs before any ranking, which is why `rank` below may assert that the point
    // exists.
    holds: post => post.place?.point,
    // Without a position from the caller, distances are measured from `CENTRE`.
    rank: (post, call) => metresBetween(post.place!.point!, call.position ?? CENTRE),
  },
  4: { holds: post => post.video },
}

const ids = (all: { id: number }[]) => all.map(({ id }) => id)
const groupIds = categories.map(({ group }) => group.id)

/** The test for what a call asks for. */
function searchIn(call: Call) {
  // `cate_id` may name a category or a whole group, so the test below offers it both ids of a
  // post, while `cat_id` is compared with the group alone.
  const isInCategory = filterIn(call, 'cate_id', [...ids(categories), ...groupIds])
  const isInGroup = filterIn(call, 'cat_id', groupIds)
  const hasTag = filterIn(call, 'tag_id', ids(tags))
  const keyword = field(call, 'keyword').trim()

  return ({ category, tags, title, content, place }: Post) => {
    // The line breaks keep the fields apart: a keyword of one line can't match the end of a title
    // joined to the start of the content. An empty keyword is found in every post.
    const words = [title, content, category.title, place?.name, ...tags.map(tag => tag.title)].join('\n')
    return (
      isInCategory(category.id, category.group.id) &&
      isInGroup(category.group.id) &&
      hasTag(...ids(tags)) &&
      words.includes(keyword)
    )
  }
}

/** The page of posts that a call asks for, or those of one family. */
export function postList(call: Call, family?: Family) {
  // A `family` from the caller takes the place of this filter, so `from` in the call then has no
  // effect.
  const isInFamily = filterIn(call, 'from', Object.keys(FAMILIES))
  const { holds = () => true, rank = () => 0 } = choiceIn(call, 'status', tabs, tabs[0]!)
  const isAskedFor = searchIn(call)
  // The filters give a new array, so sorting leaves the stored posts in their order. Ranks are
  // subtracted and a difference of 0 falls through to `newestFirst`: in the first tab a pinned
  // post ranks -1 and the others 0, so the pinned come first, each part newest first.
  const found = posts()
    .filter(post => isPublic(post) && (family ? post.from === family : isInFamily(post.from)))
    .filter(post => holds(post, call) && isAskedFor(post))
    .sort((a, b) => rank(a, call) - rank(b, call) || newestFirst(a, b))
  // Records are built after paging, so only the posts on the page pay for counting likes and
  // looking up ties.
  return pageOf(call, found).map(post => postRecord(post, call))
}

/**
 * The ids of the families are their positions in `FAMILIES` counted from 1, so reordering that
 * object renumbers them.
 */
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
