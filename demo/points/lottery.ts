// The points lottery. Points and red packets arrive at once; goods wait to be claimed with a code.
import { randomInt } from 'node:crypto'
import { findMember } from '../members'
import { sticker } from '../pictures/address'
import { field, pageOf, refuse, signedIn, type Calls } from '../protocol/call'
import { daysAgo, now, state } from '../protocol/state'
import { book } from '../wallet/ledger'
import { ACTIVITY_IDS } from './exchanges'
import { giveReward, type Reward } from './rewards'

const LOTTERY_ID = '1'
/**
 * Goes into the rules' text, the lottery's answer and the booking, so one change here reaches all
 * three.
 */
const COST = 20
const RULES = `1. 每次抽奖消耗${COST}积分，次数不限。
2. 积分和红包即时到账。
3. 实物奖品请凭“中奖记录”中的领取码，到社区服务站领取。`

/** `lots` is its share of the drum. */
type Prize = { title: string; subject: string; lots: number; reward?: Reward; isBlank?: true }

/**
 * The lots add up to 100, so each is a percentage: the headphones come up in 2 of 100 draws. With
 * another total they would be plain shares.
 */
const PRIZES: Prize[] = [
  { title: '2元红包', subject: 'red-envelope', lots: 16, reward: { type: 'hongbao', amount: 2_00 } },
  { title: '珍珠奶茶', subject: 'bubble-tea', lots: 10 },
  { title: '10积分', subject: 'coin', lots: 24, reward: { type: 'jifen', amount: 10 } },
  { title: '蓝牙耳机', subject: 'headphone', lots: 2 },
  { title: '谢谢参与', subject: 'four-leaf-clover', lots: 26, isBlank: true },
  { title: '88积分', subject: 'money-bag', lots: 6, reward: { type: 'jifen', amount: 88 } },
  { title: '毛绒小熊', subject: 'teddy-bear', lots: 8 },
  { title: '电影票', subject: 'admission-tickets', lots: 8 },
]
/**
 * Repeats the prize objects themselves, one place for each lot, so a uniform pick from the drum
 * follows the shares.
 */
const DRUM = PRIZES.flatMap(prize => Array<Prize>(prize.lots).fill(prize))

/** For tests: the titles of the next draws' prizes. Once they are used up, chance decides. */
export const riggedDraws = state((): string[] => [])

/**
 * The upper bound of `randomInt` is exclusive, so codes run from 10000000 to 99999999 and have
 * eight digits. Status "0" marks a prize that is still to be claimed.
 */
const win = (uid: number, intro: string, dateline: number, isClaimed = true) => ({
  uid,
  intro,
  dateline,
  status: isClaimed ? '1' : '0',
  code: String(randomInt(1e7, 1e8)),
})

/** Newest first. */
const wins = state(() => [
  win(15, '毛绒小熊', daysAgo(0.1)),
  win(18, '蓝牙耳机', daysAgo(0.3)),
  win(12, '88积分', daysAgo(1.2)),
  win(1, '珍珠奶茶', daysAgo(2.4), false),
  win(17, '2元红包', daysAgo(3.1)),
  win(1, '电影票', daysAgo(40.2)),
])

/**
 * Ids follow the position in `PRIZES`, from 101 on. `indexOf` compares by identity, so this needs
 * an entry of that list, not a copy, which would get 100.
 */
const prizeRecord = (prize: Prize) => ({
  prize_id: String(PRIZES.indexOf(prize) + 101),
  title: prize.title,
  photo: sticker(prize.subject),
})

export const lotteryCalls: Calls = {
  'client/member/jifen/lottery': call => ({
    jifen: String(signedIn(call).points),
    winning: wins()
      .slice(0, 10)
      .map(({ uid, intro }) => ({ nickname: findMember(uid).nickname, intro })),
    detail: { lottery_id: LOTTERY_ID, integral: String(COST), intro: RULES, prizes: PRIZES.map(prizeRecord) },
    other: Object.entries(ACTIVITY_IDS).map(([type, huodong_id]) => ({ type, huodong_id })),
  }),

  'client/member/jifen/draw'(call) {
    const member = signedIn(call)
    if (field(call, 'lottery_id') !== LOTTERY_ID) refuse('活动不存在')
    // Paid before the draw, so a blank costs the same, and if booking throws, neither a rigged
    // title nor a prize is used up.
    book(member, 'points', -COST, '积分抽奖')
    const rigged = riggedDraws().shift()
    // With no rigged title, or one that fits no prize, the search finds nothing and the drum
    // decides.
    const prize = PRIZES.find(({ title }) => title === rigged) ?? DRUM[randomInt(DRUM.length)]!
    // Returns before the win is stored, so blanks stay out of the member's log and the list of
    // winners.
    if (prize.isBlank) return { ...prizeRecord(prize), type: 'empty' }
    if (prize.reward) giveReward(member, prize.reward, '抽奖')
    // Prizes with a reward were given on the line above and count as claimed. Goods have none and
    // are stored as waiting.
    wins().unshift(win(member.uid, prize.title, now(), Boolean(prize.reward)))
    return { ...prizeRecord(prize), type: prize.reward?.type ?? 'goods' }
  },

  'client/member/jifen/loadwinlog'(call) {
    const { uid } = signedIn(call)
    const own = wins().filter(win => win.uid === uid)
    return { items: pageOf(call, own) }
  },
}
