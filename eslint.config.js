import js from '@eslint/js'
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'
import { ranks } from './scripts/ranks.js'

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
      'vue/require-explicit-emits': 'error', // Or the type check would let any event's name through.
      'vue/multi-word-component-names': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { ignoreRestSiblings: true }],
    },
  },
  {
    files: ['src/**'],
    plugins: { house: { rules: { ranks } } },
    rules: {
      'house/ranks': 'error',
      // Without their import, these would silently be the browser's own.
      'no-restricted-globals': [
        'error',
        'confirm',
        'alert',
        'prompt',
        'open',
        'close',
        'stop',
        'name',
        'status',
        'event',
      ],
    },
  },
)
