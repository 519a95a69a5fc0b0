// The places that a post can be given: those around the phone, or the map's tips for a keyword.
import { computed, ref, shallowRef } from 'vue'
import { myAmapFun } from '@/kit/maps/client'
import { getFix, onLateFix } from '@/kit/maps/fix'
import { toGcj02, type Point } from '@/kit/maps/gcj02'
import { isRefusal } from '@/kit/maps/permission'
import { useNewest } from '@/ui/newest'

export interface Place {
  name: string
  lng: string | number
  lat: string | number
  /** What the post gets as its address, and what the row shows under the name. */
  street: string
  addr: string
}

/** `onFound` runs when the places around the phone have come, or cannot be found. */
export function usePlaces(onFound: () => void) {
  const nearby = shallowRef<Place[]>([])
  const tips = shallowRef<Place[]>([])
  /** The user has not allowed the app to know where the phone is. */
  const refused = ref(false)
  const newLookup = useNewest()
  const newSearch = useNewest()

  async function findNearby(found?: Point) {
    const stillCounts = newLookup()
    try {
      const fix = found ?? (await getFix())
      refused.value = false
      const { pois } = await myAmapFun.getRegeo(toGcj02(fix))
      if (stillCounts())
        nearby.value = pois.map(poi => ({
          ...poi,
          lng: Number(poi.lng),
          lat: Number(poi.lat),
          street: poi.addr,
        }))
    } catch (error) {
      if (isRefusal(error)) refused.value = true
      onLateFix(error, fix => stillCounts() && findNearby(fix))
    }
    if (stillCounts()) onFound()
  }

  async function search(keyword: string) {
    const stillCounts = newSearch()
    if (!keyword) {
      tips.value = []
      return findNearby()
    }
    nearby.value = []
    const found = await myAmapFun.getInputtips(keyword, '').catch(() => undefined)
    if (found && stillCounts()) tips.value = found
  }

  return {
    places: computed(() => (tips.value.length ? tips.value : nearby.value)),
    refused,
    findNearby,
    search,
  }
}
