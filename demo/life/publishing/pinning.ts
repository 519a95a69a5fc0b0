// Pinning a post that is already there, or making its pinning longer.
import { Answer, field, refuse, type Calls } from '../../protocol/call'
import { now } from '../../protocol/state'
import { book } from '../../wallet/ledger'
import { isPinned } from '../posts'
import { pinningOf, pinnings, pinPlacesIn } from './fees'
import { ownPost } from './own'
import { topUpAddress } from './topUp'

export const pinningCalls: Calls = {
  'life/life/stick'(call) {
    const { pinnedUntil, author } = ownPost(call)
    return {
      items: pinnings,
      top_time: String(pinnedUntil),
      gold: author.gold,
      charge_url: topUpAddress(call),
    }
  },

  'life/life/restick'(call) {
    const post = ownPost(call)
    const { gold, seconds } = pinningOf(field(call, 'stick_id'))
    // A post that is still pinned already holds a place, so it can be extended even when the
    // category is full.
    if (!isPinned(post) && pinPlacesIn(post.category) <= 0) refuse('帖子置顶名额已满')
    if (post.author.gold < gold) refuse('金币不足', '999')
    book(post.author, 'gold', -gold, '置顶帖子')
    // Time is added to whichever comes last: now for a lapsed pinning, approval for a post under
    // review, or the present end. With two days left, three more make five.
    post.pinnedUntil = Math.max(now(), post.approvedAt, post.pinnedUntil) + seconds
    return new Answer({ message: '置顶成功' })
  },
}
