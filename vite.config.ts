import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import icons from 'unplugin-icons/vite'
import { defineConfig } from 'vite'
import { demoCity } from './scripts/demoCity.ts'

export default defineConfig({
  base: './',
  plugins: [
    vue({ features: { optionsAPI: false } }),
    icons({ compiler: 'vue3', scale: 1, defaultClass: 'icon' }),
    demoCity(),
  ],
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  build: { target: ['chrome96', 'safari15.4'], modulePreload: { polyfill: false } },
})
