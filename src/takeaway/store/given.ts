// What the pages of a store give to those that they lead to. After a link or a reload the server is asked for it.
import { usePage } from '@/kit/page/page'
import type { ServiceAnswer } from '@/service/client'
import { isHandedOver } from '@/service/handOver'
import { useLoaded } from '@/ui/loaded'

/** `read` finds it in the page's address, `pick` in the server's answer. */
export function useGiven<Answer extends ServiceAnswer, Data>(
  read: () => NoInfer<Data>,
  ask: () => Promise<Answer>,
  pick: (answer: Answer) => Data | undefined,
) {
  const isGiven = isHandedOver(usePage().route)
  const given = useLoaded(ask, pick, { lazy: isGiven })
  if (isGiven) given.data = read()
  return given
}
