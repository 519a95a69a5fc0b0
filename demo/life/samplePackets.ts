// The red packets on the sample posts: one for each condition, and one on every kind of post.
import { members } from '../members'
import type { Member } from '../protocol/member'
import { now } from '../protocol/state'
import type { Packet } from './model'

/**
 * Amounts are in hundredths of a yuan, and "taken" lists what has been grabbed so far, in order.
 */
type Sketch = Pick<Packet, 'title' | 'total' | 'shares'> & Partial<Packet> & { taken?: number[] }

// prettier-ignore
const sketches: Record<number, Sketch> = {
  2: { title: '三周年，谢谢街坊', total: 6600, shares: 20, needsComment: true, password: '桂花糖藕', taken: [420, 188, 666] },
  3: { title: '馆长请大家吃小鱼干', total: 1000, shares: 10, wait: 8, taken: [88, 131] },
  5: { title: '花开富贵', total: 3000, shares: 30, taken: [66, 120, 88, 188, 52, 99, 131, 45, 108, 76, 90] },
  12: { title: '一路顺风', total: 500, shares: 3, taken: [128, 266, 106] },
  31: { title: '帮忙转发，谢谢', total: 2000, shares: 10, isRandom: false, taken: [200] },
  41: { title: '看房有礼', total: 5000, shares: 25, isRandom: false },
  51: { title: '好车找新主人', total: 600, shares: 6, needsComment: true },
  61: { title: '跑完喝豆浆', total: 3000, shares: 15, taken: [218] },
}

export function samplePacket(postId: number, author: Member): Packet | undefined {
  if (!sketches[postId]) return
  // The grabbed amounts are split off here, so the spread below does not carry them into the
  // packet.
  const { taken = [], ...sketch } = sketches[postId]
  // Amounts go to these members in turn, so there must be at least as many members as amounts.
  const neighbours = members().filter(member => member.uid > 10 && member !== author)
  // The sketch is spread after the defaults and overrides them, as with the wait of 8 on post 3.
  // Grabs start five minutes ago, one second apart. Post 12's three add up to its whole 500.
  return {
    id: 500 + postId,
    isRandom: true,
    isPaid: true,
    needsComment: false,
    password: '',
    wait: 0,
    ...sketch,
    grabs: taken.map((amount, at) => ({ member: neighbours[at]!, amount, dateline: now() - 300 + at })),
  }
}
