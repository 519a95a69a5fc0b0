// A post's own page: opened cold by a shared link, and by a tap in the feed.
import { findPost } from '../demo/life/posts'
import type { Phone } from './phone'

const POST = 1

/**
 * The outer call fixes address and text, and the inner function is the trial that the runner calls
 * with a new phone.
 */
export const openCold = (address: string, text: string) => async (phone: Phone) => {
  const firstContent = await phone.open(address, text)
  // The first content's time is the cutoff, so whatever finishes loading later is left out of the
  // sum.
  return {
    'KB before first content': (await phone.probe<number>('bytesBy', firstContent)) / 1000,
    'first content, ms (goal: 1.3 times the home page)': firstContent,
  }
}

export const openSharedPost = (site: string) =>
  openCold(`${site}#/lifes/pages/postdetails/postdetails?life_id=${POST}`, findPost(POST).content)

export const openFromFeed = (site: string) => async (phone: Phone) => {
  const { content } = findPost(2)
  await phone.open(`${site}#/lifes/pages/postslist/postslist?tittxt=街坊动态`, content)
  const taps = []
  for (let round = 0; round < 3; round++) {
    await phone.page.waitForTimeout(1500)
    // One tap is timed for both texts, and the wait ends with the later one.
    taps.push(await phone.tap(phone.page.getByText(content), '详情', '分享至'))
    // Waits until the list is back on top, because the next round taps the post there.
    await phone.tap('返回', '街坊动态')
  }
  const first = taps[0]!
  const last = taps.at(-1)!
  return {
    'first tap: page in place, ms (goal 150)': first[0],
    'first tap: with the server’s content, ms': first[1]!,
    'third tap: page in place, ms': last[0],
    'third tap: with the server’s content, ms': last[1]!,
  }
}
