// The trials of a list of posts.
import { manyPosts } from '../demo/life/many'
import { members, openSession } from '../demo/members'
import type { Phone } from './phone'

const LIST = '#/lifes/pages/postslist/postslist?tittxt=街坊动态'
const FIRST_AUTHOR = '桂花巷阿岚'

/** Gives the length of every frame. The posts come from the server ten at a time, as they are reached. */
export async function scrollPosts(phone: Phone, address: string) {
  manyPosts(1000)
  await phone.open(address + LIST, FIRST_AUTHOR)
  await phone.page.waitForTimeout(1500)
  return phone.probe<number[]>('scrollTo', '第1000帖', 100)
}

export async function likePost(phone: Phone, address: string) {
  const comments = manyPosts(20)[0]!.comments.length
  await phone.page.addInitScript(token => (localStorage.cuntoken = token), openSession(members()[0]))
  await phone.open(address + LIST, FIRST_AUTHOR)
  await phone.page.waitForTimeout(1500)
  // The first card's last line, with one like.
  const [shown] = await phone.tap('点赞 0', `分享1${comments}`)
  const answered = await phone.probe<number>('answerAfterTap', 'zan/zan')
  return { 'tap until the like is shown, ms': shown, 'of that, after its answer (goal 50)': shown - answered }
}
