// Choosing a category, the composer's settings, and the new post.
import { Answer, field, refuse, signedIn, type Call, type Calls } from '../../protocol/call'
import { now, state } from '../../protocol/state'
import { book } from '../../wallet/ledger'
import { categories, FAMILIES, findCategory, tags, type Family } from '../categories'
import { posts } from '../posts'
import { feeFields, pinningOf, pinnings, pinPlacesIn, published } from './fees'
import { fixedFields, freeFields } from './forms'
import { topUpAddress } from './topUp'
import { writingIn } from './writing'

/** The seconds that the review of a post takes. */
const REVIEW = 15

/**
 * The counter is raised before it is read, so the first new post gets id 1001.
 */
const ids = state(() => ({ last: 1000 }))

/**
 * The category must belong to the family named in "from", so an id from another family is refused
 * even though it exists.
 */
function categoryIn(call: Call) {
  const category = findCategory(Number(field(call, 'cate_id')))
  return category.from === field(call, 'from') ? category : refuse('分类不存在')
}

export const createCalls: Calls = {
  'life/cate/items'(call) {
    const from = field(call, 'from')
    // An unknown family matches no category and is refused here, before the cast and the title
    // lookup that rely on a known one.
    const found = categories.filter(category => category.from === from)
    if (!found.length) refuse('帖子类型不存在')
    // The set keeps each group title once, in the order of first appearance, and groups with the
    // same title share one entry.
    return {
      from_title: FAMILIES[from as Family].title,
      items: [...new Set(found.map(({ group }) => group.title))].map(title => ({
        title,
        child: found
          .filter(({ group }) => group.title === title)
          .map(({ id, title }) => ({ cate_id: String(id), title })),
      })),
    }
  },

  'life/life/preinfo'(call) {
    const member = signedIn(call)
    const category = categoryIn(call)
    const { from } = category
    return {
      cate: { title: category.title, parent_id: String(category.group.id) },
      tags: tags.filter(tag => tag.from === from).map(({ id, title }) => ({ tag_id: String(id), title })),
      inherent_attr: fixedFields[from],
      add_attr: freeFields[from],
      life_stick: pinnings,
      last_top: pinPlacesIn(category),
      mobile: member.mobile,
      gold: String(member.gold),
      charge_url: topUpAddress(call),
      ...feeFields(member, from),
    }
  },

  'life/life/getgold': call => new Answer({ gold: String(signedIn(call).gold) }),

  'life/life/create'(call) {
    const author = signedIn(call)
    const category = categoryIn(call)
    const { from } = category
    const writing = writingIn(call, from)
    // A blank or zero stick_id means no pinning, while another number that is not on offer is
    // refused by pinningOf.
    const pinning = Number(field(call, 'stick_id')) ? pinningOf(field(call, 'stick_id')) : undefined
    if (pinning && pinPlacesIn(category) <= 0) refuse('帖子置顶名额已满')
    // Everything that can refuse the post runs before it is stored, so a failed booking leaves no
    // post behind. The fee is also worked out before the post is added to published(), or it would
    // use up its own free place. With the free post gone, a "life" post with one day of pinning
    // costs 5 + 8 = 13.
    book(author, 'gold', -feeFields(author, from).total_gold - (pinning?.gold ?? 0), '发布帖子')

    const id = ++ids().last
    const dateline = now()
    // Pinning is counted from approval, so the review does not eat into it: one day ends 86,415
    // seconds after creation.
    const approvedAt = now() + REVIEW
    published().push({ member: author, from, dateline })
    posts().push({
      id,
      from,
      category,
      author,
      dateline,
      approvedAt,
      ...writing,
      pinnedUntil: pinning ? approvedAt + pinning.seconds : 0,
      views: 0,
      closed: false,
      comments: [],
      signUps: [],
    })
    return new Answer({ message: '发布成功', data: { life_id: String(id) } })
  },
}
