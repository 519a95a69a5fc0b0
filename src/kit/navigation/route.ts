// A route is a page's path with a query. Values are encoded once here on the way out and decoded once on the way in.

/** The app adds `path` to this: the paths of its pages. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Known {}
export type Path = Known extends { path: infer Paths } ? Paths : never

/** A page's path, or a whole route that `routeTo` has made or that came from outside. */
export type Route = Path | WholeRoute
type WholeRoute = string & { readonly isRoute: true }

/** For a route in a link, an address or a query. One that names no page opens nothing. */
export const outsideRoute = (text: string) => text as WholeRoute

export type Query = Record<string, string | number | null | undefined>

/** The route to a page. Values that are not there are left out. */
export function routeTo(path: Route, query: Query = {}) {
  const pairs = Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${name}=${encodeURIComponent(withoutHalfCharacters(String(value)))}`)
  return outsideRoute(pairs.length ? `${path}${path.includes('?') ? '&' : '?'}${pairs.join('&')}` : path)
}

/** A text cut in the middle of an emoji could not be encoded at all. */
const withoutHalfCharacters = (text: string) => text.replace(/\p{Surrogate}/gu, '\uFFFD')

export function parseRoute(route: string) {
  const [path, search] = splitAt(route, '?')
  const pairs = search.split('&').filter(Boolean)
  const query: Record<string, string> = Object.fromEntries(pairs.map(pair => splitAt(pair, '=').map(decode)))
  return { path, query }
}

/** Decodes once. A "+" stays a plus, and a malformed "%" stays as it is. */
export const decode = (text: string) =>
  text.replace(/(%[\da-f]{2})+/gi, run => {
    try {
      return decodeURIComponent(run)
    } catch {
      return run
    }
  })

function splitAt(text: string, mark: string): [string, string] {
  const at = text.indexOf(mark)
  return at < 0 ? [text, ''] : [text.slice(0, at), text.slice(at + 1)]
}
