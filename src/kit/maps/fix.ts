import { takeOver } from '../headStart'
import { settings } from '../settings'
import type { Point } from './gcj02'

const TIME_LIMIT = 10_000

/** Where the phone is, in WGS-84. Fails when refused, and after 10 s, an unanswered permission prompt included. */
export const getFix = () => takeOver<Point>('fix', '') ?? askPhone()

function askPhone() {
  return new Promise<Point>((resolve, reject) => {
    const [lng, lat] = settings.presetPosition.split(',').map(Number)
    if (lng && lat) return resolve({ lng, lat })

    setTimeout(() => reject(new Error('No position in time')), TIME_LIMIT)
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ lng: coords.longitude, lat: coords.latitude }),
      reject,
      { maximumAge: 5000 },
    )
  })
}
