// The tables of the stores that seat guests.
import { field, refuse, type Call } from '../protocol/call'
import type { Store } from '../stores/records'
import { storeOf } from '../stores/stores'

export interface Desk {
  id: number
  title: string
  seats: number
  /** Other guests sit there, whatever the city's orders say. */
  hasGuests: boolean
}

/** The letter of a row of tables, how many it has, and the seats at each. */
type Row = [letter: string, tables: number, seats: number]

/** Store 1 gets the tables 101, 102 … */
const laidOut = (storeId: number, rows: Row[], withGuests: string[]): Desk[] =>
  rows
    .flatMap(([letter, tables, seats]) =>
      Array.from({ length: tables }, (_, at) => ({ title: `${letter}${at + 1}`, seats })),
    )
    .map((desk, at) => ({ ...desk, id: storeId * 100 + at + 1, hasGuests: withGuests.includes(desk.title) }))

// prettier-ignore
const DESKS: Record<number, Desk[]> = {
  1: laidOut(1, [['A', 8, 2], ['B', 6, 4], ['包间', 2, 12]], ['A2', 'A7', 'B1', 'B4', '包间2']),
  4: laidOut(4, [['吧台', 12, 1]], ['吧台3', '吧台4', '吧台9']),
  5: laidOut(5, [['桌', 6, 4]], ['桌1']),
}

/** None for a store that only delivers. */
export const desksOf = (store: Store) => DESKS[store.id] ?? []

/** The table that a call names by `shop_id` and `desk_id`. */
export const deskOf = (call: Call) =>
  desksOf(storeOf(call)).find(({ id }) => id === Number(field(call, 'desk_id'))) ?? refuse('桌号不存在')
