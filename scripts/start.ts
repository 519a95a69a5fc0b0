// `npm start`: builds the app and serves it with the demo city.
import { build } from 'vite'
import { serveCity } from '../demo/serve'

const outDir = '.build/demo'
await build({ mode: 'demo', logLevel: 'warn', build: { outDir } })

const port = Number(process.env.PORT ?? 5180)
const { address } = await serveCity(outDir, port).catch(() => serveCity(outDir))
console.log(
  `\nLumetra and its demo city are at ${address}\nThe SMS that the city sends are at ${address}demo/sms\n`,
)
