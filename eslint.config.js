import js from '@eslint/js'
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

const areas = ['home', 'life', 'takeaway', 'me']

/** Imports point one way: each folder with the folders that it may not import. */
const layers = {
  kit: ['host', 'service', 'ui', ...areas, 'app'],
  host: ['ui', ...areas, 'app'],
  service: ['ui', ...areas, 'app'],
  ui: [...areas, 'app'],
  ...Object.fromEntries(areas.map(area => [area, [...areas.filter(other => other !== area), 'app']])),
}

export default ts.config(
  { ignores: ['dist', '.build'] },
  js.configs.recommended,
  ts.configs.recommended,
  vue.configs['flat/essential'],
  {
    languageOptions: { parserOptions: { parser: ts.parser } },
    rules: {
      eqeqeq: 'error',
      'no-undef': 'off', // The type check knows better.
      'vue/eqeqeq': 'error',
      'vue/no-v-html': 'error',
      'vue/multi-word-component-names': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { ignoreRestSiblings: true }],
    },
  },
  Object.entries(layers).map(([folder, above]) => ({
    files: [`src/${folder}/**`],
    rules: { 'no-restricted-imports': ['error', { patterns: above.map(name => `@/${name}/*`) }] },
  })),
)
