/*
 * Follows the imports of every TypeScript file from this folder down, depth first, and fails with
 * each circle written out as a path.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import ts from 'typescript'
import { expect, test } from 'vitest'

const read = (file: string) => readFileSync(join(import.meta.dirname, file), 'utf8')
const files = readdirSync(import.meta.dirname, { recursive: true, encoding: 'utf8' }).filter(file =>
  file.endsWith('.ts'),
)

/** The city's files that one of them imports, if only for a type. */
const importsOf = (file: string) =>
  ts
    .preProcessFile(read(file))
    .importedFiles.map(({ fileName }) => join(dirname(file), fileName).replace(/(\.ts)?$/, '.ts'))
    .filter(imported => files.includes(imported))

test('the city’s files import each other in no circle', () => {
  const circles: string[] = []
  const done = new Set<string>()

  function follow(file: string, way: string[]) {
    // A file already on the way closes a circle: with a → b → c, meeting b again reports b → c →
    // b. This check comes before done, which merely spares repeated walks.
    if (way.includes(file)) circles.push([...way.slice(way.indexOf(file)), file].join(' → '))
    else if (!done.has(file)) importsOf(file).forEach(imported => follow(imported, [...way, file]))
    done.add(file)
  }

  files.forEach(file => follow(file, []))
  expect(circles).toEqual([])
})
