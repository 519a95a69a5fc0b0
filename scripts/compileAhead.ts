import type { Plugin } from 'vite'

/** Chromium compiles a script with this first line while it downloads, beside the page's own work. */
export const compileAhead = (): Plugin => ({
  name: 'compile-ahead',
  apply: 'build',
  generateBundle: {
    order: 'post',
    handler(_, built) {
      for (const file of Object.values(built))
        if (file.type === 'chunk' && file.isEntry) file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
    },
  },
})
