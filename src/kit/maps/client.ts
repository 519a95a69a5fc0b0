// The client of the map service. All its coordinates are GCJ-02; every request throws when it fails.
import { settings } from '../settings'

/** A named place. The coordinates are the service's own texts, and empty where it has none. */
export interface NearbyPlace {
  name: string
  addr: string
  lng: string
  lat: string
}

export interface Coordinates {
  lng: number | string
  lat: number | string
}

/** As the service lists a place. It sends an empty list in place of an empty text. */
type Listed = Partial<Record<'name' | 'district' | 'address' | 'location', string | []>>

/** The ms after which a request has failed: people wait for it under a notice. */
const TIME_LIMIT = 10_000

const addressOf = (path: string, query: Record<string, string>) =>
  `${settings.mapService}${path}?${new URLSearchParams({ key: settings.mapKey, ...query })}`

async function ask(path: string, query: Record<string, string>) {
  const giveUp = new AbortController()
  setTimeout(() => giveUp.abort(), TIME_LIMIT)
  const answer = await (await fetch(addressOf(path, query), { signal: giveUp.signal })).json()
  if (String(answer.status) !== '1') throw new Error(answer.info)
  return answer
}

function placeOf(
  { name = '', address = '', location = '' }: Listed,
  district: Listed['district'] = '',
): NearbyPlace {
  const [lng = '', lat = ''] = String(location).split(',')
  return { name: String(name), addr: `${district}${address}`, lng, lat }
}

export const myAmapFun = {
  /** The places around a point, the nearest first, and its own name. Where there are none, the point itself is one. */
  async getRegeo({ lng, lat }: Coordinates) {
    const { regeocode } = await ask('geocode/regeo', { location: `${lng},${lat}`, extensions: 'all' })
    const pois = ((regeocode.pois ?? []) as Listed[]).map(poi => placeOf(poi))
    const address = String(regeocode.formatted_address ?? '')
    if (!pois.length && address) pois.push({ name: address, addr: '', lng: `${lng}`, lat: `${lat}` })
    return { name: pois[0]?.name ?? '', pois }
  },

  /** Places for a typed name, in any city if `city` is empty. Their `addr` is the district and then the `street`. */
  async getInputtips(keywords: string, city = '全国') {
    const { tips = [] } = await ask('assistant/inputtips', {
      keywords,
      ...(city && { city, citylimit: 'true' }),
    })
    return (tips as Listed[]).map(tip => ({ ...placeOf(tip, tip.district), street: placeOf(tip).addr }))
  },

  /** The address of a map picture, `width` by `height` px, with one marker in its middle. */
  getStaticmap: ({ lng, lat }: Coordinates, width: number, height: number) =>
    addressOf('staticmap', {
      zoom: '16',
      size: `${Math.trunc(width)}*${Math.trunc(height)}`,
      scale: '2',
      markers: `mid,0xFF0000,A:${lng},${lat}`,
    }),
}
