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
}

/** Members type "M<L" and mean it. A parser would take the words behind it for a tag. */
const STRAY = /<(?!\/?[a-z]("[^"]*"|'[^']*'|[^"'<>])*>)/gi

const clean = (markup: string, rules: object) =>
  DOMPurify.sanitize(markup, { ...rules, RETURN_DOM_FRAGMENT: true }) ?? new DocumentFragment()

/** The markup's content, safe to draw. Its links and pictures lead to web addresses only. */
export function sanitise(markup: string, isTrusted: boolean) {
  const content = isTrusted ? clean(markup, PLATFORM) : clean(markup.replace(STRAY, '&lt;'), MEMBER)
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
