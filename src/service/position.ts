// The current position. A place that the user picks, or looks for, voids whatever lookup is still under way.
import { plugins } from '@/host/bridge'
import { myAmapFun } from '@/kit/maps/client'
import { askPhone, getFix, PATIENCE, type NoFixYet } from '@/kit/maps/fix'
import { toGcj02, type Point } from '@/kit/maps/gcj02'
import { navigateTo, topPage } from '@/kit/navigation/stack'
import { showLoading, toast } from '@/kit/notices/toast'
import type { OpenPage } from '@/kit/page/page'
import { __CFG, type Position } from './config'

let newestClaim = 0

/** Voids every earlier lookup. The function that comes back says whether this one still counts. */
export function claimPosition() {
  newestClaim++
  return untilClaimed()
}

function untilClaimed() {
  const claim = newestClaim
  return () => claim === newestClaim
}

const isLocated = ({ lng, lat }: Pick<Position, 'lng' | 'lat'>) => Boolean(Number(lng) && Number(lat))

const hold = ({ lng, lat, address }: Position) =>
  Object.assign(__CFG, { lng, lat, address, UxLocation: { lng, lat, address } })

/** Makes a place the position and tells the host. A place without coordinates changes nothing. */
export function setUxLocation({ lng, lat, address = '' }: Omit<Position, 'address'> & { address?: string }) {
  if (!isLocated({ lng, lat })) return
  hold({ lng, lat, address })
  plugins.appLnglat({ lat, lng })
}

/** Whoever needs a position next looks the phone up. */
export function forgetPosition() {
  claimPosition()
  hold({ lng: '', lat: '', address: '' })
}

const WAITING = '获取位置信息中'
let lookup: Promise<void> | undefined
/** The phone has kept somebody waiting in vain. Nobody else waits for it, but its answer counts whenever it comes. */
let isSlow = false

/** Makes sure that a position is held. Ends as soon as the fix has come or failed; the place's name follows. */
export async function getLocation() {
  if (isLocated(__CFG)) return
  if (isSlow) return void takeLate(askPhone(), untilClaimed())
  // Whoever waits is told so, also on the next page.
  const hideLoading = showLoading(WAITING)
  await (lookup ??= locate().finally(() => (lookup = undefined))).finally(hideLoading)
}

async function locate() {
  const stillCounts = untilClaimed()
  const hideLoading = showLoading(WAITING)
  const fix = await getFix(PATIENCE).catch(({ later }: NoFixYet) => {
    isSlow = Boolean(later)
    if (later) void takeLate(later, stillCounts)
  })
  if (fix) return void take(fix, stillCounts, topPage()).finally(hideLoading)
  hideLoading()
  if (stillCounts()) toast('定位失败')
}

async function takeLate(answer: Promise<Point>, stillCounts: () => boolean) {
  const fix = await answer.catch(() => undefined)
  if (!fix) return
  isSlow = false
  await take(fix, stillCounts)
}

/** Without a name for the place, `asker` leads to where it can be chosen. Nobody is taken away from another page. */
async function take(fix: Point, stillCounts: () => boolean, asker?: OpenPage) {
  if (!stillCounts() || isLocated(__CFG)) return
  Object.assign(__CFG, fix)
  const place = await myAmapFun.getRegeo(toGcj02(fix)).catch(() => undefined)
  if (!stillCounts()) return
  if (!place) return void (topPage() === asker && navigateTo('/pages/addr/selectReceive'))
  plugins.appLnglat({ lat: fix.lat, lng: fix.lng })
  __CFG.address = __CFG.UxLocation.address = place.name
}
