// Numbers that are copied from a phone's contacts. They come between marks of the writing direction, which cannot be seen and
// which no server takes for a number, and often with blanks, hyphens or the country's code.
const MARKS = /\p{Bidi_Control}/gu
const MOBILE = /^(?:\+?86)?(1\d{10})$/

function plain({ type, value }: HTMLInputElement) {
  const visible = value.replace(MARKS, '')
  if (type !== 'tel') return visible
  // Whatever is no whole mobile number stays as it was typed.
  return MOBILE.exec(visible.normalize('NFKC').replace(/[\s()\u200B-]/g, ''))?.[1] ?? visible
}

/** Sets a field's text, and leaves the caret as far from its end as it was. */
export function rewrite(input: HTMLInputElement, text: string) {
  if (input.value === text) return
  const fromEnd = input.value.length - (input.selectionEnd ?? 0)
  input.value = text
  if (input.selectionEnd !== null) input.setSelectionRange(text.length - fromEnd, text.length - fromEnd)
}

/** Before any field's own listener reads it. */
export const cleanPastes = () =>
  addEventListener(
    'input',
    ({ target }) => target instanceof HTMLInputElement && rewrite(target, plain(target)),
    true,
  )
