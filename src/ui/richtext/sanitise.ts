import DOMPurify from 'dompurify'
import { webAddress } from '@/service/links'

/** Server markup without whatever could run, restyle the app, ask for input or lead anywhere but to a web address. */
export function sanitise(markup: string) {
  const content =
    DOMPurify.sanitize(markup, {
      USE_PROFILES: { html: true },
      FORBID_TAGS: ['style', 'form', 'input', 'button', 'select', 'textarea', 'dialog', 'map', 'area'],
      FORBID_ATTR: ['class', 'id', 'autoplay', 'srcset'],
      RETURN_DOM_FRAGMENT: true,
    }) ?? new DocumentFragment()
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
