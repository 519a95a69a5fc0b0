// Plays the native host in a plain browser. Where the host would open another app, it asks the tester for the outcome:
// that is only done beside the demo city.
import type { Path } from '@/kit/navigation/route'
import { navigateTo, reLaunch, topPage } from '@/kit/navigation/stack'
import { actionSheet } from '@/kit/notices/dialogs'
import { showOverlay } from '@/kit/notices/overlay'
import { toast } from '@/kit/notices/toast'
import { settings } from '@/kit/settings'
import { handOver } from '@/service/handOver'
import { jumpWithLink, webAddress } from '@/service/links'
import { HostError, ONLY_IN_HOST, type Messages, type Questions } from '@/host/bridge'
import SignIn from './SignIn.vue'

const SECTIONS: Record<string, Path> = {
  order: '/pages/order/orderlist',
  ucenter: '/pages/minecenter/minecenter',
}

const onlyInHost = () => toast(ONLY_IN_HOST)

function fail(message: string): never {
  throw new HostError(message)
}

function search(type?: string, key?: string) {
  if (type === 'waimai') void navigateTo(handOver('/waimai/pages/search/home', { title: key }))
  else onlyInHost()
}

/** A payment app tells the server itself. Only the demo city listens here: elsewhere nothing counts as paid. */
async function reportPaid(payload: string) {
  const answer = await fetch(`${settings.site}demo/payment-app`, { method: 'POST', body: payload })
    .then(response => response.json())
    .catch(() => fail('网络请求错误'))
  return answer.error === '0' ? 'success' : fail(answer.message)
}

/** A host's own screen covers the page, which is hidden meanwhile. */
async function covering<Choice>(screen: Promise<Choice>) {
  topPage()?.emit('hide')
  try {
    return await screen
  } finally {
    // Once the answer has been taken: the page loads for whoever has just signed in.
    setTimeout(() => topPage()?.emit('show'))
  }
}

const choose = (entries: string[], title: string) => covering(actionSheet(entries, title))

export const standIn: Questions & Messages = {
  AppLogin: async () => (await covering(showOverlay<string>(SignIn))) ?? fail('登录已取消'),

  async AppShare([, link, title, , scene]) {
    const choice = await choose(['分享成功', '分享失败'], `模拟分享（${scene}）：${title ?? link ?? ''}`)
    return choice === 0 ? '分享成功' : fail(choice === 1 ? '分享失败' : '分享已取消')
  },

  async onPayment(payload, kind) {
    const title = kind === 'wxpay' ? '模拟微信支付' : '模拟支付宝支付'
    const choice = await choose(['支付成功', '支付失败', '结果未知'], title)
    if (choice === undefined) fail('支付已取消')
    return choice === 0 ? reportPaid(payload) : choice === 1 ? 'fail' : 'unknown'
  },

  async Imgstroe(picture) {
    const href = webAddress(new URL(picture, location.href).href)
    if (!href) return 'fail'
    Object.assign(document.createElement('a'), { href, download: '', target: '_blank' }).click()
    return 'success'
  },

  providerLogin: async () => `code-${Date.now()}`,

  async providerGrant(kind) {
    const title = `模拟微信授权：获取你的${kind === 'getUserInfo' ? '昵称和头像' : '手机号'}`
    return (await choose(['允许', '拒绝'], title)) === 0 ? { encryptedData: kind, iv: 'stand-in' } : {}
  },

  footClick(module) {
    const section = SECTIONS[module]
    if (section) void reLaunch(section)
    else onlyInHost()
  },

  toWmdetail: shop_id => navigateTo('/waimai/pages/shop/shop', { shop_id }),
  toLinkurl: link => jumpWithLink(link),
  appSearch: type => search(type),
  appSearchkey: ({ type, key }) => search(type, key),
  toShopdetail: onlyInHost,
  toShopcommodity: onlyInHost,
  AppToken() {},
  appLnglat() {},
}
