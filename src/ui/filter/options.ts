// What a filter bar is made of.
import type { Loose } from '@/service/loose'

export interface FilterTab {
  label: string
  marked?: boolean
  /** The slot that it opens. */
  panel?: string
  /** A funnel in place of the arrow. */
  funnel?: boolean
  /** The ms that its panel waits for a bar that has to come to the top first; 500 unless told. */
  delay?: number
  onTap?: () => void
}

export interface FilterOption {
  label?: string
  value: Loose
}

/** Chips of which one at most is chosen. Its value stands in `field`, or else the empty text. */
export interface ChipGroup<Field extends string = string> {
  title: string
  field: Field
  options: FilterOption[]
}

/** Options from their labels and values. */
export const optionsOf = (values: Record<string, Loose>): FilterOption[] =>
  Object.entries(values).map(([label, value]) => ({ label, value }))

export interface Category {
  cate_id?: Loose
  title?: string
}

/** The server's categories as options. */
export const categoryOptions = (cates: readonly Category[]): FilterOption[] =>
  cates.map(({ cate_id, title }) => ({ label: title, value: cate_id }))
