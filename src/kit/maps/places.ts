// A place on a map that fills the screen: picking one, and looking at one.
import { showLazyOverlay } from '../notices/overlay'
import type { Coordinates } from './client'

export interface PickedPlace {
  name: string
  address: string
  latitude: number
  longitude: number
}

/** Lets the user pick a place, beginning where the phone is. Gives nothing when cancelled. */
export const chooseLocation = () => showLazyOverlay<PickedPlace>(() => import('./PlacePicker.vue'))

export async function openLocation(place: Coordinates & { name?: string; address?: string }) {
  await showLazyOverlay(() => import('./PlaceView.vue'), { place })
}
