// Numbers that are copied from a phone's contacts. They come between marks of the writing direction, which cannot be seen and
// which no server takes for a number, and often with blanks, hyphens or the country's code.
const MARKS = /[\u202A-\u202E\u2066-\u2069]/g
const MOBILE = /^(?:\+?86)?(1[3-9]\d{9})$/

function plain({ type, value }: HTMLInputElement) {
  const visible = value.replace(MARKS, '')
  if (type !== 'tel') return visible
  // Whatever is no whole mobile number stays as it was typed.
  return MOBILE.exec(visible.normalize('NFKC').replace(/[\s()\p{Bidi_Control}\u200B-]/gu, ''))?.[1] ?? visible
}

/** Sets a field's text, and leaves the caret before the same letters as it was. */
export function rewrite(input: HTMLInputElement, text: string) {
  // A picked file, for one, has none, and cannot be set.
  if (input.selectionEnd === null || input.value === text) return
  const behind = [...input.value.slice(input.selectionEnd)]
  let caret = text.length
  for (const letter of behind.reverse()) if (text[caret - 1] === letter) caret--
  input.value = text
  input.setSelectionRange(caret, caret)
}

/** A blank or hyphen that is typed, or that a deletion leaves, is meant: more may follow it. */
const isMeant = ({ inputType, data }: InputEvent) =>
  /^delete/.test(inputType) || (typeof data === 'string' && /^\P{N}?$/u.test(data))

/** Before any field's own listener reads it. */
export function cleanPastes() {
  addEventListener(
    'input',
    event => {
      const { target, isComposing } = event as InputEvent
      // A keyboard that composes would write its word a second time.
      if (isComposing || isMeant(event as InputEvent)) return
      if (target instanceof HTMLInputElement) rewrite(target, plain(target))
    },
    true,
  )
  // Whoever dictates a number, or has a keyboard compose it, has it whole only now.
  addEventListener(
    'compositionend',
    ({ target, data }) => {
      if (target instanceof HTMLInputElement && target.type === 'tel')
        target.dispatchEvent(new InputEvent('input', { data }))
    },
    true,
  )
}
