// A place on a map that fills the screen: picking one, and looking at one.
import { showLazyOverlay } from '../notices/overlay'
import type { Coordinates } from './client'

export interface PickedPlace {
  name: string
  address: string
  latitude: number
  longitude: number
}

/** Lets the user pick a place, beginning at `start` or where the phone is. Gives nothing when cancelled. */
export const chooseLocation = (start?: Coordinates) =>
  showLazyOverlay<PickedPlace>(() => import('./PlacePicker.vue'), { start })

export async function openLocation(place: Coordinates & { name?: string; address?: string }) {
  await showLazyOverlay(() => import('./PlaceView.vue'), { place })
}
