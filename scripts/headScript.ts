import { build, type Plugin, type ResolvedConfig, type Rolldown } from 'vite'

/** Bundles a module by itself and puts it into the head of the built index.html, where it runs before all else. */
export function headScript(entry: string): Plugin {
  let app: ResolvedConfig
  return {
    name: 'head-script',
    apply: 'build',
    configResolved: config => void (app = config),
    async transformIndexHtml(html) {
      if (!html.includes('<!-- head script -->')) return
      const [bundle] = (await build({
        configFile: false,
        logLevel: 'warn',
        mode: app.mode,
        resolve: { alias: app.resolve.alias },
        build: { write: false, target: app.build.target, lib: { entry, formats: ['iife'], name: 'head' } },
      })) as Rolldown.RolldownOutput[]
      return html.replace('<!-- head script -->', () => `<script>${bundle!.output[0].code}</script>`)
    },
  }
}
