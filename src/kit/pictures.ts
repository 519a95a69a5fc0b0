/** A picture that cannot be loaded looks like one that is not there: the styles hide what carries this mark. */
const mark = ({ type, target }: Event) =>
  target instanceof HTMLImageElement && target.toggleAttribute('data-lost', type === 'error')

export function hideLostPictures() {
  // Such events do not bubble, and the window hears no `load`.
  document.addEventListener('error', mark, true)
  document.addEventListener('load', mark, true)
}
