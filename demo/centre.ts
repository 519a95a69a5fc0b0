// The user centre: a member's summary, and the entries that this site has configured.
import { unreadNotices } from './notices'
import { icon, sticker } from './pictures/address'
import { appLink, money, type Call, type Calls } from './protocol/call'
import type { Member } from './protocol/member'
import { cardsOf } from './wallet/cards'
import { coupons } from './wallet/coupons'
import { packetsOf } from './wallet/packets'
import { isSpendable } from './wallet/vouchers'

/**
 * Answers the member page with two parts: figures about the member, gathered anew from the wallet,
 * coupon and notice modules at each call, and a fixed menu of tiles and rows. The figures need a
 * member, the menu does not. Coupons are counted only where this member can still spend them. The
 * mobile number leaves here masked: digits four to seven are replaced, so 13800000001 becomes
 * 138****0001.
 */
const summary = (member: Member) => ({
  uid: member.uid,
  face: member.face,
  nickname: member.nickname,
  mobile: member.mobile.replace(/(?<=^\d{3})\d{4}/, '****'),
  money: money(member.balance),
  hongbao_count: packetsOf(member).length,
  coupon_count: coupons().filter(coupon => isSpendable(coupon, member)).length,
  jifen: member.points,
  msg_new_count: unreadNotices(member).length,
  have_peicard: cardsOf(member).length,
})

/**
 * A row's target decides its shape. One that starts with a slash becomes the type "link" with an
 * address built for this call; any other word, such as "peicard", is itself the type, and the row
 * then has no link.
 */
function entries(call: Call) {
  const tile = (title: string, subject: string, type: string) => ({ type, title, photo: sticker(subject) })
  /** `to` is a type that the app knows, or a route of the app. */
  const row = (title: string, iconName: string, to: string, intro = '') => ({
    ...(to.startsWith('/') ? { type: 'link', link: appLink(call, to) } : { type: to }),
    title,
    intro,
    photo: icon(iconName, 'ff6a2b'),
  })
  // The first group holds tiles, which have neither intro nor link; the other two hold rows.
  return [
    [
      tile('收货地址', 'house-with-garden', 'addr'),
      tile('我的收藏', 'glowing-star', 'collect'),
      tile('邀请好友', 'wrapped-gift', 'invite'),
      tile('我的赏金', 'money-bag', 'reward'),
      tile('积分抽奖', 'ferris-wheel', 'lottery'),
    ],
    [
      row('余额充值', 'wallet', '/pages/minepack/charge', '充100送8元'),
      row('余额提现', 'landmark', '/pages/minepack/withdraw'),
      row('兑换红包', 'ticket', '/pages/minepack/exchangehongbao', '试试兑换码 LUMETRA'),
      row('配送会员卡', 'bike', 'peicard', '每单减配送费'),
      row('红包套餐', 'package', 'hongbaopackage'),
      row('积分兑红包', 'coins', '/pages/integralactivity/hongbao?id=1'),
      row('积分兑配送卡', 'credit-card', '/pages/integralactivity/peicar?id=2'),
      row('到店点餐', 'utensils', '/waimai/pages/dine/index?shop_id=1', '选桌下单'),
      row('堂食订单', 'receipt-text', '/waimai/pages/dine/orderList'),
    ],
    [
      row('新人礼包', 'gift', '/pages/red/newComer'),
      row('好友的邀请', 'mail-open', '/pages/minecenter/newhongbao?pid=2', '新用户领红包'),
      row('合伙人招募', 'handshake', 'staff_signup', '商家入驻、骑手加盟'),
      row('积分兑优惠券', 'tickets', '/pages/integralactivity/coupon', '样例页'),
      row('给我们留言', 'message-square-text', '/pages/leaveMessage/index'),
      { ...row('联系客服', 'headset', 'kefu', '9:00-21:00'), phone: '4000000000' },
    ],
  ]
}

/**
 * Nobody has to be signed in here: without a member the detail shrinks to uid 0, while the site
 * part is sent in full.
 */
export const centreCalls: Calls = {
  'client/member/my_center': call => ({
    detail: call.member ? summary(call.member) : { uid: 0 },
    site: { have_signin: '1', customModule: entries(call) },
  }),
}
