// The yardstick: the home page's first screen as the app has drawn it, saved as one plain page with only the styles
// that it uses. The store page comes along after the load, so that a tap only has to show it.
import { writeFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { packBeside } from '../scripts/brotli'

export async function snapshot(page: Page) {
  return page.getByRole('main').evaluate(main => {
    const below = [...main.querySelectorAll('*')].filter(
      part => part.getBoundingClientRect().top >= innerHeight,
    )
    // Taken out only for the moment: the app still needs them.
    const marks = below.map(part => ({ part, mark: new Comment() }))
    marks.forEach(({ part, mark }) => part.replaceWith(mark))
    const html = main.outerHTML.replaceAll('<!---->', '')
    const css = [...document.styleSheets]
      .flatMap(sheet => [...sheet.cssRules])
      .filter(rule => {
        if (!(rule instanceof CSSStyleRule)) return false
        const selector = rule.selectorText.replace(/(^|, )::[\w-]+/g, '$1*').replace(/::[\w-]+/g, '')
        return main.closest(selector) ?? main.querySelector(selector)
      })
      .map(rule => rule.cssText)
    marks.forEach(({ part, mark }) => mark.replaceWith(part))
    return `<style>${css.join('')}</style>${html}`
  })
}

export function writeStaticPage(folder: string, home: string, store: string) {
  writeFileSync(`${folder}/static-store.html`, store)
  writeFileSync(
    `${folder}/static.html`,
    `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><link rel="icon" href="data:,">
    <meta name="viewport" content="width=device-width, initial-scale=1"><div id="app">${home}</div>
    <script>
      onload = async () => {
        app.insertAdjacentHTML('beforeend', await (await fetch('static-store.html')).text())
        const pages = [...document.querySelectorAll('main')]
        const show = top => pages.forEach(page => page.classList.toggle('covered', (page.ariaHidden = page !== top)))
        show(pages[0])
        onclick = () => show(pages.find(page => page.ariaHidden === 'true'))
      }
    </script><style>.covered{content-visibility:hidden}</style>`,
  )
  packBeside(`${folder}/static.html`)
}
