import { launchPath } from '@/kit/navigation/pageList'
import { outsideRoute } from '@/kit/navigation/route'
import { redirectTo } from '@/kit/navigation/stack'
import { usePage } from '@/kit/page/page'

/** The way on after a payment: the return route, or home, takes the place of the page. */
export function useWayOn() {
  const page = usePage()

  async function leaveFor(route?: string) {
    const opened = await redirectTo(route ? outsideRoute(route) : launchPath())
    // Nobody who has paid is left standing at the cashier.
    if (!opened && page.isTop) await redirectTo(launchPath())
  }

  /** A plain timer: whoever has paid sees the result, even after going back in the meantime. */
  const leaveLater = (ms: number, route?: string) => void setTimeout(() => leaveFor(route), ms)

  return { leaveFor, leaveLater }
}
