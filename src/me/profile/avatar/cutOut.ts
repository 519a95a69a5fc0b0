import { sizeOf, type Insets, type Size } from './crop'

/** What lies under the box as a data address, a pixel for each px. Nothing for an empty box or an unreadable picture. */
export function cutOut(picture: HTMLImageElement, shown: Size, box: Insets) {
  const { width, height } = sizeOf(box, shown)
  const canvas = Object.assign(document.createElement('canvas'), {
    width: Math.round(width),
    height: Math.round(height),
  })
  const pen = canvas.getContext('2d')
  if (!pen || !canvas.width || !canvas.height) return

  // A JPEG would turn what is transparent black.
  Object.assign(pen, { fillStyle: '#fff', imageSmoothingQuality: 'high' })
  pen.fillRect(0, 0, canvas.width, canvas.height)
  try {
    pen.drawImage(picture, -box.left, -box.top, shown.width, shown.height)
    return canvas.toDataURL('image/jpeg', 0.7)
  } catch {
    return undefined
  }
}
