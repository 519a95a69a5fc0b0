/** A picture that cannot be loaded looks like one that is not there: the styles hide what carries this mark. */
const mark = ({ type, target }: Event) =>
  target instanceof HTMLImageElement && target.toggleAttribute('data-lost', type === 'error')

export function hideLostPictures() {
  addEventListener('error', mark, true)
  addEventListener('load', mark, true)
}
