/** A text's QR code as a picture source, `size` px square. The encoder is fetched on first use. */
export async function createQrCodeImg(text: string, { size }: { size: number }) {
  const { renderSVG } = await import('uqr')
  const drawing = renderSVG(text, { ecc: 'M', border: 2 })
  const sized = drawing.replace('<svg', `<svg width="${size}" height="${size}" shape-rendering="crispEdges"`)
  return `data:image/svg+xml,${encodeURIComponent(sized)}`
}
