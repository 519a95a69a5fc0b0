// Phones report WGS-84; maps of mainland China are drawn in GCJ-02, some hundred metres beside it.

export interface Point {
  lng: number
  lat: number
}

const { PI, sin, cos, sqrt, abs } = Math
const AXIS = 6378245
const ECCENTRICITY_SQUARED = 0.006693421622965943

export function toGcj02({ lng, lat }: Point): Point {
  if (lng < 72.004 || lng > 137.8347 || lat < 0.8293 || lat > 55.8271) return { lng, lat }

  const x = lng - 105
  const y = lat - 35
  const wave = (size: number, turns: number) => (2 / 3) * size * sin(turns * PI)
  const ripple = wave(20, 6 * x) + wave(20, 2 * x)
  const swell = (t: number) => ripple + wave(20, t) + wave(40, t / 3)
  const north = -100 + 2 * x + 3 * y + 0.2 * y * y + 0.1 * x * y + 0.2 * sqrt(abs(x))
  const east = 300 + x + 2 * y + 0.1 * x * x + 0.1 * x * y + 0.1 * sqrt(abs(x))
  const metresNorth = north + swell(y) + wave(160, y / 12) + wave(320, y / 30)
  const metresEast = east + swell(x) + wave(150, x / 12) + wave(300, x / 30)

  const radians = (lat * PI) / 180
  const flattening = 1 - ECCENTRICITY_SQUARED * sin(radians) ** 2
  const meridian = (AXIS * (1 - ECCENTRICITY_SQUARED)) / flattening ** 1.5
  const parallel = (AXIS / sqrt(flattening)) * cos(radians)
  return { lng: lng + (metresEast * 180) / (parallel * PI), lat: lat + (metresNorth * 180) / (meridian * PI) }
}
