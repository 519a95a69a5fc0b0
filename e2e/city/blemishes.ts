// What no page may show, whatever the server does.
import type { Page } from '@playwright/test'

/** A line of the accessibility tree with a control's role and no name after it. */
const UNNAMED = /^\s*- (button|link|tab|radio|checkbox|switch|textbox|searchbox)\b(?! "| \/).*$/gm

/** Runs in the browser. */
async function lookAround() {
  const all = <Found extends HTMLElement>(selector: string) => [...document.querySelectorAll<Found>(selector)]
  const tagOf = (element: Element) => (element.cloneNode() as Element).outerHTML.slice(0, 200)

  const pictures = all<HTMLImageElement>('img[src]:not([src=""])')
  for (const picture of pictures) picture.loading = 'eager'
  await Promise.allSettled(pictures.map(picture => picture.decode()))
  const broken = pictures.filter(picture => picture.isConnected && picture.complete && !picture.naturalWidth)

  const wide = all('main, .scroll-area, .flex_container, .container').filter(
    box => box.scrollWidth > box.clientWidth + 1,
  )

  const words = [
    document.title,
    ...document.body.innerText.split('\n'),
    ...all<HTMLInputElement>('input, textarea').map(field => field.value),
    ...all('#app *').flatMap(element => [...element.attributes].map(({ name, value }) => `${name}=${value}`)),
  ]
  return [
    ...broken.map(picture => `broken picture: ${picture.getAttribute('src')}`),
    ...wide.map(box => `too wide: ${tagOf(box)}`),
    ...words.filter(line => /undefined|NaN|\bnull\b|\[object/.test(line)).map(line => `raw value: ${line}`),
    ...all('#app > .notices > *').map(notice => `notice left hanging: ${notice.innerText}`),
  ]
}

/** For a page that has come to rest. */
export async function blemishesOn(page: Page) {
  const unnamed = (await page.locator('#app').ariaSnapshot()).match(UNNAMED) ?? []
  return [...(await page.evaluate(lookAround)), ...unnamed.map(line => `unnamed control: ${line.trim()}`)]
}
