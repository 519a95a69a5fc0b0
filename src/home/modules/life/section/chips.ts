// The categories that the user has chosen for a list, and the one among them that is selected.
import { shallowRef, watch } from 'vue'
import { toast } from '@/kit/notices/toast'
import type { Category } from '@/life/records'
import { isId, same, type Loose } from '@/service/loose'

export const MOST_CHIPS = 8

/** The host keeps the selection and the filter. 0 is no selection, and the whole family. */
interface Host {
  selected: () => Loose
  select: (cate_id: Loose) => void
  filter: (cate_id: Loose | Loose[]) => void
}

export function useChips({ selected, select, filter }: Host) {
  const chosen = shallowRef<Category[]>([])
  /** What was chosen at the last confirmation. */
  const applied = shallowRef<Category[]>([])

  const isChosen = (id: Loose) => chosen.value.some(({ cate_id }) => same(cate_id, id))
  const allApplied = () => (applied.value.length ? applied.value.map(({ cate_id }) => cate_id) : 0)

  watch(selected, id => filter(isId(id) ? id : allApplied()))

  function toggle(category: Category) {
    if (isChosen(category.cate_id))
      chosen.value = chosen.value.filter(({ cate_id }) => !same(cate_id, category.cate_id))
    else if (chosen.value.length < MOST_CHIPS) chosen.value = [...chosen.value, category]
    else toast('最多添加八个二级分类')
  }

  function confirm() {
    const wasFiltered = applied.value.length > 0
    applied.value = chosen.value
    if (isId(selected())) {
      if (!isChosen(selected())) select(0)
    } else if (wasFiltered || applied.value.length) filter(allApplied())
  }

  /** A second tap clears the selection. */
  const tap = (id: Loose) => select(same(id, selected()) ? 0 : id)

  return { chosen, applied, toggle, confirm, tap }
}
