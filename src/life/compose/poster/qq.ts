import { canUse, plugins } from '@/host/bridge'
import type { PosterShare } from '../records'

/** Through the phone's own share service, or the host where a web view has none. Neither outcome is shown. */
export async function shareToQq({ title, link, cate_title, poster }: PosterShare) {
  if (!navigator.share && !canUse('AppShare')) return
  const sharing = navigator.share
    ? navigator.share({ title: cate_title, text: [title, poster].filter(Boolean).join(' '), url: link })
    : plugins.AppShare([title, link, cate_title, poster, 'qq'])
  await sharing.catch(() => {})
}
