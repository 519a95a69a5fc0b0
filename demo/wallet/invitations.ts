// Who invited whom, and the red packets that an invited friend claims. Money is in cents.
import { findOrRegister, memberWithMobile } from '../account/register'
import { redeemCode, validMobile } from '../account/sms'
import { findMember } from '../members'
import { Answer, field, money, pageOf, refuse, signedIn, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import { daysAgo, now, state } from '../protocol/state'
import { givePacket, packetsOf, walletPacket } from './packets'
import { inDays } from './vouchers'

/** What an inviter earns for a friend who has ordered. */
export const INVITE_REWARD = 500

/**
 * Marks the packets given for an invitation. The `detail` call finds them by this text, so giving
 * and finding must share it.
 */
const SOURCE = '好友邀请'
const GIFTS = [
  { title: '好友见面红包', amount: 1000, least: 2500 },
  { title: '再来一单红包', amount: 500, least: 2000 },
]
/**
 * 1000 + 500 = 1500 cents, shown as 15 yuan both in the rules and as `total_money`.
 */
const GIFT_TOTAL = GIFTS.reduce((sum, gift) => sum + gift.amount, 0)

/**
 * The amounts follow the constants, but the 7 days are plain text and must be kept in step by hand
 * with `inDays(7)` in `invite_handle`.
 */
const RULES = `<ol><li>好友通过你的邀请领取，即得 <b>${GIFT_TOTAL / 100} 元</b>红包，7 天内有效。</li>
  <li>好友完成首单后，你将获得 <b>${INVITE_REWARD / 100} 元</b>赏金，48 小时内到账，可提现。</li>
  <li>每个手机号只能领取一次，邀请人数不设上限。</li></ol>`

// prettier-ignore
const SAMPLES: [inviter: number, friend: number, days: number, hasOrdered: boolean][] = [
  [1, 11, 140.2, true], [1, 12, 122.4, true], [1, 13, 95.1, true], [2, 14, 90.3, true], [1, 15, 74.3, true],
  [2, 16, 66.1, true], [1, 17, 51.2, true], [1, 18, 29.4, true], [1, 19, 15.1, true], [2, 21, 8.2, false],
  [1, 20, 4.3, false], [1, 22, 1.2, false],
]

/**
 * The samples run from oldest to newest and new invitations are pushed at the end. `invitationsOf`
 * relies on this order, as it only reverses the list and does not sort.
 */
const invitations = state(() =>
  SAMPLES.map(([inviter, friend, days, hasOrdered]) => ({
    inviter,
    friend,
    dateline: daysAgo(days),
    hasOrdered,
  })),
)

/** Newest first: those whose friend has ordered, or those still on the way. */
export const invitationsOf = ({ uid }: Member, hasOrdered: boolean) =>
  invitations()
    .filter(one => one.inviter === uid && one.hasOrdered === hasOrdered)
    .reverse()

/** A friend's first finished order earns the inviter the reward. */
export function countOrderOf({ uid }: Member) {
  // A friend has at most one invitation, since a second claim is refused, so the first match is
  // enough. Members who came without one are passed over, and later orders change nothing.
  const invitation = invitations().find(({ friend }) => friend === uid)
  if (invitation) invitation.hasOrdered = true
}

/** Last night's ranking: members, and how many friends each has brought. */
// prettier-ignore
const RANKING = [[22, 46], [15, 38], [18, 31], [21, 24], [14, 17], [11, 12], [16, 9], [1, 7], [19, 5], [12, 3]] as const

/**
 * Cuts a member down to what others may see of them, so that no other field of the record gets
 * into an answer.
 */
const card = ({ nickname, face }: Member) => ({ nickname, face })

export const invitationCalls: Calls = {
  'client/member/invite/invite'(call) {
    const member = signedIn(call)
    // For member 1 the samples hold seven friends who have ordered, which makes 35.00 and agrees
    // with the 7 in the ranking. `invite_ing` carries this number, while `invite_count` carries
    // the friends still on the way.
    const succeeded = invitationsOf(member, true).length
    return {
      invite_data: {
        invite_money: money(succeeded * INVITE_REWARD),
        invite_count: invitationsOf(member, false).length,
        invite_ing: succeeded,
      },
      ranks: RANKING.map(([uid, friends]) => ({
        member: card(findMember(uid)),
        invite_count: friends,
        invite_money: money(friends * INVITE_REWARD),
      })),
      share_url: `${call.site}#/pages/minecenter/newhongbao?pid=${member.uid}`,
      cfg: { intro_format: RULES },
    }
  },

  'client/member/invite/invitelog': call =>
    pageOf(call, invitationsOf(signedIn(call), field(call, 'status') !== '2')).map(one => ({
      member: card(findMember(one.friend)),
      money: money(one.hasOrdered ? INVITE_REWARD : 0),
      dateline: one.dateline,
    })),

  'client/member/invite/index': call => ({
    member: card(findMember(Number(field(call, 'pid')))),
    total_money: String(GIFT_TOTAL / 100),
    inviteCfg: { intro: RULES },
  }),

  'client/member/invite/invite_handle'(call) {
    const inviter = findMember(Number(field(call, 'pid')))
    const mobile = validMobile(field(call, 'mobile'))
    // Only looks the number up, without registering it, so a claim refused below leaves no new
    // account behind.
    const known = memberWithMobile(mobile)
    // Compares the objects themselves, so both lookups must give the same record for the same
    // member.
    if (known === inviter) refuse('不能领取自己的邀请')
    // For a number not yet registered `known?.uid` is undefined, which equals no friend's uid, so
    // the claim goes on.
    if (invitations().some(one => one.friend === known?.uid)) refuse('该手机号已经领取过了')
    // Redeemed after the other checks, so that a claim refused by them does not use up the code,
    // and before the registration, so that a wrong code creates no member.
    redeemCode(mobile, field(call, 'sms_code'))

    const { uid } = findOrRegister(mobile)
    invitations().push({ inviter: inviter.uid, friend: uid, dateline: now(), hasOrdered: false })
    // Each gift becomes a packet of its own, with its own minimum order.
    for (const gift of GIFTS) givePacket({ ...gift, uid, ltime: inDays(7), source: SOURCE })
    return new Answer({ uid })
  },

  'client/member/invite/detail': call => ({
    hongbaos: packetsOf(findMember(Number(field(call, 'uid'))))
      .filter(packet => packet.source === SOURCE)
      .map(walletPacket),
    down_link: `${call.site}waimai/index.html`,
  }),
}
