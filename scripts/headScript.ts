import { build, type Plugin, type ResolvedConfig, type Rolldown } from 'vite'

/** The scripts and styles that a page needs beside the first bundle. */
function filesOf(page: string, built: Rolldown.OutputBundle) {
  const chunks = Object.values(built).filter(file => file.type === 'chunk')
  const needed = new Set(chunks.filter(chunk => chunk.moduleIds.some(id => id.endsWith(page))))
  if (!needed.size) throw new Error(`No built file holds ${page}.`)
  for (const { imports } of needed)
    chunks
      .filter(chunk => !chunk.isEntry && imports.includes(chunk.fileName))
      .forEach(chunk => needed.add(chunk))
  return [...needed].flatMap(chunk => [chunk.fileName, ...(chunk.viteMetadata?.importedCss ?? [])])
}

/**
 * Bundles a module by itself and puts it into the head of the built index.html, where it runs before all else.
 * It finds the files of `page` in `PAGE_FILES`.
 */
export function headScript(entry: string, page: string): Plugin {
  let app: ResolvedConfig
  return {
    name: 'head-script',
    apply: 'build',
    configResolved: config => void (app = config),
    async transformIndexHtml(html, { bundle: built = {} }) {
      if (!html.includes('<!-- head script -->')) return
      const [bundle] = (await build({
        configFile: false,
        logLevel: 'warn',
        mode: app.mode,
        define: { PAGE_FILES: JSON.stringify(filesOf(page, built)) },
        resolve: { alias: app.resolve.alias },
        build: { write: false, target: app.build.target, lib: { entry, formats: ['iife'], name: 'head' } },
      })) as Rolldown.RolldownOutput[]
      return html.replace('<!-- head script -->', () => `<script>${bundle!.output[0].code}</script>`)
    },
  }
}
