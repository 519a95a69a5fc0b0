// The two columns of the category panel, from one state to the next.
import { count, list, same, type Loose } from '@/service/loose'
import type { WaimaiCate } from '../records'

type Cates = readonly WaimaiCate[]

export interface Columns {
  /** The chosen category; the empty text before any. */
  cate_id: Loose
  /** What the tab says. It names a top category, never a sub-category. */
  title?: string
  /** The place of the top category that is highlighted, and of the one whose sub-categories are listed. */
  highlighted?: number
  listed: number
  /** The id of the sub-category with the tick. */
  ticked?: Loose
}

/** An id above 0 is chosen even if no category has it. */
export function preselect(cates: Cates, cate_id: Loose): Columns {
  if (count(cate_id) <= 0) return { cate_id: '', listed: 0 }
  const isIt = (cate: WaimaiCate) => same(cate.cate_id, cate_id)
  const place = cates.findIndex(cate => isIt(cate) || list(cate.childrens).some(isIt))
  if (place < 0) return { cate_id, listed: 0 }
  return { cate_id, title: cates[place]!.title, highlighted: place, listed: place, ticked: cate_id }
}

/** The tree may have become shorter since the place was taken. */
const listedPlace = (columns: Columns, cates: Cates) => (columns.listed < cates.length ? columns.listed : 0)

export const listedChildren = (columns: Columns, cates: Cates) =>
  list(cates[listedPlace(columns, cates)]?.childrens)

export const hasChildren = (cate?: WaimaiCate) => list(cate?.childrens).length > 0

/** A top category with sub-categories only lists them. One without is chosen. */
export function tapTop(columns: Columns, cates: Cates, place: number): Columns {
  const cate = cates[place]
  if (hasChildren(cate)) return { ...columns, highlighted: place, listed: place }
  return { ...columns, highlighted: place, cate_id: cate?.cate_id, title: cate?.title }
}

export function tapChild(columns: Columns, cates: Cates, cate_id: Loose): Columns {
  const place = listedPlace(columns, cates)
  return { cate_id, title: cates[place]?.title, highlighted: place, listed: place, ticked: cate_id }
}
