// Draws the pictures that `address.ts` names.
import { Hono } from 'hono'
import { renderSVG } from 'uqr'
import { iconBody, subjectBody, type Poster } from './address'
import { asPhoto } from './photo'
import { escaped, svg } from './svg'

/**
 * The kind picks the drawing and the name picks the subject. Kinds that no branch catches end as a
 * tile or a poster.
 */
export const pictures = new Hono().get('/:kind/:name', context => {
  const { kind, name } = context.req.param()
  const query = context.req.query()
  const body = kind === 'icon' ? iconBody(name) : subjectBody(name)
  if (!body) return context.notFound()

  // A hue that is not a number becomes 0, so the drawings below can calculate with it.
  const hue = Number(query.hue ?? warmHueOf(name)) || 0
  if (kind === 'icon') return svg(24, 24, `<g color="#${escaped(query.colour ?? '000')}">${body}</g>`)
  if (kind === 'sticker') return svg(32, 32, body)
  // The key holds both values that shape this drawing. `asPhoto` keeps its first result for a key,
  // so a further input to `picture` has to join the key, or old bitmaps would be served for it.
  if (kind === 'picture') return asPhoto(`${name} ${hue}`, picture(body, hue))
  if (kind === 'backdrop') return backdrop(body, hue)
  const title = escaped(query.title ?? '')
  const line = escaped(query.line ?? '')
  if (kind === 'heading') return heading(body, title, line)
  return (query.tone === 'soft' ? tile : poster)(body, {
    title,
    line,
    hue,
    width: Number(query.width) || 750,
    height: Number(query.height) || 250,
  })
})

// One path segment, so the route for a kind and a name does not catch it.
pictures.get('/code', context => {
  const text = context.req.query('text') ?? ''
  return asPhoto(`code ${text}`, new Response(renderSVG(text, { border: 2, pixelSize: 6 })))
})

/**
 * Sums the character codes, so a name keeps its colour between requests: "coin" gives 425, and 425
 * % 56 is 33. The range 0 to 55 runs from red to yellow.
 */
const warmHueOf = (name: string) => [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 56

/** A subject (drawn on 32 by 32) of the given size around a centre. */
const placed = (body: string, x: number, y: number, size: number) =>
  `<g transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 32})">${body}</g>`

/**
 * Fills the whole picture from top left to bottom right. SVG paints in document order, so this has
 * to come first in a body.
 */
const ground = (from: string, to: string) =>
  `<linearGradient id="ground" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
   <rect width="100%" height="100%" fill="url(#ground)"/>`

/** A strong colour that carries white words. Greens and yellows glare, so they are taken darker. */
function strong(hue: number, saturation: number, lightness: number) {
  // Full between hues 75 and 175, fading to nothing at 40 and 210. Hue 60 is 65 away from 125, so
  // glare is 20 / 35, about 0.57, and a lightness of 48 drops to about 39. The remainder is needed
  // because callers add 22 to a hue, which may pass 360.
  const glare = Math.min(1, Math.max(0, (85 - Math.abs((hue % 360) - 125)) / 35))
  return `hsl(${hue} ${saturation - 22 * glare}% ${lightness - 16 * glare}%)`
}

const disc = (x: number, y: number, radius: number, opacity: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="#fff" opacity="${opacity}"/>`

const picture = (body: string, hue: number) =>
  svg(
    200,
    200,
    ground(`hsl(${hue} 95% 93%)`, `hsl(${hue} 85% 82%)`) +
      disc(100, 100, 80, 0.55) +
      placed(body, 100, 98, 120),
  )

const backdrop = (body: string, hue: number) =>
  svg(
    686,
    260,
    ground(strong(hue, 78, 48), strong(hue + 22, 88, 60)) +
      disc(500, 150, 230, 0.08) +
      disc(500, 150, 150, 0.1) +
      `<g opacity=".45">${placed(body, 450, 100, 150)}</g>`,
  )

/**
 * The quiet line is a `tspan` inside the title's text, so it follows the title at whatever width
 * that has.
 */
const heading = (body: string, title: string, line: string) =>
  svg(
    750,
    96,
    placed(body, 46, 51, 40) +
      `<text x="76" y="64" font-size="34" font-weight="800" fill="#1f2024">${title}<tspan dx="16" font-size="23" font-weight="400" fill="#8a8f99">${line}</tspan></text>`,
  )

/**
 * Title and line arrive escaped and go into the markup as they are. All fields are required, so
 * the route fills in the defaults.
 */
type Drawing = Required<Omit<Poster, 'tone'>>

/** Words at the top left, the subject at the bottom right. */
function tile(body: string, { title, line, hue, width, height }: Drawing) {
  // For 240 by 300 this is 144, limited by the width. The factors below place the centre so that a
  // margin of 0.16 of the size stays at the right and 0.12 at the bottom.
  const size = Math.min(width * 0.6, height * 0.54)
  const x = width - size * 0.66
  const y = height - size * 0.62
  // Shares the width, less 32 for margins, among the title's characters: eight of them on 240 get
  // 26 each. Counting at least five keeps an empty title from dividing by zero.
  const type = Math.min(32, (width - 32) / Math.max(title.length, 5))
  return svg(
    width,
    height,
    ground(`hsl(${hue} 100% 96%)`, `hsl(${hue} 90% 88%)`) +
      disc(x, y, size * 0.78, 0.55) +
      placed(body, x, y, size) +
      `<g transform="translate(18 ${16 + type})">
        <text font-size="${type}" font-weight="800" fill="hsl(${hue} 60% 24%)">${title}</text>
        <text y="34" font-size="22" fill="hsl(${hue} 65% 36%)">${line}</text>
      </g>`,
  )
}

function poster(body: string, { title, line, hue, width, height }: Drawing) {
  // At 750 by 250 the limit is 325, so the words go beside the subject. The size is then 170, the
  // type 51 and the subject's centre 592.5 across.
  const wide = width > height * 1.3
  const size = wide ? Math.min(height * 0.68, width * 0.3) : Math.min(width * 0.55, height * 0.45)
  // Without a title the subject moves to the middle.
  const [x, y] = wide
    ? [width * (title ? 0.79 : 0.5), height / 2]
    : [width / 2, height * (title ? 0.67 : 0.5)]
  const type = wide ? Math.min(width * 0.068, height * 0.22) : width * 0.13
  const start = wide
    ? `translate(${width * 0.07} ${height / 2 - type * 0.1})`
    : `translate(${width / 2} ${height * 0.1 + type})`
  return svg(
    width,
    height,
    ground(strong(hue, 78, 50), strong(hue + 22, 88, 62)) +
      disc(x, y, size * 1.05, 0.12) +
      disc(x, y, size * 0.68, 0.3) +
      placed(body, x, y, size) +
      `<g transform="${start}" fill="#fff" text-anchor="${wide ? 'start' : 'middle'}">
        <text font-size="${type}" font-weight="800">${title}</text>
        <text y="${type * 1.05}" font-size="${type * 0.56}" opacity=".92">${line}</text>
      </g>`,
  )
}
