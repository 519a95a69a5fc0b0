// Records that one page gives the next one in its address. Anybody can write an address, so where a record sets a
// price, the page asks whether the app has put it there itself since it started.
const handedOver = new Set<string>()

/** The record as a text for a route's query. */
export function handOver(record: object) {
  const json = JSON.stringify(record)
  handedOver.add(json)
  return json
}

export const isHandedOver = (json: string) => handedOver.has(json)
