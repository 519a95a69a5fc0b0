import type { Plugin } from 'vite'

/**
 * Code that is fetched later brings its styles along in the same file: half as many requests for a page, and half
 * as many names for the first bundle to know. The first bundle's styles stay a file, which loads beside it.
 */
export const stylesInScripts = (): Plugin => ({
  name: 'styles-in-scripts',
  apply: 'build',
  enforce: 'post',
  generateBundle(_, built) {
    const chunks = Object.values(built).filter(file => file.type === 'chunk')
    const first = chunks.filter(chunk => chunk.isEntry).flatMap(chunk => [chunk.fileName, ...chunk.imports])
    const moved = new Set<string>()

    for (const chunk of chunks.filter(({ fileName }) => !first.includes(fileName))) {
      const names = chunk.viteMetadata?.importedCss ?? new Set()
      const css = [...names]
        .map(name => built[name])
        .map(file => (file?.type === 'asset' ? file.source : ''))
        .join('')
      if (!css) continue
      // They name pictures from their own folder, and now stand in the page above it.
      const styles = JSON.stringify(css.replaceAll('url(./', 'url(./assets/'))
      chunk.code += `\n;document.head.appendChild(document.createElement("style")).textContent=${styles}`
      names.forEach(name => moved.add(name))
      names.clear()
    }
    moved.forEach(name => delete built[name])
  },
})
