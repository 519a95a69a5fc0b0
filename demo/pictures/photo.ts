// Dishes, stores and people are bitmaps, as on a real server. A browser lays out every SVG on its main thread,
// and a list full of those would stutter in a way that the real app never does.
import sharp from 'sharp'

const photos = new Map<string, Promise<Buffer>>()

/** A drawing at three times its size, made once for each key. */
export async function asPhoto(key: string, drawing: Response) {
  const develop = async () =>
    sharp(Buffer.from(await drawing.arrayBuffer()), { density: 216 })
      .webp()
      .toBuffer()
  if (!photos.has(key)) photos.set(key, develop())
  const headers = { 'content-type': 'image/webp', 'cache-control': 'max-age=86400' }
  return new Response(new Uint8Array(await photos.get(key)!), { headers })
}
