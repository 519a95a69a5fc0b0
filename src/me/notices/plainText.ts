/** The words of some markup. The document that is parsed for them runs nothing and fetches nothing. */
export function plainText(markup: string) {
  const { body } = new DOMParser().parseFromString(markup, 'text/html')
  for (const code of body.querySelectorAll('script, style')) code.remove()
  return body.textContent ?? ''
}
