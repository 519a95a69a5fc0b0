// Every page of the app, as member 1 finds it in the demo city. A page without a row here does not compile.
import type { Page } from '@playwright/test'
import { FIRST_ID as FIRST_MEAL } from '../../demo/dinein/samples'
import { CHANNELS } from '../../demo/home/channels'
import { members, openSession } from '../../demo/members'
import { SAMPLE_ORDERS as ORDERS } from '../../demo/orders/samples'
import { picture } from '../../demo/pictures/address'
import type { pages } from '../../src/app/pages'
import { routeTo, type Query } from '../../src/kit/navigation/route'

/**
 * Taken from the app's own page table through a type-only import, so none of the app is loaded at
 * run time. A row for a path that the app does not have is a type error too.
 */
export type Path = keyof typeof pages

/**
 * The query reaches the page through routeOf, and textOf looks for the text; pages.spec.ts reads
 * the rest itself. Without `failing`, a page must show the retry button both when refused and when
 * there is no server, and one tap must ask again for each endpoint that failed. The object form
 * sets the two cases apart, and a case left out of it means retry: { refusing: 'leaves' } closes
 * when refused but offers a retry when the server is absent.
 */
interface Visit {
  query?: Query
  /** A text of its own, a label or a placeholder. Where the page asks the server, one that only the answer brings. */
  shows: string
  /** The text stands alone, as where the title holds it too. */
  isWhole?: true
  /** It loads without a notice. */
  isQuiet?: true
  /**
   * What it does when its first load fails, unless it offers to try again:
   * - `asks nothing`: there is no first load.
   * - `does without`: it shows its text all the same, and works without what it asked for.
   * - `leaves`: it says why and closes.
   */
  failing?: Way | { refusing?: Way; absent?: Way }
}

/**
 * Use 'asks nothing' only as the whole value of `failing`. There the spec requires that no
 * endpoint was called and ends after the first visit; inside the object form it would be handled
 * like a page that must offer a retry. Pages with another value must call at least one endpoint.
 */
type Way = 'asks nothing' | 'does without' | 'leaves'

/**
 * Member 1's own number. The checkout row expects to read it on the page, while other rows hand it
 * over in their query.
 */
const mobile = '13800000001'
/**
 * Named like the query key, so rows can use the shorthand. The cart in freshPhone is filed under
 * the same id, which ties the stored dish to the store that the rows open.
 */
const shop_id = 1
const desk_id = 110
/**
 * The payment page gets its order as JSON text in a single query value. The title in it is also
 * the text that the row for payTwo looks for, so the two have to change together.
 */
const CARD = JSON.stringify({ from: 'peicard', card_id: 1, amount: '20', title: '配送月卡' })
/**
 * The host has to stay under .example: lineTo answers such addresses itself, so the web view rows
 * need no outside site. Those rows look for the host name as their text.
 */
const ELSEWHERE = 'https://news.example/'
/**
 * The cart row shows this title and yet asks the server nothing, so the text can only come from
 * this stored copy. The dish therefore has to carry its own title, photo, prices and store name.
 */
const DISH = {
  product_id: '10001',
  sku_id: '10001-0',
  title: '秘制酱大骨',
  photo: picture('meat-on-bone'),
  num: 1,
  price: '32.00',
  oldprice: '32.00',
  oldprices: '32.00',
  shopid: shop_id,
  shoptitle: '巷口小厨',
}

/** A script for each start. It leaves on the phone member 1's session and one dish in a cart, and nothing else. */
export function freshPhone(token = openSession(members()[0])) {
  // Dishes are filed by store and then by sku_id, here as 1 and then 10001-0. The cart is turned
  // into text here and once more as part of `stored`, because localStorage holds only strings:
  // when the script runs, the outer layer becomes an object and the cart is still text.
  const WmECart = JSON.stringify({ [shop_id]: { [DISH.sku_id]: DISH } })
  // The token must belong to a session that the city knows. By default each call opens a new one;
  // pages.spec.ts passes its own instead, since it has to enter that same token again after
  // resetCity.
  const stored = JSON.stringify({ WmECart, cuntoken: token })
  // An init script runs at every page load and in every frame. Clearing first removes what the
  // visit before has stored, and the test for the top window keeps a frame that loads later from
  // wiping storage while the app is using it. The JSON is pasted in as an object literal, and
  // Object.assign stores each of its keys as an item.
  return `if (window === top) { localStorage.clear(); Object.assign(localStorage, ${stored}) }`
}

