// For tests: one call to the city, through the real envelope but without a network.
import type { Endpoint } from '../../src/service/endpoints'
import { city } from '../city'
import { CENTRE, type Point } from '../map/places'

interface Asker {
  token?: string
  /** The city's centre unless given; `null` sends none. */
  position?: Point | null
}

export async function ask(endpoint: Endpoint, data = {}, { token = '', position = CENTRE }: Asker = {}) {
  const body = new URLSearchParams({
    TOKEN: token,
    API: endpoint,
    data: JSON.stringify(data),
    LAT: String(position?.lat ?? ''),
    LNG: String(position?.lng ?? ''),
    CLIENT_OS: 'UNIAPP',
  })
  return (await city.request(`/api.php?API=${endpoint}`, { method: 'POST', body })).json()
}
