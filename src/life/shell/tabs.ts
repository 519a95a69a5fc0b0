// The shell's tabs, by the `module` of their footer item. A tab without a `body` says that it is yet to come.
import type { Component } from 'vue'

export interface Tab {
  title: string
  /** It is given `judiflag`, and the home tab's also `micropage_id`. */
  body?: Component
  /** The method, exposed by the body, that a pull-down calls. */
  reload: string
  /** The shell scrolls it. The other bodies scroll by themselves. */
  scrolled?: boolean
}

export const tabs = new Map<string, Tab>([
  ['home', { title: '同城生活', reload: 'homeindFn', scrolled: true }],
  ['life', { title: '我的帖子', reload: 'initPostData' }],
  ['msg', { title: '消息', reload: 'initMsgData' }],
  ['ucenter', { title: '我的', reload: 'initMineData', scrolled: true }],
])
