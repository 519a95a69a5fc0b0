import { beforeEach, expect, test, vi } from 'vitest'
import { routeTo } from '@/kit/navigation/route'
import { navigateTo } from '@/kit/navigation/stack'
import { apilink as site } from './config'
import { goPay } from './goPay'
import { isHandedOver } from './handOver'
import { jumpWithLink, routeOfLink } from './links'

vi.mock('@/kit/navigation/stack')
beforeEach(() => void vi.mocked(navigateTo).mockClear())

const webPage = (link: string) => `/pages/webview/webview?link=${encodeURIComponent(link)}&title=A%26B`

test.each([
  [`${site}life/pages/index/allchannel?id=3&from=shop/cart`, '/pages/index/allchannel?id=3&from=shop/cart'],
  [`${site}life/pages/webview/webview?link=${site}life/a`, `/pages/webview/webview?link=${site}life/a`],
  [`${site.replace('http:', 'https:')}life/pages/index/index`, '/pages/index/index'],
  [`${site}waimai/shoplist/index-12.html`, '/waimai/pages/shopList/shopList?cate_id=12'],
  [`${site}waimai/shoplist/index.html`, '/waimai/pages/shopList/shopList?cate_id='],
  [`${site}ucenter/order/detail-57.html`, '/waimai/pages/order/orderdetails?order_id=57'],
  ['https://elsewhere.example/shop/cart', '/waimai/pages/cart/cart'],
  [`${site}ucenter/addr/index.html`, '/pages/mineaddress/useraddress'],
])('%s opens its page', (link, route) => {
  expect(routeOfLink(link, 'A&B')).toBe(route)
})

test.each([
  `${site}life`,
  `${site}lifestyle.html`,
  `${site}ucenter/order/detail.html`,
  'https://a.example/?x=1&y',
  '',
])('%j opens the web page', link => expect(routeOfLink(link, 'A&B')).toBe(webPage(link)))

test.each([
  [`${site}life/pages/webview/webview?title=规则&link=${site}a`, true],
  ['https://elsewhere.example/', true],
  [`${site}life/pages/payment/payTwo?order={"amount":"0.01"}`, false],
])('the server’s link %s may name its page: %j', async (link, mayName) => {
  await jumpWithLink(link, '规则')
  expect(isHandedOver(vi.mocked(navigateTo).mock.lastCall![0])).toBe(mayName)
})

test('a payment goes to its cashier with the way back', async () => {
  await goPay('dinein', { order_id: 57 })
  await goPay('peicard', { title: 'A&B' })
  expect(vi.mocked(navigateTo).mock.calls).toEqual([
    ['/pages/payment/pay', { order_id: 57, rebackurl: '/waimai/pages/dine/orderDetail?order_id=57' }],
    [
      routeTo('/pages/payment/payTwo', {
        order: '{"title":"A&B"}',
        rebackurl: '/pages/hbtaocan/distributionvip',
      }),
    ],
  ])
})
