/** White on a dark band and the usual ink on a light one, for words whose colour the server does not set. */
export function inkOn(band = '#fff') {
  const digits = band.length < 7 ? band.replace(/\w/g, '$&$&') : band
  const [red, green, blue] = [1, 3, 5].map(at => parseInt(digits.slice(at, at + 2), 16))
  return 0.299 * red! + 0.587 * green! + 0.114 * blue! < 165 ? '#fff' : 'var(--ink)'
}
