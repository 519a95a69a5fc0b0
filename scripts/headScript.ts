import { build, type Plugin, type ResolvedConfig, type Rolldown } from 'vite'

/** The scripts that a module needs beside the first bundle. */
function filesOf(module: string, built: Rolldown.OutputBundle) {
  const chunks = Object.values(built).filter(file => file.type === 'chunk')
  const needed = new Set(chunks.filter(chunk => chunk.moduleIds.some(id => id.endsWith(module))))
  if (!needed.size) throw new Error(`No built file holds ${module}.`)
  for (const { imports } of needed)
    chunks
      .filter(chunk => !chunk.isEntry && imports.includes(chunk.fileName))
      .forEach(chunk => needed.add(chunk))
  return [...needed].map(chunk => chunk.fileName)
}

/**
 * Bundles a module by itself and puts it into the head of the built index.html, where it runs before all else.
 * It finds the built files of each of `modules` in `FILES`.
 */
export function headScript(entry: string, modules: Record<string, string>): Plugin {
  let app: ResolvedConfig
  return {
    name: 'head-script',
    apply: 'build',
    configResolved: config => void (app = config),
    async transformIndexHtml(html, { bundle: built = {} }) {
      if (!html.includes('<!-- head script -->')) return
      const files = Object.entries(modules).map(([name, module]) => [
        name,
        filesOf(module, built).map(file => app.base + file),
      ])
      const [bundle] = (await build({
        configFile: false,
        logLevel: 'warn',
        mode: app.mode,
        envDir: app.envDir,
        define: { FILES: JSON.stringify(Object.fromEntries(files)) },
        resolve: { alias: app.resolve.alias },
        build: { write: false, target: app.build.target, lib: { entry, formats: ['iife'], name: 'head' } },
      })) as Rolldown.RolldownOutput[]
      return html.replace('<!-- head script -->', () => `<script>${bundle!.output[0].code}</script>`)
    },
  }
}
