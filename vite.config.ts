import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import icons from 'unplugin-icons/vite'
import { defineConfig } from 'vite'
import { brotli } from './scripts/brotli.ts'
import { demoCity } from './scripts/demoCity.ts'
import { headScript } from './scripts/headScript.ts'

export default defineConfig({
  base: './',
  plugins: [
    vue({ features: { optionsAPI: false } }),
    icons({ compiler: 'vue3', scale: 1, defaultClass: 'icon' }),
    headScript('src/app/headStart.ts'),
    brotli(),
    demoCity(),
  ],
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  build: {
    target: ['chrome96', 'safari15.4'],
    modulePreload: { polyfill: false },
    rolldownOptions: {
      output: {
        // What several pages share comes in one piece, and not as dozens of tiny requests.
        codeSplitting: {
          groups: [
            { name: 'app', tags: ['$initial'] },
            {
              name: 'shared',
              minShareCount: 2,
              test: /src[\\/](kit|service|ui|takeaway[\\/](cart|store))[\\/](?!maps.MapCanvas)|~icons|@vueuse/,
            },
          ],
        },
      },
    },
  },
})
