import type { Plugin } from 'vite'
import { END } from '../src/kit/lateFiles.ts'

let isInPlace = false

/** Has the app's own `importWhole` see to it that code which comes later is there before it is imported. */
export const sureImports = (): Plugin => ({
  name: 'sure-imports',
  apply: 'build',
  config: () => ({
    build: {
      modulePreload: {
        polyfill: false,
        resolveDependencies: (file, others, { hostType }) =>
          hostType === 'js' ? [...new Set([file, ...others])] : others,
      },
    },
  }),
  transform: {
    filter: { id: /vite\/preload-helper/ },
    handler() {
      isInPlace = true
      return `export { importWhole as __vitePreload } from '@/kit/lateFiles'`
    },
  },
  // A file's name must change with its last line: phones keep what they have under the old one.
  augmentChunkHash: () => END,
  generateBundle: {
    order: 'post',
    handler(_, built) {
      for (const file of Object.values(built)) if (file.type === 'chunk') file.code += `\n${END}`
    },
  },
  buildEnd(error) {
    if (!error && !isInPlace) this.error('Vite has renamed its import helper, which sureImports.ts replaces.')
  },
})
