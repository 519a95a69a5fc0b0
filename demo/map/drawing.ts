// Draws any part of the map: an endless pattern of streets and blocks, with the city's places named on it.
import { places, type Point } from './places'

/** A point in pixels of the whole world's map at a zoom (Web Mercator). */
export function pixelOf({ lng, lat }: Point, zoom: number) {
  const world = 256 * 2 ** zoom
  const north = Math.asinh(Math.tan((lat * Math.PI) / 180)) / Math.PI
  return { x: ((lng + 180) / 360) * world, y: ((1 - north) / 2) * world }
}

/** The pattern's side in pixels at zoom 16. */
const QUARTER = 512

const STREETS = `
  <rect width="512" height="512" fill="#f1efe9"/>
  <path d="M30 150h100v86H30zM330 350h150v130H330z" fill="#d3e9c8"/>
  <path d="M170 30h110v90H170zM330 150h60v86h-60zM30 350h100v50H30zM170 270h110v50H170z" fill="#e7e3d9"/>
  <ellipse cx="410" cy="420" rx="48" ry="34" fill="#b7d9f2"/>
  <path d="M0 135h512M0 335h512M0 500h512M15 0v512M150 0v512M410 0v335M0 420h305" stroke="#fff" stroke-width="7"/>
  <path d="M0 253h512M305 0v512" stroke="#ffe2a3" stroke-width="13"/>`

/** The map from the pixel (`left`, `top`) on. */
export function drawMap(zoom: number, left: number, top: number, width: number, height: number) {
  const scale = 2 ** (zoom - 16)
  const side = QUARTER * scale
  const labels = places
    .map(place => ({ name: place.name, ...pixelOf(place, zoom) }))
    .map(({ name, x, y }) => ({ name, x: Math.round(x - left), y: Math.round(y - top) }))
    .filter(({ x, y }) => zoom >= 14 && x > -80 && x < width + 80 && y > -30 && y < height + 30)
    .map(
      ({ name, x, y }) => `<circle cx="${x}" cy="${y}" r="4" fill="#5b8def" stroke="#fff" stroke-width="1.5"/>
        <text x="${x}" y="${y + 18}" font-size="11" text-anchor="middle" fill="#4a5568" stroke="#fff"
          stroke-width="3" paint-order="stroke">${name}</text>`,
    )
  return `<pattern id="streets" x="${-left % side}" y="${-top % side}" width="${side}" height="${side}"
      patternUnits="userSpaceOnUse"><g transform="scale(${scale})">${STREETS}</g></pattern>
    <rect width="100%" height="100%" fill="url(#streets)"/>${labels.join('')}`
}

export const drawMarker = (x: number, y: number, colour: string, label: string) =>
  `<g transform="translate(${x} ${y})"><path d="M0 0C-4-9-13-15-13-24a13 13 0 0 1 26 0C13-15 4-9 0 0" fill="${colour}"/>
    <text y="-19" font-size="14" font-weight="700" text-anchor="middle" fill="#fff">${label}</text></g>`
