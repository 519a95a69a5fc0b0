// The bottom tab bar of the pages outside the life shell.
import { icon } from './pictures/address'
import type { Calls } from './protocol/call'

const color_checked = 'ff6a2b'
const color_nochecked = '8a8f99'

export const footerTab = (module: string, title: string, iconName: string) => ({
  id: module,
  module,
  title,
  link: '',
  icon_checked: icon(iconName, color_checked),
  icon_nochecked: icon(iconName, color_nochecked),
})

export const footer = {
  module: 'footer',
  color_checked,
  color_nochecked,
  content: [
    footerTab('home', '首页', 'house'),
    footerTab('order', '订单', 'receipt-text'),
    footerTab('ucenter', '我的', 'user-round'),
  ],
}

export const footerCalls: Calls = {
  'client/index/getFooter': () => ({ config: footer }),
}
