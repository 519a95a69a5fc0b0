import { getRequestListener } from '@hono/node-server'
import type { Plugin } from 'vite'

/** The build signs with these, and the city's storage for videos checks it. */
const STORAGE_KEYS = { VIDEO_STORAGE_KEY_ID: 'demo-city-key', VIDEO_STORAGE_SECRET: 'demo-city-secret' }

/** Under `npm run dev` the demo city answers on the app's address, and starts anew when one of its files changes. */
export const demoCity = (): Plugin => ({
  name: 'demo-city',
  /** Only a release reads settings. The demo city forgets them all: they lead to a real city, where money moves. */
  config(_, { command, mode }) {
    if (command === 'build' && !['demo', 'test'].includes(mode)) return
    for (const name of Object.keys(process.env))
      if (/^(VITE|VIDEO_STORAGE)_/.test(name)) delete process.env[name]
    Object.assign(process.env, STORAGE_KEYS)
    // The middle of the city, in WGS-84. Tests have a position of their own.
    if (mode === 'demo') process.env.VITE_PRESET_POSITION = '120.1553,30.2723'
    return { envDir: false }
  },
  configureServer(server) {
    const answer = getRequestListener(async request => {
      const { city } = await server.ssrLoadModule('/demo/city.ts')
      return city.fetch(request)
    })
    server.middlewares.use((request, response, next) =>
      /^\/(api\.php|(life|map|pictures|uploads|videos|demo)\/)/.test(request.url ?? '')
        ? answer(request, response)
        : next(),
    )
  },
})
