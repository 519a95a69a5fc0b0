// Where the server's links lead.
import { plugins } from '@/host/bridge'
import { outsideRoute, parseRoute, routeTo, type Route } from '@/kit/navigation/route'
import { navigateTo } from '@/kit/navigation/stack'
import { apilink } from './config'
import { handOver } from './handOver'
import { text, type Loose } from './loose'

/** The address if it is an http or https one. Nothing else is ever opened: a `javascript:` link would run in the app. */
export const webAddress = (link: string) => (/^https?:\/\//i.test(link) ? link : undefined)

const withoutScheme = (link: string) => link.replace(/^https?:/i, '')

/**
 * The route in an in-app link: the site's base address, "life", and a route that begins with "/". Behind a gateway that
 * speaks https, a server may write its links with http.
 */
function appRouteIn(link: string) {
  const prefix = withoutScheme(`${apilink}life`)
  const address = withoutScheme(link)
  return address.startsWith(`${prefix}/`) ? outsideRoute(address.slice(prefix.length)) : undefined
}

/** Site paths that have a page in the app, in the order of testing. */
function siteRouteIn(link: string) {
  const number = /\w-(\d*)/.exec(link)?.[1]
  const routes: Record<string, Route | undefined> = {
    'waimai/index.html': '/pages/index/index',
    'passport/login.html': '/pages/mine/login',
    'shoplist/index': routeTo('/waimai/pages/shopList/shopList', { cate_id: number ?? '' }),
    'shop/cart': '/waimai/pages/cart/cart',
    'ucenter/order/index': '/pages/order/orderlist',
    'ucenter/order/detail':
      number === undefined ? undefined : routeTo('/waimai/pages/order/orderdetails', { order_id: number }),
    'ucenter/member.html': '/pages/minecenter/minecenter',
    'ucenter/addr/index': '/pages/mineaddress/useraddress',
    'ucenter/msg/index': '/pages/mineaddress/usermes',
  }
  return Object.entries(routes).find(([sitePath]) => link.includes(sitePath))?.[1]
}

export const routeOfLink = (link: string, title = '') =>
  appRouteIn(link) ?? siteRouteIn(link) ?? routeTo('/pages/webview/webview', { link, title })

/** The pages that show another site. */
export const isWebPage = (route: string) => parseRoute(route).path.endsWith('webview')

/** The server's link may name a web page. The terms and prices in it count no more than a stranger's. */
const follow = (route: Route) => navigateTo(isWebPage(route) ? handOver(route) : route)

/** Opens the app's page for a link of the site, and any other link in the web page. */
export const jumpWithLink = (link: Loose, title?: string) => follow(routeOfLink(text(link), title))

/** The rule of a micro page's blocks: an in-app link opens its page, and any other, unless empty, goes to the host. */
export function openBlockLink(link: Loose) {
  const route = appRouteIn(text(link))
  if (route) void follow(route)
  else if (link) plugins.toLinkurl(text(link))
}
