import { launchPath } from '@/kit/navigation/pageList'
import { outsideRoute } from '@/kit/navigation/route'
import { redirectTo } from '@/kit/navigation/stack'
import { usePage } from '@/kit/page/page'
import { useLeave } from '@/ui/send'

/** Anybody can write a return route. One to a web page could look like a part of the payment. */
const isOwnPage = (route: string) => !route.includes('webview')

/**
 * The way on after a payment: some ms later the return route, or home, takes the place of the page. Whoever has left the
 * page meanwhile stays where they are.
 */
export function useWayOn() {
  const page = usePage()
  const leave = useLeave()

  return (ms: number, route = '') =>
    leave(ms, async () => {
      const opened = route && isOwnPage(route) && (await redirectTo(outsideRoute(route)))
      // Nobody who has paid is left standing at the cashier.
      if (!opened && page.isTop) await redirectTo(launchPath())
    })
}
