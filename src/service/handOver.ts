// Anybody can write an address. A page that takes a name or a price from its own asks whether the app has written it
// itself since it started.
import { routeTo, type Query, type Route } from '@/kit/navigation/route'

const handedOver = new Set<string>()

/** The route to a page that may believe what its query says. */
export function handOver(route: Route, query?: Query) {
  const written = routeTo(route, query)
  handedOver.add(written)
  return written
}

export const isHandedOver = (route: string) => handedOver.has(route)
