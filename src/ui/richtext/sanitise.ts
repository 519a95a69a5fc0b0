import DOMPurify from 'dompurify'
import { webAddress } from '@/service/links'

/** The platform's own markup, without whatever could run, restyle the app, ask for input or take a global name. */
const PLATFORM = {
  USE_PROFILES: { html: true },
  FORBID_TAGS: ['style', 'form', 'input', 'button', 'select', 'textarea', 'dialog', 'map', 'area'],
  FORBID_ATTR: ['class', 'id', 'name', 'autoplay', 'srcset'],
}

/** A member's markup: line breaks, emphasis and pictures. Of any other element only the words stay. */
const MEMBER = {
  ALLOWED_TAGS: ['br', 'p', 'div', 'b', 'strong', 'i', 'em', 'u', 'img'],
  ALLOWED_ATTR: ['src', 'alt', 'width'],
  // The app's own styles go by such attributes.
  ALLOW_DATA_ATTR: false,
  ALLOW_ARIA_ATTR: false,
}

/** A "<", with the rest of the tag if it begins one. */
const TAG = /<(?:\/?([a-z][a-z\d]*)(?=[\s/>])(?:=\s*"[^"]*"|=\s*'[^']*'|[^"'<>])*>)?/gi

/** Elements that would take the words behind them along. */
const SWALLOWING =
  /^(audio|frameset|iframe|noembed|noframes|noscript|plaintext|script|style|template|textarea|thead|title|video|xmp)$/i

/** Members type "M<L", "<M>" and "?id=7&times=2" and mean it. A parser would take that for markup, and drop it. */
function keepWords(typed: string) {
  const closed = new Set(typed.toLowerCase().match(/<\/[a-z](?=>)/g))
  const isMarkup = (name: string) =>
    !SWALLOWING.test(name) &&
    !(document.createElement(name) instanceof HTMLUnknownElement) &&
    // Without its end, "<S>" is a size and "<B>" a building.
    (!/^[abiqsu]$/i.test(name) || closed.has(`</${name.toLowerCase()}`))

  return typed
    .replace(/&(?!#?\w+;)/g, '&amp;')
    .replace(TAG, (tag, name?: string) =>
      name && isMarkup(name) ? bare(tag, name.toLowerCase()) : tag.replaceAll('<', '&lt;'),
    )
}

/**
 * The parser gets only what stays, since other elements can keep it busy for seconds. Only a picture needs attributes:
 * with them, each unclosed `<em 1>` would be another one to open in every paragraph.
 *
 * The parser may end a picture's tag earlier than we do, as in `<img ="><p>">`. With no "<" left there, only words follow.
 * The tag is begun anew, since a no-break space after "img" would belong to the name.
 */
function bare(tag: string, name: string) {
  if (!MEMBER.ALLOWED_TAGS.includes(name)) return ''
  if (tag.startsWith('</')) return `</${name}>`
  return name === 'img' ? `<img ${tag.slice(4).replaceAll('<', '&lt;')}` : `<${name}>`
}

/** An element inside 20 others. */
const DEEP = Array(21).fill('*').join('>')

/**
 * No tag is shorter than three characters, and nobody's words stand in 20 elements: what becomes more, or lies deeper,
 * was written to freeze the app.
 */
function isExplosive(markup: string) {
  const { body } = new DOMParser().parseFromString(markup, 'text/html')
  return body.getElementsByTagName('*').length > markup.length / 3 || body.querySelector(DEEP)
}

function cleanWords(typed: string) {
  const markup = keepWords(typed)
  if (!isExplosive(markup)) return clean(markup, MEMBER)
  const content = new DocumentFragment()
  content.append(typed)
  return content
}

const clean = (markup: string, rules: object) =>
  DOMPurify.sanitize(markup, { ...rules, RETURN_DOM_FRAGMENT: true }) ?? new DocumentFragment()

/** The markup's content, safe to draw. Its links and pictures lead to web addresses only. */
export function sanitise(markup: string, isTrusted: boolean) {
  const content = isTrusted ? clean(markup, PLATFORM) : cleanWords(markup)
  for (const link of content.querySelectorAll('a')) {
    if (!webAddress(link.getAttribute('href') ?? '')) link.removeAttribute('href')
  }
  for (const source of content.querySelectorAll('[src]')) {
    const address = source.getAttribute('src')!.replace(/\s/g, '')
    if (/^[a-z][\w+.-]*:/i.test(address) && !webAddress(address)) source.remove()
  }
  for (const player of content.querySelectorAll('video, audio')) player.setAttribute('preload', 'none')
  return content
}
