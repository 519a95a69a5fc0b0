// Sharing through the host. Any card or header opens its page's share sheet; the store holds what is shared.
import { plugins, showHostError, type ShareList, type ShareScene } from '@/host/bridge'
import { toast } from '@/kit/notices/toast'
import { login, logout, store } from '@/state/store'

type ShareTexts = Pick<typeof store, 'sharetit' | 'sharedesc' | 'sharelink' | 'shareimg'>

const NO_TEXTS = { sharetit: '', sharedesc: '', sharelink: '', shareimg: '' }
const CLOSED = { shareflag: false, shaflag: false }

export const openShare = (texts: ShareTexts) => login([{ shareflag: true, shaflag: true, ...texts }])

export const closeShare = () => login([{ ...CLOSED, ...NO_TEXTS }])

/** Only the sheet: `closeShare` also lets the life tabs come back from their caches. */
export const lowerShare = logout

/** Hands a share to the host, and shows its answer. */
export const share = (texts: ShareList) =>
  plugins.AppShare(texts).then(result => toast(JSON.stringify(result)), showHostError)

export async function shareTo(scene: ShareScene) {
  const shared = share([store.sharedesc, store.sharelink, store.sharetit, store.shareimg, scene])
  login([CLOSED])
  // Outlives the page on purpose, and spares a sheet that has been opened again meanwhile.
  setTimeout(() => store.shareflag || login([NO_TEXTS]), 2000)
  await shared
}
