// The composer's settings for one category. A refusal closes the page, unless something has been begun there.
import { computed, shallowRef, type Ref } from 'vue'
import { navigateBack } from '@/kit/navigation/stack'
import { accepted } from '@/service/client'
import { useLoaded } from '@/ui/loaded'
import { useLeave } from '@/ui/send'
import { lmtinfpreinfo } from './calls'
import type { LifePreinfo } from './records'

/** The refusal after which the page leaves without a word. */
const SILENT = '255'
const NOT_YET: LifePreinfo = { inherent_attr: [], add_attr: [], life_stick: [] }

export function useSettings(category: { from?: string; cate_id?: string }, isBegun: Ref<boolean>) {
  const leave = useLeave()
  /** The settings, while the fee in them holds. */
  const priced = shallowRef<LifePreinfo>()
  const preinfo = useLoaded(
    () => lmtinfpreinfo(category),
    ({ data }) => data,
    {
      silent: true,
      onLoaded: data => (priced.value = data),
      onRefused(answer) {
        if (isBegun.value || answer.error !== SILENT) accepted(answer)
        void leave(1500, () => isBegun.value || navigateBack())
      },
    },
  )

  /** After a lost answer: the post may be there, and the next one cost more. */
  function askFee() {
    priced.value = undefined
    return preinfo.reload()
  }

  return { preinfo, settings: computed(() => preinfo.data ?? NOT_YET), priced, askFee }
}
