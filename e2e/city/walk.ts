// A walk from the home page through thirty others, one on top of the other, and back. The benchmark takes it too.
import type { Page } from '@playwright/test'
import { routeOf, textOf, type Path } from './visits'

/** Pages with clocks, polls, carousels, maps, videos and long lists among them. */
const WALK: Path[] = [
  '/pages/index/allchannel',
  '/waimai/pages/shopList/shopList',
  '/waimai/pages/search/home',
  '/waimai/pages/shop/shop',
  '/waimai/pages/product/product',
  '/waimai/pages/shop/map',
  '/waimai/pages/order/tjorder',
  '/pages/payment/pay',
  '/pages/order/orderlist',
  '/waimai/pages/order/orderdetails',
  '/waimai/pages/order/evaluate',
  '/waimai/pages/dine/order',
  '/waimai/pages/dine/orderDetail',
  '/lifes/pages/index/index',
  '/lifes/pages/postslist/postslist',
  '/lifes/pages/postdetails/postdetails',
  '/lifes/pages/postdetails/video',
  '/lifes/pages/userhome/userhome',
  '/lifes/pages/message/message',
  '/lifes/pages/message/Chat',
  '/lifes/pages/mine/mines',
  '/lifes/pages/posttie/index',
  '/pages/minecenter/minecenter',
  '/pages/minecenter/invitefriend',
  '/pages/minecenter/cropimg',
  '/pages/minepack/balance',
  '/pages/hbtaocan/qiandao',
  '/pages/integralactivity/luckydraw',
  '/pages/mine/verificationCode',
  '/pages/addr/search',
]

export async function walk(page: Page) {
  for (const path of WALK) {
    await page.evaluate(route => (location.hash = route), routeOf(path))
    await page
      .locator('main')
      .nth(WALK.indexOf(path) + 1)
      .waitFor()
    await textOf(page, path).waitFor()
  }
  await page.evaluate(steps => history.go(-steps), WALK.length)
  await page.locator('main').nth(1).waitFor({ state: 'detached' })
}
