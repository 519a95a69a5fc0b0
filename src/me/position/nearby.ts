// The places around the phone, the nearest first. They are kept in storage, so only a first visit has to locate.
import { ref, shallowRef } from 'vue'
import { myAmapFun, type NearbyPlace } from '@/kit/maps/client'
import { getFix, onLateFix } from '@/kit/maps/fix'
import { toGcj02 } from '@/kit/maps/gcj02'
import { isRefusal } from '@/kit/maps/permission'
import { showLoading, toast } from '@/kit/notices/toast'
import { readList, remove, write } from '@/kit/storage'
import { list } from '@/service/loose'
import { claimPosition, setUxLocation } from '@/service/position'

const STORAGE_KEY = 'UxLocationPois'

export function useNearbyPlaces() {
  const places = shallowRef(list(readList<NearbyPlace>(STORAGE_KEY)))
  /** The user has not allowed the app to know where the phone is. */
  const refused = ref(false)

  async function locate() {
    const stillCounts = claimPosition()
    remove(STORAGE_KEY)
    places.value = []
    refused.value = false
    const hideLoading = showLoading()
    try {
      const fix = toGcj02(await getFix())
      if (!stillCounts()) return
      setUxLocation(fix)
      const { pois } = await myAmapFun.getRegeo(fix)
      if (stillCounts()) settle(pois)
    } catch (error) {
      if (!stillCounts()) return
      refused.value = isRefusal(error)
      toast('定位失败')
      onLateFix(error, () => stillCounts() && locate())
    } finally {
      hideLoading()
    }
  }

  function settle(found: NearbyPlace[]) {
    const [nearest] = found
    if (!nearest) return toast('定位失败')
    write(STORAGE_KEY, found)
    places.value = found
    setUxLocation({ ...nearest, address: nearest.name })
  }

  if (!places.value.length) void locate()
  return { places, refused, locate }
}
