import { reactive } from 'vue'
import { onPageShow } from '@/kit/page/page'
import { idIn, isId, list, record } from '@/service/loose'
import { getLocation } from '@/service/position'
import { useLoaded } from '@/ui/loaded'
import { useNewest } from '@/ui/newest'
import { useLeave } from '@/ui/send'
import { lmtinflifedetail, lmtinfnewsdetail } from './calls'
import type { OpenPost } from './record'

/** Loads a post, or else an article, whenever the page is shown. A refusal is read, and then the page closes. */
export function useOpenPost(query: { life_id?: string; news_id?: string }) {
  const life_id = idIn(query.life_id)
  const news_id = idIn(query.news_id)
  const isPost = isId(life_id)
  const leave = useLeave()
  const newShow = useNewest()
  const post = reactive({} as OpenPost)

  const loaded = useLoaded(
    () => (isPost ? lmtinflifedetail({ life_id }) : lmtinfnewsdetail({ news_id })),
    ({ data: { detail, items } }) => {
      if (!record(detail)) return
      // In place, so that an action which ends after a reload still writes into the record on screen.
      for (const name of Object.keys(post)) Reflect.deleteProperty(post, name)
      return Object.assign(post, detail, {
        firstComments: list(items),
        loadedAt: Math.floor(Date.now() / 1000),
      })
    },
    { lazy: true, onRefused: () => leave() },
  )

  onPageShow(async () => {
    const stillCounts = newShow()
    if (isPost) await getLocation()
    if (stillCounts()) await loaded.reload()
  })

  return loaded
}
