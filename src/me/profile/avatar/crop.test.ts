import { expect, test } from 'vitest'
import { dragEdges, fit, moveBox, sizeOf, startBox, type Edge } from './crop'

const insets = (left: number, top: number, right: number, bottom: number) => ({ left, top, right, bottom })

test.each([
  ['wide', 375, [800, 400], [0, 94], insets(50, 50, 50, 50), [275, 87.5]],
  ['tall', 375, [400, 800], [94, 0], insets(0, 138, 0, 138), [187.5, 99]],
  ['square', 360, [90, 90], [0, 0], insets(50, 50, 50, 50), [260, 260]],
  ['very wide', 375, [1500, 400], [0, 138], insets(50, 0, 50, 0), [275, 100]],
] as const)('a %s picture on a screen %i px wide', (_, side, [width, height], offset, box, size) => {
  const shown = fit({ width, height }, side)
  expect([shown.left, shown.top]).toEqual(offset)
  expect(startBox(shown)).toEqual(box)
  expect(Object.values(sizeOf(box, shown))).toEqual(size)
})

const BOX = insets(10, 20, 30, 40)

test.each([
  [5, -5, insets(15, 15, 25, 45)],
  [-99, -99, insets(0, 0, 40, 60)],
  [99, 99, insets(40, 60, 0, 0)],
])('the box, moved by %i and %i', (x, y, moved) => expect(moveBox(BOX, { x, y })).toEqual(moved))

test.each<[Edge[], number, number, object]>([
  [['left'], 500, 7, { left: 170 }],
  [['left'], -500, 7, { left: 0 }],
  [['top'], 7, 500, { top: 60 }],
  [['right'], -500, 7, { right: 190 }],
  [['bottom'], 7, -500, { bottom: 80 }],
  [['right', 'bottom'], 500, -5, { right: 0, bottom: 45 }],
])('%j, dragged by %i and %i', (edges, x, y, changed) =>
  expect(dragEdges(BOX, edges, { x, y }, { width: 200, height: 100 })).toEqual({ ...BOX, ...changed }),
)
