import { launchPath } from '@/kit/navigation/pageList'
import { outsideRoute } from '@/kit/navigation/route'
import { redirectTo } from '@/kit/navigation/stack'
import { isWebPage } from '@/service/links'
import { useLeave } from '@/ui/send'

/**
 * The way on after a payment: some ms later the return route, or home, takes the place of the page. Whoever has left the
 * page meanwhile stays where they are.
 */
export function useWayOn() {
  const leave = useLeave()

  return (ms: number, route = '') =>
    leave(ms, async () => {
      // Anybody can write a return route, and a web page could look like a part of the payment.
      const canOpen = route && !isWebPage(route) && (await redirectTo(outsideRoute(route))) !== false
      // Nobody who has paid is left standing at the cashier.
      if (!canOpen) await redirectTo(launchPath())
    })
}
