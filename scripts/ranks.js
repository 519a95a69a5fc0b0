// The lint rule that holds the rooms of `src` to their ranks, however an import is written.
import { dirname, relative, resolve, sep } from 'node:path'

/** From the top. A room imports only from those below it; rooms in one row are strangers. */
const RANKS = ['app', 'home', 'life takeaway', 'me', 'pay', 'ui', 'state', 'service', 'host', 'kit']
const SRC = resolve(import.meta.dirname, '../src')

const roomOf = path => relative(SRC, path).split(sep)[0]
const rankOf = room => RANKS.findIndex(row => row.split(' ').includes(room))

function faultIn(file, source) {
  const isAliased = source.startsWith('@/')
  if (!isAliased && !/^[./]/.test(source)) return
  const target = isAliased ? resolve(SRC, source.slice(2)) : resolve(dirname(file), source)
  const from = roomOf(file)
  const to = roomOf(target)
  if (from === to) return
  if (rankOf(from) < 0) return `${from} has no rank.`
  if (rankOf(to) <= rankOf(from))
    return `${from} may import only from the rooms below it, and not from ${to}.`
  if (target.endsWith('Page.vue')) return 'Pages meet by route: another room’s page is not imported.'
}

export const ranks = {
  create(context) {
    function check(source) {
      const written = source?.value ?? source?.quasis?.[0].value.cooked
      const message = typeof written === 'string' && faultIn(context.filename, written)
      if (message) context.report({ node: source, message })
    }
    return {
      'ImportDeclaration, ImportExpression, ExportNamedDeclaration, ExportAllDeclaration, TSImportType':
        node => check(node.source),
      'CallExpression[callee.object.type="MetaProperty"][callee.property.name="glob"]': ({
        arguments: [patterns],
      }) => (patterns.elements ?? [patterns]).forEach(check),
    }
  },
}
