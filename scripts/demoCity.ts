import { getRequestListener } from '@hono/node-server'
import type { Plugin } from 'vite'
import { makeUpStorageKeys } from './videoGrant.ts'

/** Under `npm run dev` the demo city answers on the app's address, and starts anew when one of its files changes. */
export const demoCity = (): Plugin => ({
  name: 'demo-city',
  configureServer(server) {
    makeUpStorageKeys()
    const answer = getRequestListener(async request => {
      const { city } = await server.ssrLoadModule('/demo/city.ts')
      return city.fetch(request)
    })
    server.middlewares.use((request, response, next) =>
      /^\/(api\.php|(map|pictures|uploads|videos|demo)\/)/.test(request.url ?? '')
        ? answer(request, response)
        : next(),
    )
  },
})
