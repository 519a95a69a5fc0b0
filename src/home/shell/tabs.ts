// The shell's tabs, by the `module` of their footer item. A tab without a `body` says that it is yet to come.
import type { Component } from 'vue'
import { late, type LateCode } from '@/ui/late/late'

export interface Tab {
  title: string
  /** It is given `judiflag`, and the home tab's also `micropage_id`. It listens for the pull-down itself. */
  body?: LateCode<Component>
  /** The shell scrolls it. The other bodies scroll by themselves. */
  scrolled?: boolean
}

export const tabs = new Map<string, Tab>([
  ['home', { title: '同城生活', body: late(() => import('./LifeHome.vue')) }],

  ['life', { title: '我的帖子', body: late(() => import('@/life/own/OwnPosts.vue')) }],
  ['ucenter', { title: '我的', scrolled: true, body: late(() => import('@/life/personal/PersonalTab.vue')) }],

  ['msg', { title: '消息', body: late(() => import('@/life/messages/MessageTab.vue')) }],
])
