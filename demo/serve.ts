import type { Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { city } from './city'

/** Serves a built app and the demo city on one address of this machine. Port 0 takes any free port. */
export function serveCity(appFolder: string, port = 0) {
  const site = new Hono()
    .route('/', city)
    .use(async (context, next) => {
      await next()
      // A built file's name changes with its content.
      const forever = context.res.ok && context.req.path.includes('/assets/')
      context.header('cache-control', forever ? 'max-age=31536000, immutable' : 'no-cache')
    })
    .use(serveStatic({ root: appFolder, precompressed: true }))

  return new Promise<{ address: string; close: () => void }>((resolve, reject) => {
    const server = serve({ fetch: site.fetch, port, hostname: '127.0.0.1' }, ({ port }: AddressInfo) =>
      resolve({ address: `http://localhost:${port}/`, close: () => server.close().closeAllConnections() }),
    ) as Server
    server.on('error', reject)
  })
}
