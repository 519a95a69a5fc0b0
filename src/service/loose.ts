// The server sends flags, counts and ids as numbers, as texts or not at all. These readers settle them.

export type Loose = string | number | boolean | null | undefined

/** The server takes an id back exactly as it sent it. */
export type Id = string | number

/** A value as text; nothing is the empty text. */
export const text = (value: Loose) => String(value ?? '')

/** A Chinese keyboard's marks as plain ones: "1，250。5" is "1,250.5". */
export const latin = (typed: string) => typed.replace(/[。．]/g, '.').replace(/，/g, ',')

/** "1,250.00" is "1250.00". Other commas stay. */
export const withoutCommas = (amount: string) => amount.replace(/,(?=\d{3}(?!\d))/g, '')

/** A count, an amount or any other number, also one like "1,250.00"; whatever is no number is 0. */
export function count(value: Loose) {
  const number = Number(typeof value === 'string' ? withoutCommas(value) : value)
  return Number.isFinite(number) ? number : 0
}

/** A flag is on for 1, "1" and true. */
export const isOn = (flag: Loose) => count(flag) === 1

/** And off for 0, "0" and false. One that is missing or empty is neither. */
export const isOff = (flag: Loose) => flag === false || same(flag, 0)

/** 0, "0" and the empty text are zero. A missing value is not. */
export const isZero = (value: Loose) => (value ?? null) !== null && Number(value) === 0

/** Whether there is an id: where there is none, the server may send 0. */
export const isId = (id: Loose): id is Id => Boolean(id) && !isZero(id)

/** The id in a shared link. Chat apps leave words stuck to it: "1，快来看" is 1. Some clients write a missing one as a word. */
export const idIn = (text = '') => /^\s*(?!(?:undefined|null)\b)([\w-]+)/.exec(text)?.[1]

/** Compares ids and codes: 3 is "3". A missing value equals nothing, not even another missing one. */
export const same = (a: Loose, b: Loose) => (a ?? null) !== null && (b ?? null) !== null && `${a}` === `${b}`

/**
 * A list without its holes. PHP writes one that has lost a row as a record, and that is a list too; whatever is neither
 * is an empty one.
 */
export const list = <T>(items: readonly T[] | Record<string, T> | null | undefined) =>
  (typeof items === 'object' ? Object.values(items ?? []) : []).filter(
    item => (item ?? null) !== null,
  ) as NonNullable<T>[]

/** A record; where there is none, the server may send an empty list. */
export const record = <T extends object>(value: T | [] | null | undefined) =>
  Array.isArray(value) ? undefined : (value ?? undefined)

/** The first of the server's colours (hex digits without "#") that is one, ready for a style. */
export function colour(...choices: Loose[]) {
  const digits = choices.map(text).find(choice => /^([\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i.test(choice))
  return digits && `#${digits}`
}
