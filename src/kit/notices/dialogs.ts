// Questions as promises: `if (await confirm('…'))`.
import ActionSheet from './ActionSheet.vue'
import Dialog, { type DialogProps } from './Dialog.vue'
import { showOverlay } from './overlay'

type Options = Omit<DialogProps, 'content'>

/** The app's yes/no box. Its two labels are cut to fit. */
export async function confirm(content: string, options: Omit<Options, 'title' | 'noCancel'> = {}) {
  if (!content) console.warn('提示内容不能为空')
  const { cancelText = '', confirmText = '' } = options
  const labels = { cancelText: substrFn(cancelText), confirmText: substrFn(confirmText) }
  return showModal(content, content ? { ...options, ...labels } : {})
}

/** A dialog that may have a title, a longer text and longer labels. Says whether it was confirmed. */
export const showModal = async (content: string, options: Options = {}) =>
  (await showOverlay<boolean>(Dialog, { content, ...options })) ?? false

/** A message with one button. */
export async function alert(content: string) {
  await showModal(content, { noCancel: true, confirmText: '确定' })
}

/** A choice from the bottom of the screen. Gives the chosen entry's index, or nothing. */
export const actionSheet = (entries: string[], title?: string) =>
  showOverlay<number>(ActionSheet, { entries, title })

/** The shortest start of a label that is 4 wide: two Chinese characters, or four Latin letters. */
export function substrFn(label: string) {
  const characters = [...label]
  const width = (text: string) => text.length + text.replace(/[ -ÿ]/g, '').length
  const starts = characters.map((_, last) => characters.slice(0, last + 1).join(''))
  return starts.find(start => start.length >= 2 && width(start) >= 4) ?? label
}
