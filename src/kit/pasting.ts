// Numbers that are copied from a phone's contacts. They come between marks of the writing direction, which cannot be seen and
// which no server takes for a number, and often with blanks, hyphens or the country's code.
const MARKS = /[\u202A-\u202E\u2066-\u2069]/g
const MOBILE = /^(?:\+?86)?(1[3-9]\d{9})$/

/** The mobile number that is all of a text. A hyphen at the end says that more follows. */
const mobileIn = (text: string) =>
  MOBILE.exec(text.normalize('NFKC').replace(/[\s()\p{Bidi_Control}\u200B]|-(?!$)/gu, ''))?.[1]

/** Letter by letter, a number may still get an extension: its blanks and hyphens are meant. */
const cameWhole = ({ inputType, data, isTrusted }: InputEvent) =>
  data ? Boolean(mobileIn(data)) : isTrusted && !/^delete/.test(inputType)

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

/** Before any field's own listener reads it. */
export function cleanPastes() {
  addEventListener(
    'input',
    event => {
      const { target, isComposing } = event as InputEvent
      // A keyboard that composes would write its word a second time.
      if (isComposing || !(target instanceof HTMLInputElement)) return
      const visible = target.value.replace(MARKS, '')
      const isNumber = target.type === 'tel' && cameWhole(event as InputEvent)
      rewrite(target, (isNumber && mobileIn(visible)) || visible)
    },
    true,
  )
  // A number that is dictated is whole only now.
  addEventListener(
    'compositionend',
    ({ target, data }) => {
      if (target instanceof HTMLInputElement && target.type === 'tel')
        target.dispatchEvent(new InputEvent('input', { data }))
    },
    true,
  )
}
