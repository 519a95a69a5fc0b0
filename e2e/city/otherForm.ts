// An answer of the city as another server might send it. It says the same.

/** A flag by its name, and two kinds of post that are counted from 0. */
const FLAG = /^(is|have|need|can|show)_|^(type|hongbao_status)$/

/** Without these an answer says something else: a notice has been read, and no wallet or delivery range is known of. */
const ALWAYS_SENT = ['is_read', 'is_bind', 'is_in']

const isOff = (name: string, value: unknown) => FLAG.test(name) && [0, '0', ''].includes(value as string)

const offForm = (name: string) => (ALWAYS_SENT.includes(name) ? false : [null, undefined][name.length % 2])

/**
 * Numbers become texts and texts numbers, where that changes no digit. A flag that is off is null or missing, or false if
 * it must be sent. An empty record is an empty list, and an empty list null. Any other list is a record, as PHP writes one
 * that has lost a row.
 */
export function inOtherForm(value: unknown): unknown {
  if (typeof value === 'number') return String(value)
  if (typeof value === 'string') return String(Number(value)) === value ? Number(value) : value
  if (Array.isArray(value)) return value.length ? { ...value.map(inOtherForm) } : null
  if (value === null || typeof value !== 'object') return value
  const fields = Object.entries(value).map(([name, field]) => [
    name,
    isOff(name, field) ? offForm(name) : inOtherForm(field),
  ])
  return fields.length ? Object.fromEntries(fields) : []
}
