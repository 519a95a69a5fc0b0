// Draws the pictures that `address.ts` names.
import { Hono } from 'hono'
import { iconBody, subjectBody, type Poster } from './address'
import { escaped, svg } from './svg'

export const pictures = new Hono().get('/:kind/:name', context => {
  const { kind, name } = context.req.param()
  const query = context.req.query()
  const body = kind === 'icon' ? iconBody(name) : subjectBody(name)
  if (!body) return context.notFound()

  const hue = Number(query.hue ?? warmHueOf(name)) || 0
  if (kind === 'icon') return svg(24, 24, `<g color="#${escaped(query.colour ?? '000')}">${body}</g>`)
  if (kind === 'sticker') return svg(32, 32, body)
  if (kind === 'picture') return picture(body, hue)
  return poster(body, {
    title: escaped(query.title ?? ''),
    line: escaped(query.line ?? ''),
    hue,
    width: Number(query.width) || 750,
    height: Number(query.height) || 250,
  })
})

const warmHueOf = (name: string) => [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 56

/** A subject (drawn on 32 by 32) of the given size around a centre. */
const placed = (body: string, x: number, y: number, size: number) =>
  `<g transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 32})">${body}</g>`

const ground = (from: string, to: string) =>
  `<linearGradient id="ground" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
   <rect width="100%" height="100%" fill="url(#ground)"/>`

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

function poster(body: string, { title, line, hue, width, height }: Required<Poster>) {
  const wide = width > height * 1.3
  const size = wide ? Math.min(height * 0.68, width * 0.3) : Math.min(width * 0.55, height * 0.45)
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
    ground(`hsl(${hue} 78% 50%)`, `hsl(${hue + 22} 88% 62%)`) +
      disc(x, y, size * 1.05, 0.12) +
      disc(x, y, size * 0.68, 0.3) +
      placed(body, x, y, size) +
      `<g transform="${start}" fill="#fff" text-anchor="${wide ? 'start' : 'middle'}">
        <text font-size="${type}" font-weight="800">${title}</text>
        <text y="${type * 1.05}" font-size="${type * 0.56}" opacity=".92">${line}</text>
      </g>`,
  )
}
