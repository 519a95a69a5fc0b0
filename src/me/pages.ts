// The pages of this room, each with its title and bar.
import type { PageList } from '@/kit/navigation/pageList'

// prettier-ignore
export const mePages = {
  // Signing in
  '/pages/mine/agreement': { title: '用户协议', bar: 'none', page: () => import('./signin/AgreementPage.vue') },
  '/pages/mine/forgetpassword': { title: '忘记密码', bar: 'none', page: () => import('./password/RecoveryPage.vue') },
  '/pages/mine/getpassword': { title: '找回密码', bar: 'none', page: () => import('./password/FixedNumberPage.vue') },
  '/pages/mine/login': { title: '登录', bar: 'none', page: () => import('./signin/PasswordSignInPage.vue') },
  '/pages/mine/register': { title: '登录', bar: 'none', page: () => import('./signin/NumberPage.vue') },
  '/pages/mine/verificationCode': { title: '获取验证码', bar: 'none', page: () => import('./signin/CodePage.vue') },
  '/pages/mine/vwChat': { title: '微信绑定', bar: 'none', page: () => import('./signin/BindingStubPage.vue') },
  '/lifes/pages/bindauto/bindauto': { bar: 'white', background: '#f5f5f5', page: () => import('./signin/outside/BindNumberPage.vue') },
  '/lifes/pages/getAuthorize/getAuthorize': { bar: 'white', background: '#f5f5f5', page: () => import('./signin/outside/AuthorizePage.vue') },
  '/lifes/pages/login/index': { title: '账号登录', bar: 'white', background: '#fff', page: () => import('./signin/LifeSignInPage.vue') },

  // The profile
  '/pages/minecenter/cropimg': { title: '图片截屏', bar: 'none', page: () => import('./profile/avatar/CropPage.vue') },
  '/pages/minecenter/updatename': { title: '修改昵称', bar: 'none', page: () => import('./profile/NicknamePage.vue') },
  '/pages/minecenter/updatepassword': { title: '修改密码', bar: 'none', page: () => import('./password/ChangePasswordPage.vue') },
  '/pages/minecenter/updatephone': { title: '换绑手机号', bar: 'none', page: () => import('./profile/PhonePage.vue') },
  '/pages/minecenter/userinfo': { title: '个人资料', bar: 'none', page: () => import('./profile/ProfilePage.vue') },

  // The user centre, invitations and rewards
  '/pages/minecenter/cashwithdrawal': { title: '提现记录', bar: 'white', page: () => import('./rewards/WithdrawalsPage.vue') },
  '/pages/minecenter/invitefriend': { title: '邀请好友', bar: 'none', page: () => import('./invite/InvitePage.vue') },
  '/pages/minecenter/minecenter': { title: '个人中心', bar: 'none', page: () => import('./centre/CentrePage.vue') },
  '/pages/minecenter/moneyreward': { title: '我的赏金', bar: 'immersive', page: () => import('./rewards/RewardsPage.vue') },
  '/pages/minecenter/newhongbao': { title: '新人红包', bar: 'none', page: () => import('./invite/InviteePage.vue') },
  '/pages/minecenter/tc': { title: '立即提现', bar: 'none', page: () => import('./rewards/WithdrawalPage.vue') },
  '/pages/minecenter/userrecord': { title: '我的战绩', bar: 'none', page: () => import('./invite/RecordsPage.vue') },
  '/pages/red/newComer': { page: () => import('./vouchers/NewcomerPage.vue') },

  // The wallet
  '/pages/minepack/balance': { title: '我的余额', bar: 'none', page: () => import('./wallet/BalancePage.vue') },
  '/pages/minepack/charge': { title: '充值', bar: 'none', page: () => import('./wallet/RechargePage.vue') },
  '/pages/minepack/coupon': { title: '我的优惠券', bar: 'none', page: () => import('./vouchers/CouponsPage.vue') },
  '/pages/minepack/exchangehongbao': { title: '兑换红包', bar: 'none', page: () => import('./vouchers/RedeemPage.vue') },
  '/pages/minepack/historycoupon': { title: '历史优惠券', bar: 'none', page: () => import('./vouchers/SpentCouponsPage.vue') },
  '/pages/minepack/historyhongbao': { title: '历史红包', bar: 'none', page: () => import('./vouchers/SpentPacketsPage.vue') },
  '/pages/minepack/hongbao': { title: '我的红包', bar: 'none', page: () => import('./vouchers/PacketsPage.vue') },
  '/pages/minepack/jifen': { title: '我的积分', bar: 'none', page: () => import('./wallet/PointsPage.vue') },
  '/pages/minepack/result': { title: '结果详情', bar: 'none', page: () => import('./wallet/ResultPage.vue') },
  '/pages/minepack/withdraw': { title: '提现', bar: 'none', page: () => import('./wallet/WithdrawPage.vue') },

  // Points, cards, packages and partners
  '/pages/hbtaocan/distributionvip': { title: '我的配送会员卡', bar: 'none', page: () => import('./cards/MyCardsPage.vue') },
  '/pages/hbtaocan/hbtaocan': { title: '红包套餐', bar: 'none', page: () => import('./packages/PackagePage.vue') },
  '/pages/hbtaocan/historytc': { title: '购买记录', bar: 'none', page: () => import('./packages/PurchasesPage.vue') },
  '/pages/hbtaocan/payvipcard': { title: '购买配送会员卡', bar: 'none', page: () => import('./cards/BuyCardPage.vue') },
  '/pages/hbtaocan/qiandao': { title: '签到赢奖励', bar: 'none', page: () => import('./points/checkin/CheckInPage.vue') },
  '/pages/integralactivity/changelog': { title: '兑换记录', bar: 'none', page: () => import('./points/exchange/ExchangesPage.vue') },
  '/pages/integralactivity/coupon': { title: '积分兑换配送卡', bar: 'none', page: () => import('./points/exchange/CouponOffersPage.vue') },
  '/pages/integralactivity/hongbao': { title: '积分兑换红包', bar: 'none', page: () => import('./points/exchange/PacketExchangePage.vue') },
  '/pages/integralactivity/luckydraw': { title: '幸运大抽奖', bar: 'none', page: () => import('./points/lottery/LotteryPage.vue') },
  '/pages/integralactivity/peicar': { title: '配送卡兑换', bar: 'none', page: () => import('./points/exchange/CardExchangePage.vue') },
  '/pages/integralactivity/winningrecord': { title: '中奖记录', bar: 'none', page: () => import('./points/lottery/WinningsPage.vue') },
  '/pages/partner/mycollection': { title: '我的收藏', bar: 'none', page: () => import('./favourites/FavouritesPage.vue') },
  '/pages/partner/recruit': { title: '合伙人招募', bar: 'none', page: () => import('./partner/RecruitPage.vue') },

  // Notices
  '/pages/leaveMessage/index': { title: '留言', pullDown: true, page: () => import('./notices/LeaveMessagePage.vue') },
  '/pages/mineaddress/mesdetails': { title: '消息详情', bar: 'none', page: () => import('./notices/NoticePage.vue') },
  '/pages/mineaddress/usermes': { title: '我的消息', bar: 'none', page: () => import('./notices/NoticesPage.vue') },

  // Position and addresses
  '/pages/addr/cities': { title: '选择城市', page: () => import('./position/CitiesPage.vue') },
  '/pages/addr/search': { title: '地址搜索', page: () => import('./position/PlaceSearchPage.vue') },
  '/pages/addr/selectReceive': { title: '选择收货地址', page: () => import('./position/PositionPage.vue') },
  '/pages/mineaddress/editaddress': { title: '编辑收货地址', bar: 'none', page: () => import('./addresses/BookEditorPage.vue') },
  '/pages/mineaddress/useraddress': { title: '我的收货地址', bar: 'none', page: () => import('./addresses/AddressBookPage.vue') },
  '/waimai/pages/order/editaddress': { title: '收货地址编辑', bar: 'none', page: () => import('./addresses/CheckoutEditorPage.vue') },
  '/waimai/pages/order/orderaddress': { title: '我的收货地址', bar: 'none', page: () => import('./addresses/CheckoutAddressesPage.vue') },
} satisfies PageList
