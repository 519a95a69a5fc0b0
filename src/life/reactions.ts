// Following a member and collecting a post. Each shows how it went and says whether it was done: the flag is the
// caller's to set. A like is `lmtinfdianzan` and then `noteLike`. What is done on one page shows on the others.
import { showModal } from '@/kit/notices/dialogs'
import { toast } from '@/kit/notices/toast'
import { isGood } from '@/service/client'
import { same, type Id } from '@/service/loose'
import { eventHub, onBusEvent, type Events } from '@/state/bus'
import { lmtinflifecollect } from './calls'
import { setLiked, type LifePost } from './records'

const REFUSED = '数据发生错误'

/** An empty text shows nothing. */
async function send(request: Parameters<typeof lmtinflifecollect>[0], done: string, refused: string) {
  const isDone = isGood(await lmtinflifecollect(request))
  toast(isDone ? done : refused)
  return isDone
}

/** Tells the other pages that show this member too. */
async function setFollowed(can_id: Id | undefined, status: 0 | 1, done: string, refused: string) {
  const isDone = await send({ type: 'life_member', can_id, status }, done, refused)
  if (isDone && can_id) eventHub.emit('followed', { uid: can_id, is_collect: status })
  return isDone
}

export const follow = (uid?: Id, { done = '关注成功', refused = REFUSED } = {}) =>
  setFollowed(uid, 1, done, refused)

/** Asks first. */
export const unfollow = async (uid?: Id, { question = '确定取消关注吗', refused = REFUSED } = {}) =>
  (await showModal(question)) && setFollowed(uid, 0, '取消关注成功', refused)

/** Tells the lists that hold a post, and those that are kept for later. An article is in none. */
export function tellLists({ life_id }: Partial<LifePost>, changed: Omit<Events['reacted'], 'life_id'> = {}) {
  if (life_id) eventHub.emit('reacted', { life_id, ...changed })
}

/** Notes a like or its end that the server has taken. */
export function noteLike(post: Partial<LifePost>, liked: boolean) {
  setLiked(post, liked)
  tellLists(post, { zan: post.zan, is_zan: post.is_zan })
}

/** Keeps listed posts in step when, on any page, their author is followed or they are liked or commented on. */
export function useReactions(posts: () => readonly LifePost[]) {
  onBusEvent('followed', ({ uid, is_collect }) => {
    for (const post of posts()) if (same(post.uid, uid)) post.is_follow = is_collect
  })
  onBusEvent('reacted', ({ life_id, ...changed }) => {
    for (const post of posts()) if (same(post.life_id, life_id)) Object.assign(post, changed)
  })
}

export const collect = (life_id?: Id) =>
  send({ type: 'life', can_id: life_id, status: 1 }, '收藏成功', REFUSED)

export const uncollect = (life_id?: Id, { refused = REFUSED } = {}) =>
  send({ type: 'life', can_id: life_id, status: 0 }, '取消收藏成功', refused)
