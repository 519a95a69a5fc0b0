import { takeOver } from '../headStart'
import { settings } from '../settings'
import type { Point } from './gcj02'

/** The ms that a page waits for the phone. */
export const PATIENCE = 5000

/** Where the phone is, in WGS-84. Stays open while nobody answers its permission prompt, and often indoors. */
export function askPhone() {
  return new Promise<Point>((resolve, reject) => {
    const [lng, lat] = settings.presetPosition.split(',').map(Number)
    if (lng && lat) return resolve({ lng, lat })

    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ lng: coords.longitude, lat: coords.latitude }),
      reject,
      { maximumAge: 5000 },
    )
  })
}

/** No answer in time. It may still come. */
export interface NoFixYet {
  later?: Promise<Point>
}

/** The same within so many ms. After that it fails as `NoFixYet`. */
export const getFix = (ms = 10_000) => takeOver<Point>('fix', '') ?? inTime(askPhone(), ms)

function inTime(later: Promise<Point>, ms: number) {
  const timeUp = new Promise<never>((_, reject) =>
    setTimeout(() => reject(Object.assign(new Error('No position in time'), { later })), ms),
  )
  return Promise.race([later, timeUp])
}

/** For a page that has told of the failure: runs once the phone knows after all where it is. */
export const onLateFix = (failure: unknown, run: (fix: Point) => unknown) =>
  void (failure as NoFixYet).later?.then(run, () => {})
