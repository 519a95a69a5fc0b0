// A number that is copied from a phone's contacts may stand between marks of the writing direction. They cannot be seen,
// and with them no server takes it for a number.
const MARKS = /[\u202A-\u202E\u2066-\u2069]/g

function dropMarks({ target }: Event) {
  if (!(target instanceof HTMLInputElement)) return
  const plain = target.value.replace(MARKS, '')
  if (plain !== target.value) target.value = plain
}

/** Before any field's own listener reads it. */
export const cleanPastes = () => addEventListener('input', dropMarks, true)
