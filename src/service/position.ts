// The current position. A place that the user picks, or a newer lookup, voids whatever lookup is still under way.
import { plugins } from '@/host/bridge'
import { myAmapFun } from '@/kit/maps/client'
import { getFix } from '@/kit/maps/fix'
import { toGcj02, type Point } from '@/kit/maps/gcj02'
import { navigateTo, topPage } from '@/kit/navigation/stack'
import { showLoading, toast } from '@/kit/notices/toast'
import { __CFG, type Position } from './config'

let newestClaim = 0

/** Voids every earlier lookup. The function that comes back says whether this one still counts. */
export function claimPosition() {
  const claim = ++newestClaim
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

let lookup: Promise<void> | undefined

/** Makes sure that a position is held. Ends as soon as the fix has come or failed; the place's name follows. */
export async function getLocation() {
  if (!isLocated(__CFG)) await (lookup ??= locate().finally(() => (lookup = undefined)))
}

async function locate() {
  const stillCounts = claimPosition()
  const hideLoading = showLoading('获取位置信息中')
  const fix = await getFix().catch(() => undefined)
  if (fix && stillCounts()) {
    Object.assign(__CFG, fix)
    void name(fix, stillCounts).finally(hideLoading)
    return
  }
  hideLoading()
  if (stillCounts()) toast('定位失败')
}

async function name(fix: Point, stillCounts: () => boolean) {
  const asker = topPage()
  const place = await myAmapFun.getRegeo(toGcj02(fix)).catch(() => undefined)
  if (!stillCounts()) return
  // A late failure takes nobody away from another page.
  if (!place) return void (topPage() === asker && navigateTo('/pages/addr/selectReceive'))
  plugins.appLnglat({ lat: fix.lat, lng: fix.lng })
  __CFG.address = __CFG.UxLocation.address = place.name
}
