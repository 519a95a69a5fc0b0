// Saving a picture to the phone's album: through the host on Android, as a download elsewhere.
import { plugins, showHostError } from '@/host/bridge'
import { alert } from '@/kit/notices/dialogs'
import { showLoading, toast } from '@/kit/notices/toast'
import { platform } from '@/kit/platform'

/** Says how it went; only a failed download can be kept `silent`. */
export async function saveToAlbum(address: string, { silent = false } = {}) {
  const hideLoading = showLoading('保存中')
  setTimeout(hideLoading, 10_000) // A host may never answer.
  if (platform === 'android') await plugins.Imgstroe(address).then(tell, showHostError)
  else if (await startDownload(address)) toast('已开始下载')
  else if (!silent) toast('保存失败')
  hideLoading()
}

function tell(outcome: string) {
  if (outcome === 'success') toast('保存成功', { icon: 'success' })
  else if (outcome === 'fail') toast('保存失败')
  else void alert('保存失败')
}

/** Says whether there was a picture to download. Nobody tells the page whether the web view has then kept it. */
async function startDownload(address: string) {
  // The page's own copy may have come without the header that lets the app read it.
  const response = await fetch(address)
    .catch(() => fetch(address, { cache: 'reload' }))
    .catch(() => undefined)
  const file = response?.status === 200 ? await response.blob().catch(() => undefined) : undefined
  if (!file?.type.startsWith('image/')) return false
  const href = URL.createObjectURL(file)
  Object.assign(document.createElement('a'), { href, download: `lumetra-${Date.now()}` }).click()
  setTimeout(() => URL.revokeObjectURL(href), 60_000)
  return true
}
