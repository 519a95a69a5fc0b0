// A post's place on the map.
import { openLocation } from '@/kit/maps/places'
import { settings } from '@/kit/settings'
import { count, text, type Loose } from '@/service/loose'
import type { LifePost } from './records'

/** The point, or the city's fallback point if either half is unusable. */
export function pointAt(lng: Loose, lat: Loose) {
  const halves = count(lng) && count(lat) ? [lng, lat] : settings.fallbackPoint.split(',')
  return { lng: count(halves[0]), lat: count(halves[1]) }
}

export const openPlace = (post: Pick<LifePost, 'lng' | 'lat' | 'addr' | 'design_addr'>) =>
  openLocation({
    ...pointAt(post.lng, post.lat),
    name: post.addr || settings.fallbackPlace,
    address: text(post.design_addr),
  })
