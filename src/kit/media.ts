// Picking and previewing pictures. A picked picture goes by a local address, which an <img> can show.
import { showLazyOverlay } from './notices/overlay'

const picked = new Map<string, File>()

/** The file behind a picked picture's address. */
export const pickedFile = (path: string) => picked.get(path)

/** Lets the user pick pictures; none when the picker is closed. Callers keep to their own limit. */
export function chooseImage({ multiple = true } = {}) {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*', multiple })
  return new Promise<string[]>(resolve => {
    input.oncancel = () => resolve([])
    input.onchange = () => resolve([...(input.files ?? [])].map(remember))
    input.click()
  })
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
