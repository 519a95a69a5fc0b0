// The composer's settings for one category. A refusal closes the page; a lost answer leaves the form standing.
import { computed } from 'vue'
import { accepted } from '@/service/client'
import { useLoaded } from '@/ui/loaded'
import { useLeave } from '@/ui/send'
import { lmtinfpreinfo } from './calls'
import type { LifePreinfo } from './records'

/** The refusal after which the page leaves without a word. */
const SILENT = '255'
const NOT_YET: LifePreinfo = { inherent_attr: [], add_attr: [], life_stick: [] }

export function useSettings(category: { from?: string; cate_id?: string }) {
  const leave = useLeave()
  const preinfo = useLoaded(
    () => lmtinfpreinfo(category),
    ({ data }) => data,
    {
      silent: true,
      onRefused(answer) {
        if (answer.error !== SILENT) accepted(answer)
        void leave()
      },
    },
  )
  return { preinfo, settings: computed(() => preinfo.data ?? NOT_YET) }
}
