import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import icons from 'unplugin-icons/vite'
import { defineConfig } from 'vite'
import { brotli } from './scripts/brotli.ts'
import { compileAhead } from './scripts/compileAhead.ts'
import { contentPolicy } from './scripts/contentPolicy.ts'
import { demoCity } from './scripts/demoCity.ts'
import { headScript } from './scripts/headScript.ts'
import { iconNotices, NOTICES } from './scripts/iconNotices.ts'
import { stylesInScripts } from './scripts/stylesInScripts.ts'
import { sureImports } from './scripts/sureImports.ts'
import { videoGrant } from './scripts/videoGrant.ts'

/** A piece takes what its test names, and not all that those files import. */
const alone = { includeDependenciesRecursively: false }
const shared = { ...alone, minShareCount: 2 }

const EVERYDAY = /src.(kit|service|state|ui)[\\/]|micropage.family|~icons.lucide|node_modules.mitt/
const SELDOM = /kit.maps.\w+\.vue|ui.(filter|attachments|wheels|search)|service.upload/

export default defineConfig({
  base: './',
  plugins: [
    vue({ features: { optionsAPI: false } }),
    icons({ compiler: 'vue3', scale: 1, defaultClass: 'icon' }),
    stylesInScripts(),
    sureImports(),
    headScript('src/app/headStart.ts', {
      pageList: 'src/app/pages.ts',
      postPage: 'src/life/post/PostPage.vue',
    }),
    videoGrant(),
    iconNotices(),
    compileAhead(),
    brotli(),
    contentPolicy(),
    demoCity(),
  ],
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  build: {
    target: ['chrome96', 'safari15.4'],
    license: { fileName: NOTICES },
    rolldownOptions: {
      // `lateFiles.ts` knows the app's first files by this name.
      input: { lumetra: 'index.html' },
      checks: { bundlerTimings: false },
      output: {
        // What several pages share comes in one piece, and not as dozens of tiny requests.
        codeSplitting: {
          groups: [
            { name: 'app', tags: ['$initial'] },
            { name: 'sanitiser', test: /dompurify|ui.richtext/, ...alone },
            { name: 'vant', test: /node_modules.@?vant/, ...shared },
            { name: 'cart', test: /src.takeaway.(cart|store)[\\/]/, ...shared },
            { name: 'life', test: /src.life.[^\\/]+$/, ...shared },
            { name: 'shared', test: id => EVERYDAY.test(id) && !SELDOM.test(id), ...shared },
          ],
        },
      },
    },
  },
})
