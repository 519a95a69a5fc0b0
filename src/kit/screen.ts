// The screen's measures. Styles have the same figures as `--status-bar` and `--top-inset`.
import { platform } from './platform'

export const isTallScreen = () => screen.height >= 812

const tallExtra = () => (isTallScreen() ? 5 : 0)

let statusBar = 0

/** The px that a page with its own top bar leaves free: the status bar, and 5 more on a tall screen. */
export const topInset = () => statusBar + tallExtra()

/** Else iOS zooms the page into each field whose text is smaller than 16 px. Pinching works there all the same. */
export function keepZoom() {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name=viewport]')
  if (viewport && platform === 'ios') viewport.content += ', maximum-scale=1'
}

/** Read once, and when the phone is turned: each reading has the browser work out the styles of the whole page. */
function measureStatusBar() {
  statusBar = parseFloat(getComputedStyle(document.documentElement).getPropertyValue('--status-bar')) || 0
}

/** Hands the styles what they cannot find out themselves. */
export function measureScreen() {
  measureStatusBar()
  addEventListener('resize', measureStatusBar)
  const { style } = document.documentElement
  style.setProperty('--screen-width', `${Math.min(screen.width, screen.height) || 375}px`)
  style.setProperty('--tall-extra', `${tallExtra()}px`)
}
