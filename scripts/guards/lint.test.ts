// The mistakes that the linter must stop. Those for the type check are in Mistakes.vue.
import { ESLint } from 'eslint'
import { expect, test } from 'vitest'

const linter = new ESLint()
const RANKS = 'house/ranks'
const GLOBALS = 'no-restricted-globals'

test.for([
  ['ui/a.ts', `import '@/kit/storage'; import './b'; import 'vue'`],
  ['home/a.ts', `import '../life/records'; import './shell/ShellPage.vue'`],
  ['ui/a.ts', `import '@/home/pages'`, RANKS],
  ['ui/list/a.ts', `import '../../home/pages'`, RANKS],
  ['ui/a.ts', `export * from '@/ui/../home/pages'`, RANKS],
  ['ui/a.ts', `import('../home/pages')`, RANKS],
  ['ui/a.ts', 'import(`../home/${Date.now()}.ts`)', RANKS],
  ['ui/a.ts', `import.meta.glob('../home/*.ts')`, RANKS],
  ['ui/a.ts', `export type Tab = import('@/home/shell/tabs').Tab`, RANKS],
  ['life/a.ts', `import '@/takeaway/pages'`, RANKS],
  ['app/a.ts', `import '../../demo/members'`, RANKS],
  ['heap/a.ts', `import '@/kit/storage'`, RANKS],
  ['home/A.vue', `<script setup>import '@/life/post/PostPage.vue'</script>`, RANKS],
  ['ui/a.ts', `confirm('?')`, GLOBALS],
  ['ui/A.vue', `<script setup>alert('!')</script>`, GLOBALS],
  [
    'home/A.vue',
    `<script setup></script><template><p @click="$emit('undeclared')" /></template>`,
    'vue/require-explicit-emits',
  ],
])('in %s: %s', { timeout: 60_000 }, async ([file, code, ...broken]) => {
  const [result] = await linter.lintText(code!, { filePath: `src/${file}` })
  expect(result!.messages.map(({ ruleId }) => ruleId)).toEqual(broken)
})
