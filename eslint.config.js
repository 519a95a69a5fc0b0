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
      'no-cond-assign': ['error', 'always'],
      'no-restricted-syntax': [
        'error',
        {
          selector: 'ObjectExpression > SpreadElement > ObjectExpression',
          message: 'Write the fields themselves: one a line is plain.',
        },
        {
          selector: 'VariableDeclarator[id.type="ArrayPattern"][init.type="ArrayExpression"]',
          message: 'Declare each name on a line of its own.',
        },
        { selector: 'LogicalExpression > AssignmentExpression', message: 'Say it with an if.' },
      ],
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
