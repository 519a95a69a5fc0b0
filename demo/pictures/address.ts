// Addresses of the city's pictures, for its records. A subject is a name of the Fluent Emoji Flat set (MIT),
// an icon a name of the Lucide set (ISC). A name that the set lacks throws, so no record has a broken picture.
import { createRequire } from 'node:module'

type IconSet = { icons: Record<string, { body: string } | undefined> }
const load = createRequire(import.meta.url)
const subjects: IconSet = load('@iconify-json/fluent-emoji-flat/icons.json')
const icons: IconSet = load('@iconify-json/lucide/icons.json')

export const subjectBody = (name: string) => subjects.icons[name]?.body
export const iconBody = (name: string) => icons.icons[name]?.body

function address(kind: string, name: string, query: Record<string, string | number | undefined> = {}) {
  if (!(kind === 'icon' ? iconBody : subjectBody)(name)) throw new Error(`There is no picture "${name}".`)
  const given = Object.entries(query).filter(([, value]) => value !== undefined)
  const search = new URLSearchParams(given.map(([key, value]) => [key, String(value)])).toString()
  return `/pictures/${kind}/${name}${search && `?${search}`}`
}

/** A square picture of a dish, a person or a place on a soft ground. `hue` (0 to 359) picks the ground. */
export const picture = (subject: string, hue?: number) => address('picture', subject, { hue })

/** The subject alone, on no ground: category icons, weather. */
export const sticker = (subject: string) => address('sticker', subject)

/** The title over a part of a page: a small subject, the title and a quiet line, on no ground. */
export const heading = (subject: string, title: string, line = '') =>
  address('heading', subject, { title, line })

/** A ground for white words, with the subject faint at its right: the face of a card. */
export const backdrop = (subject: string, hue: number) => address('backdrop', subject, { hue })

/** A line icon in a colour (hex digits). */
export const icon = (name: string, colour: string) => address('icon', name, { colour })

/** A text's QR code. */
export const qrPicture = (text: string) => `/pictures/code?${new URLSearchParams({ text })}`

export interface Poster {
  title?: string
  line?: string
  hue?: number
  width?: number
  height?: number
  /** "soft" is dark words on a pale ground, for tiles that stand side by side. */
  tone?: 'soft'
}

/** A banner or tile, 750 by 250 unless told: words beside the subject when wide, above it otherwise. */
export const poster = (subject: string, words: Poster = {}) => address('poster', subject, { ...words })
