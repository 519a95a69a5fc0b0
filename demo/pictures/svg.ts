/**
 * Turns the five characters that have a meaning in markup into numeric references, "<" into
 * "&#60;", and wraps drawings as SVG responses; `svg` inserts its body unchanged, so text has to
 * be escaped before it gets there.
 */
export const escaped = (text: string) => text.replace(/[<>&"']/g, mark => `&#${mark.charCodeAt(0)};`)

/** A drawing as a response. */
export const svg = (width: number, height: number, body: string, cache = 'max-age=86400') =>
  new Response(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" font-family="system-ui,sans-serif">${body}</svg>`,
    { headers: { 'content-type': 'image/svg+xml', 'cache-control': cache } },
  )
