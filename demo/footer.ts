// The bottom tab bars: the life shell's, and that of the pages outside it.
import { icon } from './pictures/address'
import type { Calls } from './protocol/call'

const color_checked = 'ff6a2b'
const color_nochecked = '8a8f99'

const footerTab = (module: string, title: string, iconName: string) => ({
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

/** With the "+" that publishes a post of the page's kind. */
export const lifeFooter = {
  module: 'footer',
  color_fabu: color_checked,
  content: [
    footerTab('home', '首页', 'house'),
    footerTab('life', '帖子', 'notebook-text'),
    footerTab('fabu', '发布', 'plus'),
    footerTab('msg', '消息', 'message-circle-more'),
    footerTab('ucenter', '我的', 'user-round'),
  ],
}

export const footerCalls: Calls = {
  'client/index/getFooter': () => ({ config: footer }),
}
