// Uploaded pictures and videos, kept in memory and served again.
import { randomUUID } from 'node:crypto'
import { Hono, type Context } from 'hono'
import { isAllowed } from './policy'
import { state } from './state'

const files = state(() => new Map<string, File>())

/** A picture of this name is refused, so that a failed upload can be tried out. */
const FAILING_NAME = 'fail.png'

/** "magic/upload": answers the picture's address as plain text, or "0". */
export async function upload(context: Context) {
  const { file } = await context.req.parseBody()
  if (!isKind(file, 'image/') || file.name === FAILING_NAME) return context.text('0')
  return context.text(new URL(keep(file), context.req.url).href)
}

/** Keeps the picture in a data address, if it holds one, and gives its path. */
export function keepDataAddress(address: string) {
  const [, type, content] = /^data:(image\/\w+);base64,(.+)$/.exec(address) ?? []
  if (content) return keep(new File([Buffer.from(content, 'base64')], 'picture', { type }))
}

function keep(file: File) {
  const path = `/uploads/${randomUUID()}`
  files().set(path, file)
  return path
}

const isKind = (file: unknown, kind: string): file is File =>
  file instanceof File && file.size > 0 && file.type.startsWith(kind)

export const uploads = new Hono()
  .post('/videos/', async context => {
    const form = await context.req.parseBody()
    const { key, file } = form
    if (typeof key !== 'string' || !isKind(file, 'video/')) return context.text('需要 key 和视频文件', 400)
    if (!isAllowed(form, key, file.size)) return context.text('签名无效或不符合上传策略', 403)
    files().set(`/videos/${key}`, file)
    return context.body(null, 200)
  })
  .on('GET', ['/uploads/*', '/videos/*'], context => {
    const file = files().get(context.req.path)
    return file
      ? new Response(file, { headers: { 'content-security-policy': 'sandbox' } })
      : context.notFound()
  })
