import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin, ResolvedConfig } from 'vite'

const policyWith = (hash: string) =>
  [
    `default-src 'self'`,
    `connect-src 'self'`,
    `script-src 'self' 'sha256-${hash}'`,
    `style-src 'self' 'unsafe-inline'`,
    `img-src 'self' data: blob:`,
    `media-src 'self' blob:`,
    'frame-src http: https:',
  ].join('; ')

/** Prints the Content-Security-Policy for the build. It names the script in index.html, which is new each time. */
export function contentPolicy(): Plugin {
  let app: ResolvedConfig
  return {
    name: 'content-policy',
    apply: 'build',
    configResolved: config => void (app = config),
    // After the list of files, where it is seen.
    writeBundle: {
      order: 'post',
      handler({ dir }) {
        const page = readFileSync(join(dir!, 'index.html'), 'utf8')
        const [, script = ''] = /<script>([^]*?)<\/script>/.exec(page) ?? []
        const hash = createHash('sha256').update(script).digest('base64')
        app.logger.info(`\nSend this build with the header\nContent-Security-Policy: ${policyWith(hash)}\n`)
      },
    },
  }
}
