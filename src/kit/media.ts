// Picking pictures and videos, and previewing pictures. A picked file goes by a local address, which a page can show.
import { showLazyOverlay } from './notices/overlay'

const picked = new Map<string, File>()

/** The file behind a picked address. */
export const pickedFile = (path: string) => picked.get(path)

/** Lets the user pick pictures; none when the picker is closed. Callers keep to their own limit. */
export const chooseImage = ({ multiple = true } = {}) => choose('image/*', multiple)

/** One video from the camera or the album. A browser can neither compress it nor limit its length. */
export const chooseVideo = async () => (await choose('video/*', false))[0]

function choose(accept: string, multiple: boolean) {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept, multiple })
  input.hidden = true
  // WebKit throws a loose input away while its picker is open, and the picture with it.
  document.body.append(input)
  return new Promise<string[]>(resolve => {
    input.oncancel = () => resolve([])
    input.onchange = () => resolve([...(input.files ?? [])].map(remember))
    input.click()
  }).finally(() => input.remove())
}

function remember(file: File) {
  const path = URL.createObjectURL(file)
  picked.set(path, file)
  return path
}

/** Shows pictures over the whole screen, to swipe through and zoom. */
export async function previewImage(images: string[], start = 0) {
  await showLazyOverlay(() => import('./ImagePreview.vue'), { images, start })
}