// prettier-ignore
export const visits: Record<Path, Visit> = {
  // Home
  '/pages/index/index': { shows: '甜品饮品' },
  '/pages/index/allchannel': { query: { id: CHANNELS.food }, shows: '家常小炒', failing: { refusing: 'leaves' } },

  // The life shell
  '/lifes/pages/home/home': { shows: '逛逛青澜' },
  '/lifes/pages/index/allpages/index': { shows: '我的', isWhole: true }, // Its footer loads by itself.
  '/lifes/pages/index/index': { shows: '逛逛青澜' },

  // Posts in lists, and people
  '/lifes/pages/home/search': { query: { title: '周末' }, shows: '阳台上的花都开了' },
  '/lifes/pages/map/map': { query: { latitude: 30.272, longitude: 120.158, name: '云杉大厦', address: '中山路88号' }, shows: '云杉大厦', failing: 'asks nothing' },
  '/lifes/pages/mine/mines': { shows: '九成新通勤自行车' },
  '/lifes/pages/mine/suggstFollew': { shows: '陈师傅' },
  '/lifes/pages/postslist/postslist': { query: { tittxt: '街坊动态' }, shows: '小店开张三周年' },
  '/lifes/pages/userhome/userhome': { query: { uid: 2 }, shows: '周远山', failing: { refusing: 'leaves' } },

  // A post’s own page
  '/lifes/pages/postdetails/postdetails': { query: { life_id: 1 }, shows: '湖滨公园的晚霞', failing: { refusing: 'leaves' } },
  '/lifes/pages/postdetails/report': { query: { life_id: 1 }, shows: '垃圾营销', failing: 'asks nothing' },
  '/lifes/pages/postdetails/video': { query: { video: '/videos/samples/1.webm' }, shows: '视频', failing: 'asks nothing' },
  '/lifes/pages/redpacket/redpacket': { query: { hongbao_id: 512 }, shows: '该红包已抢完' },

  // Publishing
  '/lifes/pages/posttie/index': { query: { from: 'house', cate_id: 11 }, shows: '学区房', failing: { refusing: 'leaves' } },
  '/lifes/pages/posttie/redbao': { query: { life_id: 20, from: 'life' }, shows: '塞钱进红包', failing: 'does without' },
  '/lifes/pages/posttie/searchlocal': { shows: '不显示位置', failing: 'asks nothing' },
  '/lifes/pages/posttie/tieshare': { query: { life_id: 1 }, shows: '帖子长图', isWhole: true },
  '/lifes/pages/posttie/xuantype': { query: { from: 'job' }, shows: '餐饮服务', isQuiet: true, failing: { refusing: 'leaves' } },
  '/lifes/pages/posttie/zhiding': { query: { life_id: 20 }, shows: '40 金币', failing: { refusing: 'leaves' } },

  // Messages
  '/lifes/pages/message/Chat': { query: { uid: 2 }, shows: '成交，周日见' },
  '/lifes/pages/message/CommentReply': { shows: '布丁下午三点以后常卖完' },
  '/lifes/pages/message/Praise': { shows: '赞了您的帖子' },
  '/lifes/pages/message/ShieldList': { shows: '青澜大学阿哲' },
  '/lifes/pages/message/message': { shows: '顺便带豆豆看看团子' },

  // Finding a store
  '/waimai/pages/product/product': { query: { product_id: 10001 }, shows: '老汤慢炖三小时' },
  '/waimai/pages/search/home': { query: { title: '饭' }, shows: '咖喱鸡肉饭' },
  '/waimai/pages/shop/activity': { query: { shop_id, adv_id: 12 }, shows: '清蒸鲈鱼' },
  '/waimai/pages/shop/coupon': { query: { shop_id }, shows: '聚餐券', failing: { refusing: 'leaves' } },
  '/waimai/pages/shop/map': { shows: '示例商家', failing: 'asks nothing' },
  '/waimai/pages/shopList/shopList': { shows: '青禾里生活超市' },

  // A store and its cart
  '/waimai/pages/cart/cart': { shows: '秘制酱大骨', failing: 'asks nothing' },
  '/waimai/pages/invitedan/invitedan': { shows: '好友邀请你一起点餐', failing: 'asks nothing' },
  '/waimai/pages/moreorder/moreorder': { shows: '添加订餐人', failing: 'asks nothing' },
  '/waimai/pages/shop/search': { query: { shop_id }, shows: '暂无搜索内容' },
  '/waimai/pages/shop/shop': { query: { shop_id }, shows: '店长推荐' },

  // From the checkout to the order
  '/waimai/pages/order/addnotes': { shows: '口味、偏好等要求', failing: 'asks nothing' },
  '/waimai/pages/order/choosehongbao': { shows: '不使用红包', failing: 'asks nothing' },
  '/waimai/pages/order/chooseyouhui': { shows: '不使用优惠券', failing: 'asks nothing' },
  '/waimai/pages/order/orderdetails': { query: { order_id: ORDERS.delivering }, shows: '骑手正在配送' },
  '/waimai/pages/order/tjorder': { query: { shop_id }, shows: mobile, failing: { refusing: 'leaves' } },

  // After the order
  '/pages/order/orderlist': { shows: '等待支付' },
  '/pages/order/orderlists': { shows: '暂无数据', failing: 'asks nothing' },
  '/waimai/pages/order/complaint': { query: { order_id: ORDERS.finished, is_who: 1, staff_id: 1 }, shows: '请输入您的投诉建议', failing: 'asks nothing' },
  '/waimai/pages/order/evaluate': { query: { order_id: ORDERS.finished }, shows: '砂锅炖牛腩' },
  '/waimai/pages/order/myEvaluation': { query: { comment_id: 51_006 }, shows: '桂花香很足' },
  '/waimai/pages/order/orderrefund': { query: { order_id: ORDERS.delivering }, shows: '收到商品破损', failing: 'does without' },
  '/waimai/pages/order/tkprogress': { query: { order_id: ORDERS.refundRefused }, shows: '饺子已经下锅' },
  '/waimai/pages/red/share': { query: { order_id: ORDERS.finished }, shows: '下单分享红包' },
  '/waimai/pages/rider/home': { query: { staff_id: 1 }, shows: '赵一帆' },
  '/waimai/pages/rider/rewardDetail': { query: { staff_id: 1 }, shows: '桂花巷阿岚' },

  // At the table
  '/waimai/pages/dine/explain': { shows: '如何添加堂食商品', failing: 'asks nothing' },
  '/waimai/pages/dine/index': { query: { shop_id }, shows: '包间1' },
  '/waimai/pages/dine/order': { query: { shop_id, desk_id }, shows: '秘制酱大骨' },
  '/waimai/pages/dine/orderDetail': { query: { order_id: FIRST_MEAL }, shows: '蒜蓉西兰花' },
  '/waimai/pages/dine/orderList': { shows: '阿澜一人食小火锅' },
  '/waimai/pages/dine/search': { query: { shop_id, desk_id }, shows: '没有找到相关结果' },

  // Signing in
  '/pages/mine/agreement': { shows: '一、账号' },
  '/pages/mine/forgetpassword': { shows: '请输入新密码', failing: 'asks nothing' },
  '/pages/mine/getpassword': { shows: '验证码发送至', failing: 'asks nothing' },
  '/pages/mine/login': { shows: '欢迎登录', failing: 'asks nothing' },
  '/pages/mine/register': { shows: '未注册的手机号验证后将自动注册', failing: 'asks nothing' },
  '/pages/mine/verificationCode': { query: { mobile, sms_code: 0 }, shows: '输入验证码', failing: 'asks nothing' },
  '/pages/mine/vwChat': { shows: '请输入要绑定的手机号', failing: 'asks nothing' },
  '/lifes/pages/bindauto/bindauto': { shows: '获取绑定手机号授权', failing: 'asks nothing' },
  '/lifes/pages/getAuthorize/getAuthorize': { shows: '授权登录', failing: 'asks nothing' },
  '/lifes/pages/login/index': { shows: '密码', failing: 'asks nothing' },

  // The profile
  '/pages/minecenter/cropimg': { query: { imgsrc: picture('panda') }, shows: '选取', failing: 'asks nothing' },
  '/pages/minecenter/updatename': { query: { nickname: '林小满' }, shows: '请设置您独一无二的昵称', failing: 'asks nothing' },
  '/pages/minecenter/updatepassword': { query: { mobile }, shows: '验证码发送至', failing: 'asks nothing' },
  '/pages/minecenter/updatephone': { query: { mobile }, shows: '下次登录使用新手机号登录', failing: 'asks nothing' },
  '/pages/minecenter/userinfo': { shows: '林小满' },

  // The user centre, invitations and rewards
  '/pages/minecenter/cashwithdrawal': { shows: '提现到余额' },
  '/pages/minecenter/invitefriend': { shows: '社区王老师' },
  '/pages/minecenter/minecenter': { shows: '林小满' },
  '/pages/minecenter/moneyreward': { shows: '分享店铺，好友下单' },
  '/pages/minecenter/newhongbao': { query: { pid: 2 }, shows: '周远山' },
  '/pages/minecenter/tc': { shows: '将赏金提现至', failing: 'asks nothing' },
  '/pages/minecenter/userrecord': { shows: '画画的小鹿' },
  '/pages/red/newComer': { shows: '新人专享红包' },

  // The wallet
  '/pages/minepack/balance': { shows: '支付订单(1004)' },
  '/pages/minepack/charge': { shows: '送8元余额' },
  '/pages/minepack/coupon': { shows: '进店有礼' },
  '/pages/minepack/exchangehongbao': { shows: '输入正确的兑换码', failing: 'asks nothing' },
  '/pages/minepack/historycoupon': { shows: '下午茶券' },
  '/pages/minepack/historyhongbao': { shows: '周末红包' },
  '/pages/minepack/hongbao': { shows: '聚餐大红包' },
  '/pages/minepack/jifen': { shows: '评价订单' },
  '/pages/minepack/result': { query: { isOk: 0 }, shows: '提现申请已提交', failing: 'asks nothing' },
  '/pages/minepack/withdraw': { shows: '可提现金额20元' },

  // Points, cards, packages and partners
  '/pages/hbtaocan/distributionvip': { shows: '0.00' },
  '/pages/hbtaocan/hbtaocan': { shows: '套餐红包' },
  '/pages/hbtaocan/historytc': { shows: '5.00元红包x4个' },
  '/pages/hbtaocan/payvipcard': { shows: '配送季卡' },
  '/pages/hbtaocan/qiandao': { shows: '每天可签到一次' },
  '/pages/integralactivity/changelog': { shows: '-200积分' },
  '/pages/integralactivity/coupon': { shows: '积分兑换优惠券', failing: 'asks nothing' },
  '/pages/integralactivity/hongbao': { query: { id: 1 }, shows: '3元通用红包' },
  '/pages/integralactivity/luckydraw': { shows: '蓝牙耳机' },
  '/pages/integralactivity/peicar': { query: { id: 2 }, shows: '配送月卡' },
  '/pages/integralactivity/winningrecord': { shows: '珍珠奶茶' },
  '/pages/partner/mycollection': { shows: '胡子船长汉堡披萨' },
  '/pages/partner/recruit': { shows: '加入合伙人须知', failing: 'asks nothing' },

  // Notices
  '/pages/leaveMessage/index': { shows: '发送给微信好友', failing: 'asks nothing' },
  '/pages/mineaddress/mesdetails': { query: { message_id: 1 }, shows: '本期奖池' },
  '/pages/mineaddress/usermes': { shows: '雨天配送提醒' },

  // Position and addresses
  '/pages/addr/cities': { shows: '上海', failing: 'asks nothing' },
  '/pages/addr/search': { shows: '取消', failing: 'asks nothing' },
  '/pages/addr/selectReceive': { shows: '附近地址', failing: 'does without' },
  '/pages/mineaddress/editaddress': { query: { addr_id: 1 }, shows: '梧桐里小区' },
  '/pages/mineaddress/useraddress': { shows: '云杉大厦' },
  '/waimai/pages/order/editaddress': { query: { shop_id, addr_id: 1 }, shows: '梧桐里小区' },
  '/waimai/pages/order/orderaddress': { query: { shop_id }, shows: '超出配送范围' },

  // Paying
  '/pages/payment/friendPay': { shows: '快帮人家付款吧', failing: 'asks nothing' },
  '/pages/payment/pay': { query: { order_id: ORDERS.unpaid }, shows: '36.00', failing: { refusing: 'leaves' } },
  '/pages/payment/payTwo': { query: { order: CARD }, shows: '配送月卡', failing: 'leaves' }, // The cards on sale, in its place.
  '/pages/payment/wxjspay': { shows: '订单编号', failing: 'asks nothing' },

  // Other sites
  '/pages/webview/webview': { query: { link: ELSEWHERE }, shows: 'news.example', failing: 'asks nothing' },
  '/lifes/pages/vhwebview/vhwebview': { query: { login_url: ELSEWHERE }, shows: 'news.example', failing: 'asks nothing' },
  '/lifes/pages/webview/webview': { query: { login_url: ELSEWHERE }, shows: 'news.example', failing: 'asks nothing' },
}

/**
 * pages.spec.ts puts this behind the # of the address. A row without a query passes undefined on
 * to routeTo.
 */
export const routeOf = (path: Path) => routeTo(path, visits[path].query)

/** The page's text, wherever it stands on the page on top. */
export function textOf(page: Page, path: Path) {
  const { shows, isWhole } = visits[path]
  // One partial match per attribute, joined by commas into a selector that accepts any of them.
  // The text stands between double quotes, so `shows` must not hold a double quote or a backslash.
  const named = ['aria-label', 'placeholder', 'alt', 'title'].map(name => `[${name}*="${shows}"]`)
  // When isWhole is missing, a part of an element's text is enough; when it is true, the whole
  // text must match, so a longer title that holds the words no longer counts. The attributes are
  // matched in part either way.
  const found = page.getByText(shows, { exact: isWhole }).or(page.locator(named.join()))
  // Hidden copies are dropped before the first match is taken, otherwise a hidden one could stand
  // in for the visible text. Taking the first is needed because an expectation on a locator with
  // several matches fails. The search runs anew at each use, so the spec can build this once,
  // before the app is opened, and use it for all visits.
  return page.locator('main[aria-hidden=false]').locator(found).filter({ visible: true }).first()
}
