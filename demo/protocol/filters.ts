// The sort order and the filters that a call for a list carries. An empty field and 0 ask for nothing in particular.
// The city refuses a value that it does not know, so that whoever has misspelt it sees it.
import { field, refuse, type Call } from './call'

function valuesIn(call: Call, name: string, known: string[]) {
  const values = field(call, name)
    .split(',')
    .filter(value => value && value !== '0')
  const unknown = values.find(value => !known.includes(value))
  return unknown === undefined ? values : refuse(`参数 ${name} 的值“${unknown}”不存在`)
}

/** What the field names in a table. */
export function choiceIn<T>(call: Call, name: string, table: Record<string, T>, otherwise: NoInfer<T>): T {
  const [value] = valuesIn(call, name, Object.keys(table))
  return value ? table[value]! : otherwise
}

/** A test for the ids that the field asks for: whether something with any of these is among them. */
export function filterIn(call: Call, name: string, known: (string | number)[]) {
  const asked = valuesIn(call, name, known.map(String))
  return (...ids: (string | number)[]) => !asked.length || ids.some(id => asked.includes(String(id)))
}
