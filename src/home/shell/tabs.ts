// The shell's tabs, by the `module` of their footer item.
import type { Component } from 'vue'
import { late, type LateCode } from '@/ui/late/late'

interface Tab {
  /** It is given `judiflag`, and the home tab's also `micropage_id`. It listens for the pull-down itself. */
  body: LateCode<Component>
  /** The shell scrolls it. The other bodies scroll by themselves. */
  scrolled?: boolean
}

export const tabs = new Map<string, Tab>([
  ['home', { body: late(() => import('./LifeHome.vue')) }],
  ['life', { body: late(() => import('@/life/own/OwnPosts.vue')) }],
  ['ucenter', { scrolled: true, body: late(() => import('@/life/personal/PersonalTab.vue')) }],
  ['msg', { body: late(() => import('@/life/messages/MessageTab.vue')) }],
])
