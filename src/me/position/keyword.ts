/** A name cut around the keyword's first occurrence. Without one, the whole name is `before`. */
export function cutAtKeyword(name: string, keyword: string) {
  const at = keyword ? name.indexOf(keyword) : -1
  if (at < 0) return { before: name, marked: '', after: '' }
  return { before: name.slice(0, at), marked: keyword, after: name.slice(at + keyword.length) }
}
