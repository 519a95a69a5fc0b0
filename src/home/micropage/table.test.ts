import { expect, test } from 'vitest'
import { moduleTable } from './table'

test('a family has a component for each of its rows, and no other', { timeout: 60_000 }, async () => {
  const rows = Object.entries(moduleTable)
  for (const family of new Set(rows.flatMap(([, row]) => row.family ?? []))) {
    await family.fetch()
    const names = rows.filter(([, row]) => row.family === family).map(([name]) => name)
    expect(Object.keys(family.code ?? {}).sort()).toEqual(names.sort())
  }
})
