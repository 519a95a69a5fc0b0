// The places around the phone, the nearest first. They are kept in storage, so only a first visit has to locate.
import { onScopeDispose, ref, shallowRef } from 'vue'
import { myAmapFun, type NearbyPlace } from '@/kit/maps/client'
import { getFix, onLateFix } from '@/kit/maps/fix'
import { toGcj02, type Point } from '@/kit/maps/gcj02'
import { isRefusal } from '@/kit/maps/permission'
import { showLoading, toast } from '@/kit/notices/toast'
import { usePage } from '@/kit/page/page'
import { readList, remove, write } from '@/kit/storage'
import { __CFG, type Position } from '@/service/config'
import { list } from '@/service/loose'
import { claimPosition, setUxLocation } from '@/service/position'

const STORAGE_KEY = 'UxLocationPois'

/** The position that the user wants to have found anew, whichever visit of the page gets the phone's answer. */
let outdated: Position | undefined

export function useNearbyPlaces() {
  const page = usePage()
  const places = shallowRef(list(readList<NearbyPlace>(STORAGE_KEY)))
  /** The user has not allowed the app to know where the phone is. */
  const refused = ref(false)

  async function locate(found?: Point) {
    const stillCounts = claimPosition()
    remove(STORAGE_KEY)
    places.value = []
    refused.value = false
    // A phone that answers late may find another page on top.
    const hideLoading = page.isTop ? showLoading() : undefined
    try {
      const fix = toGcj02(found ?? (await getFix()))
      if (!stillCounts()) return
      setUxLocation(fix)
      const { pois } = await myAmapFun.getRegeo(fix)
      if (stillCounts()) settle(pois)
    } catch (error) {
      if (!stillCounts()) return
      refused.value = isRefusal(error)
      tellFailure()
      onLateFix(error, fix => stillCounts() && locate(fix))
    } finally {
      hideLoading?.()
    }
  }

  const tellFailure = () => page.isTop && toast('定位失败')

  function settle(found: NearbyPlace[]) {
    const [nearest] = found
    if (!nearest) return tellFailure()
    write(STORAGE_KEY, found)
    places.value = found
    setUxLocation({ ...nearest, address: nearest.name })
  }

  function reloadLocation() {
    outdated = __CFG.UxLocation
    return locate()
  }

  if (!places.value.length) void locate()
  // Whoever has only looked keeps the place that they had, however late the phone answers.
  onScopeDispose(() => __CFG.address && __CFG.UxLocation !== outdated && claimPosition())
  return { places, refused, reloadLocation }
}
