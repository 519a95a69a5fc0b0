import { launchPath } from '@/kit/navigation/pageList'
import { outsideRoute } from '@/kit/navigation/route'
import { redirectTo } from '@/kit/navigation/stack'
import { usePage } from '@/kit/page/page'
import { isWebPage } from '@/service/links'
import { useLeave } from '@/ui/send'

/**
 * The way on after a payment: some ms later the return route, or home, takes the place of the page. Whoever has left the
 * page meanwhile stays where they are.
 */
export function useWayOn() {
  const page = usePage()
  const leave = useLeave()

  return (ms: number, route = '') =>
    leave(ms, async () => {
      // Anybody can write a return route, and a web page could look like a part of the payment.
      const opened = route && !isWebPage(route) && (await redirectTo(outsideRoute(route)))
      // Nobody who has paid is left standing at the cashier.
      if (!opened && page.isTop) await redirectTo(launchPath())
    })
}
