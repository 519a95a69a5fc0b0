import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import icons from 'unplugin-icons/vite'
import { defineConfig } from 'vite'
import { brotli } from './scripts/brotli.ts'
import { demoCity } from './scripts/demoCity.ts'
import { headScript } from './scripts/headScript.ts'
import { videoGrant } from './scripts/videoGrant.ts'

/** A piece takes what its test names, and not all that those files import. */
const alone = { includeDependenciesRecursively: false }

export default defineConfig({
  base: './',
  plugins: [
    vue({ features: { optionsAPI: false } }),
    icons({ compiler: 'vue3', scale: 1, defaultClass: 'icon' }),
    headScript('src/app/headStart.ts', 'src/life/post/PostPage.vue'),
    videoGrant(),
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
            { name: 'sanitiser', test: /dompurify|ui.(sanitise|RichText)/, ...alone },
            { name: 'vant', test: /node_modules.@?vant/, minShareCount: 2, ...alone },
            { name: 'cart', test: /src.takeaway.(cart|store)[\\/]/, minShareCount: 2, ...alone },
            {
              name: 'shared',
              test: /src.(kit|service|state|ui)[\\/](?!maps.MapCanvas|filter)|~icons.lucide|@vueuse/,
              minShareCount: 2,
              ...alone,
            },
          ],
        },
      },
    },
  },
})
