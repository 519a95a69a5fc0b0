// Loads a micro page and keeps its state. `Bands` draws it; the page around it draws its own header and footer.
import { shallowReactive } from 'vue'
import { navigateBack } from '@/kit/navigation/stack'
import { usePage } from '@/kit/page/page'
import { useTimers } from '@/kit/page/timers'
import { accepted, ifNoAnswer, type ServiceAnswer } from '@/service/client'
import { colour, list } from '@/service/loose'
import { useNewest } from '@/ui/newest'
import { useUpToDate } from '@/ui/upToDate'
import type { BarrageLine, Micropage, MicropageModule } from './micropage'
import { useLists } from './lists'
import type { Host, Sale } from './records'
import { watchSales } from './sales'

interface Options {
  host: Host
  ask: () => Promise<ServiceAnswer<Micropage>>
  /** The page's id, unless the answer names it. */
  id?: string
}

export function useMicropage({ host, ask, id }: Options) {
  const page = usePage()
  const { wait } = useTimers()
  const newQuestion = useNewest()
  const lists = useLists(host)
  // No refresh: the lists of a page that has been drawn keep in step by themselves.
  const { askUpToDate } = useUpToDate(() => engine.status === 'drawn')
  const hasNewlyEnded = watchSales()
  /** The last module of each kind. An answer without one leaves the one before. */
  const latest = shallowReactive(new Map<string, MicropageModule>())

  const engine = shallowReactive({
    host,
    /** A page that has once been drawn stays so, whatever becomes of a later load. */
    status: 'loading' as 'loading' | 'drawn' | 'failed',
    modules: [] as MicropageModule[],
    /** The ticker's first lines, if the last answer had a ticker and lines for it. */
    barrage: undefined as BarrageLine[] | undefined,
    lists,
    load,
    take,
    qiangOver,
    moduleOf: <Module extends MicropageModule>(kind: string) => latest.get(kind) as Module | undefined,
    bandColour: (module?: MicropageModule) =>
      colour(module?.background_color, latest.get('background')?.background_color),
  })

  function take(data: Micropage) {
    engine.modules = list(data.config)
    for (const module of engine.modules) latest.set(module.module, module)
    const lines = data.barrage?.items ?? data.barrage
    engine.barrage =
      lines && engine.modules.some(({ module }) => module === 'barrage') ? list(lines) : undefined
    lists.take(data, host === 'start' ? data.micropage_id : id)
    engine.status = 'drawn'
  }

  async function load() {
    const stillCounts = newQuestion()
    if (engine.status === 'failed') engine.status = 'loading'
    const answer = await askUpToDate(ask, stillCounts).catch(ifNoAnswer)
    if (!stillCounts()) return
    if (answer && accepted(answer)) return take(answer.data)
    if (engine.status === 'loading') engine.status = 'failed'
    if (!answer || host === 'life') return
    // A refused page closes, unless the user has moved on or is trying again.
    await wait(1500)
    if (stillCounts() && page.isTop) navigateBack()
  }

  function qiangOver() {
    const blocks = engine.modules.filter(({ module }) => module === 'qiang')
    const sales = blocks.flatMap(({ items }) => list(items as Sale[]))
    if (host === 'start' && hasNewlyEnded(sales, Date.now())) void load()
  }

  return engine
}

export type Engine = ReturnType<typeof useMicropage>
