// Stands in for the map service: reverse geocoding, input tips, static pictures and tiles.
import { Hono } from 'hono'
import { svg } from '../pictures/svg'
import { drawMap, drawMarker, pixelOf } from './drawing'
import { intoCity, metresBetween, places, type Point } from './places'

const refusal = (info: string) => ({ status: '0', info })

/**
 * Reads "lng,lat". Missing or malformed text gives 0 or NaN, and both end as undefined, as does a
 * coordinate that really is 0.
 */
function pointOf(location = ''): Point | undefined {
  const [lng, lat] = location.split(',').map(Number)
  return lng && lat ? { lng, lat } : undefined
}

/**
 * Joins the coordinates longitude first, the order that pointOf reads.
 */
const listed = ({ lng, lat, ...place }: (typeof places)[number]) => ({ ...place, location: `${lng},${lat}` })

export const mapService = new Hono()
  .get('/geocode/regeo', context => {
    const asked = pointOf(context.req.query('location'))
    if (!asked) return context.json(refusal('位置参数错误'))
    const point = intoCity(asked)
    // Sorts a copy, since places is shared by the whole program and drawMap also goes through it.
    const near = [...places].sort((a, b) => metresBetween(a, point) - metresBetween(b, point)).slice(0, 8)
    const formatted_address = `${near[0]!.district}${near[0]!.address}`
    return context.json({ status: '1', regeocode: { formatted_address, pois: near.map(listed) } })
  })
  .get('/assistant/inputtips', context => {
    const keywords = context.req.query('keywords')?.trim()
    if (!keywords) return context.json(refusal('请输入关键词'))
    const found = places.filter(({ name, address }) => `${name} ${address}`.includes(keywords))
    return context.json({ status: '1', tips: found.map(listed) })
  })
  .get('/staticmap', context => {
    const { zoom = '16', size = '', markers = '' } = context.req.query()
    const [width, height] = size.split('*').map(Number)
    // A marker such as "mid,0xFF0000,A:120.16,30.27" gives the colour, the label and the location.
    // If nothing matches, all three are undefined, the plain location parameter is used and no
    // marker is drawn.
    const [, colour, label, location] = /^\w+,0x([\dA-F]{6}),(\w?):(.+)$/i.exec(markers) ?? []
    const point = pointOf(location ?? context.req.query('location'))
    if (!point || !width || !height) return context.json(refusal('地图参数错误'), 400)
    const { x, y } = pixelOf(point, Number(zoom))
    // Half the size is taken off each way to put the point in the middle, where the marker's tip
    // is drawn.
    const map = drawMap(Number(zoom), x - width / 2, y - height / 2, width, height)
    return svg(width, height, map + (colour ? drawMarker(width / 2, height / 2, `#${colour}`, label!) : ''))
  })
  .get('/tiles/:zoom/:x/:y', context => {
    const { zoom, x, y } = context.req.param()
    // Tile numbers times 256 are pixels of the same world map that pixelOf measures in, so
    // neighbouring tiles join up.
    return svg(256, 256, drawMap(Number(zoom), Number(x) * 256, Number(y) * 256, 256, 256))
  })
