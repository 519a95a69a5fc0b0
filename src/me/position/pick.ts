import type { Coordinates } from '@/kit/maps/client'
import { reLaunch } from '@/kit/navigation/stack'
import { claimPosition, setUxLocation } from '@/service/position'

/** A place of the map, or a delivery address, which has no name. */
type Row = Partial<Coordinates> & { name?: string; addr?: string }

/** Makes a row the position and starts afresh at home. A row without coordinates only does the latter. */
export function pickPlace({ lng = '', lat = '', name, addr }: Row) {
  claimPosition()
  setUxLocation({ lng, lat, address: name || addr })
  return reLaunch('/pages/index/index')
}
