// The pages of this room, each with its title and bar.
import type { PageList } from '@/kit/navigation/pageList'

// prettier-ignore
export const takeawayPages = {
  // Finding a store
  '/waimai/pages/product/product': { page: () => import('./store/product/ProductPage.vue') },
  '/waimai/pages/search/home': { title: '搜索', page: () => import('./stores/search/StoreSearchPage.vue') },
  '/waimai/pages/shop/activity': { title: '周末特惠', page: () => import('./store/promotion/PromotionPage.vue') },
  '/waimai/pages/shop/coupon': { title: '商家优惠券', bar: 'none', page: () => import('./store/coupons/CouponsPage.vue') },
  '/waimai/pages/shop/map': { page: () => import('./store/map/MapPage.vue') },
  '/waimai/pages/shopList/shopList': { title: '商家列表', page: () => import('./stores/list/StoreListPage.vue') },

  // A store and its cart
  '/waimai/pages/cart/cart': { title: '购物车', page: () => import('./cart/all/CartPage.vue') },
  '/waimai/pages/invitedan/invitedan': { title: '邀请拼单', pullDown: true, page: () => import('./group/InvitationPage.vue') },
  '/waimai/pages/moreorder/moreorder': { title: '多人订餐', pullDown: true, page: () => import('./group/GroupOrderPage.vue') },
  '/waimai/pages/shop/search': { title: '搜索', page: () => import('./store/search/SearchPage.vue') },
  '/waimai/pages/shop/shop': { page: () => import('./store/StorePage.vue') },

  // From the checkout to the order
  '/waimai/pages/order/addnotes': { title: '添加备注', bar: 'none', page: () => import('./checkout/samples/NotePage.vue') },
  '/waimai/pages/order/choosehongbao': { title: '选择红包', bar: 'none', page: () => import('./checkout/samples/PacketChooserPage.vue') },
  '/waimai/pages/order/chooseyouhui': { title: '选择优惠券', bar: 'none', page: () => import('./checkout/samples/CouponChooserPage.vue') },
  '/waimai/pages/order/orderdetails': { title: '订单详情', bar: 'none', page: () => import('./order/OrderPage.vue') },
  '/waimai/pages/order/tjorder': { title: '提交订单', bar: 'none', page: () => import('./checkout/CheckoutPage.vue') },

  // After the order
  '/pages/order/orderlist': { title: '订单', bar: 'none', pullDown: true, page: () => import('./orders/OrderListPage.vue') },
  '/pages/order/orderlists': { title: '订单列表', bar: 'none', pullDown: true, page: () => import('./orders/EmptyListPage.vue') },
  '/waimai/pages/order/complaint': { title: '投诉骑手', bar: 'none', page: () => import('./aftersale/complaint/ComplaintPage.vue') },
  '/waimai/pages/order/evaluate': { title: '评价', page: () => import('./aftersale/review/ReviewFormPage.vue') },
  '/waimai/pages/order/myEvaluation': { title: '我的评价', page: () => import('./aftersale/review/OwnReviewPage.vue') },
  '/waimai/pages/order/orderrefund': { title: '申请退款', bar: 'none', page: () => import('./aftersale/refund/RefundFormPage.vue') },
  '/waimai/pages/order/tkprogress': { title: '退款进度', bar: 'none', page: () => import('./aftersale/refund/RefundProgressPage.vue') },
  '/waimai/pages/red/share': { title: '下单领红包', pullDown: true, page: () => import('./aftersale/packet/SharedPacketPage.vue') },
  '/waimai/pages/rider/home': { title: '', bar: 'none', pullDown: true, page: () => import('./aftersale/rider/RiderPage.vue') },
  '/waimai/pages/rider/rewardDetail': { title: '打赏详情', pullDown: true, page: () => import('./aftersale/rider/TipsPage.vue') },

  // At the table
  '/waimai/pages/dine/explain': { title: '商品说明', page: () => import('./dinein/HelpPage.vue') },
  '/waimai/pages/dine/index': { title: '选择桌位', page: () => import('./dinein/tables/TablesPage.vue') },
  '/waimai/pages/dine/order': { title: 'Qorvel外卖', page: () => import('./dinein/menu/MenuPage.vue') },
  '/waimai/pages/dine/orderDetail': { title: '订单详情', pullDown: true, noBounce: true, page: () => import('./dinein/orders/OrderPage.vue') },
  '/waimai/pages/dine/orderList': { title: '我的订单', pullDown: true, page: () => import('./dinein/orders/OrderListPage.vue') },
  '/waimai/pages/dine/search': { title: 'Qorvel外卖', page: () => import('./dinein/menu/SearchPage.vue') },
} satisfies PageList
