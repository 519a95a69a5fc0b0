// The cropper's geometry, in px of the picture as it is shown.

export interface Size {
  width: number
  height: number
}

/** The crop box, as its distance from each edge of the picture. */
export interface Insets {
  left: number
  top: number
  right: number
  bottom: number
}

export type Edge = keyof Insets

/** How far a finger has gone, to the right and down. */
interface Way {
  x: number
  y: number
}

const START_SPAN = 100

const half = (length: number) => Math.ceil(length / 2)
const within = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most)

/** The picture in the middle of a square. */
export function fit(picture: Size, side: number) {
  const aspect = picture.width / picture.height
  const [width, height] = aspect >= 1 ? [side, side / aspect] : [side * aspect, side]
  return { width, height, left: half(side - width), top: half(side - height) }
}

/** A tall picture starts with a band across it; any other with a margin all round, where it is high enough. */
export function startBox({ width, height }: Size): Insets {
  const span = Math.min(Math.max(width, height), START_SPAN)
  if (width < height) return { left: 0, top: half(height - span), right: 0, bottom: half(height - span) }
  const margin = half(span)
  const above = height - 2 * margin >= 1 ? margin : 0
  return { left: margin, top: above, right: margin, bottom: above }
}

/** The box keeps its size, and stops at the picture's edges. */
export function moveBox({ left, top, right, bottom }: Insets, way: Way): Insets {
  const x = within(way.x, -left, right)
  const y = within(way.y, -top, bottom)
  return { left: left + x, top: top + y, right: right - x, bottom: bottom - y }
}

/** An edge stops at the picture's edge, and at the edge opposite. */
export function dragEdges(box: Insets, edges: readonly Edge[], way: Way, { width, height }: Size): Insets {
  const dragged = {
    left: within(box.left + way.x, 0, width - box.right),
    top: within(box.top + way.y, 0, height - box.bottom),
    right: within(box.right - way.x, 0, width - box.left),
    bottom: within(box.bottom - way.y, 0, height - box.top),
  }
  return { ...box, ...Object.fromEntries(edges.map(edge => [edge, dragged[edge]])) }
}

export const sizeOf = (box: Insets, picture: Size): Size => ({
  width: picture.width - box.left - box.right,
  height: picture.height - box.top - box.bottom,
})
