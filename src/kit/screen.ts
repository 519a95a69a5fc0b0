// The screen's measures. Styles have the same figures as `--status-bar` and `--top-inset`.
import { ref } from 'vue'
import { platform } from './platform'

export const isTallScreen = () => screen.height >= 812

const tallExtra = () => (isTallScreen() ? 5 : 0)

const statusBar = ref(0)

/** The px that a page with its own top bar leaves free: the status bar, and 5 more on a tall screen. */
export const topInset = () => statusBar.value + tallExtra()

/** Else iOS zooms the page into each field whose text is smaller than 16 px. Pinching works there all the same. */
export function keepZoom() {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name=viewport]')
  if (viewport && platform === 'ios') viewport.content += ', maximum-scale=1'
}

/**
 * An unseen box of its height tells how high the status bar is, also when an iPhone knows that late. To ask for it would
 * have the browser work out the styles of the whole page.
 */
function followStatusBar() {
  const box = document.createElement('div')
  box.style.cssText = 'position: fixed; width: 1px; height: var(--status-bar); visibility: hidden'
  document.body.append(box)
  new ResizeObserver(([entry]) => (statusBar.value = entry!.contentRect.height)).observe(box)
}

/** Hands the styles what they cannot find out themselves. */
export function measureScreen() {
  followStatusBar()
  const { style } = document.documentElement
  style.setProperty('--screen-width', `${Math.min(screen.width, screen.height) || 375}px`)
  style.setProperty('--tall-extra', `${tallExtra()}px`)
}
