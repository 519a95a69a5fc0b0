// The composer's settings for one category. If they are refused at first, the page closes, unless something has been begun.
import { computed, type Ref } from 'vue'
import { navigateBack } from '@/kit/navigation/stack'
import { onPageHide, onPageShow, usePage } from '@/kit/page/page'
import { accepted, NoAnswer } from '@/service/client'
import { memberToken } from '@/service/envelope'
import { useLoaded } from '@/ui/loaded'
import { useLeave } from '@/ui/send'
import { lmtinfpreinfo } from './calls'
import type { LifePreinfo } from './records'

/** The refusal after which the page leaves without a word. */
const SILENT = '255'
const NOT_YET: LifePreinfo = { inherent_attr: [], add_attr: [], life_stick: [] }

/** What the category's form is made of. */
const formOf = ({ cate, tags, inherent_attr, add_attr }: LifePreinfo) => ({
  cate,
  tags,
  inherent_attr,
  add_attr,
})

export function useSettings(category: { from?: string; cate_id?: string }, isBegun: Ref<boolean>) {
  const page = usePage()
  const leave = useLeave()
  /** It stays as it first came, with what has been typed and chosen in it. The fee and the rest are renewed. */
  let form: ReturnType<typeof formOf> | undefined
  /** Whose fee and phone number they are; nobody's while they may have changed. */
  let owner: string | undefined

  const preinfo = useLoaded(
    () => {
      // Also when it is asked for again by itself: another post may have used up a free one.
      owner = undefined
      return lmtinfpreinfo(category)
    },
    ({ data }) => ({ ...data, ...(form ??= formOf(data)) }),
    {
      lazy: true,
      silent: true,
      onLoaded: () => (owner = memberToken()),
      onRefused(answer) {
        if (isBegun.value || answer.error !== SILENT) accepted(answer)
        if (!form) void leave(1500, () => isBegun.value || navigateBack())
      },
    },
  )

  /** Another page has covered this one, and may have heard of a change. */
  let wasCovered = false
  onPageHide(() => (wasCovered = !page.isTop))
  // Otherwise those that are on their way will do: they may be waiting for the very sign-in that has covered the page.
  onPageShow(() => (preinfo.busy && !wasCovered) || preinfo.reload())

  /** Waits until they hold for whoever is signed in. It asks anew: a call that is out already may never end. */
  async function settle() {
    if (owner !== memberToken()) await preinfo.reload()
    if (owner !== memberToken()) throw new NoAnswer()
  }

  const settings = computed<LifePreinfo>(() => preinfo.data ?? { ...NOT_YET, ...form })
  return { preinfo, settings, settle }
}
