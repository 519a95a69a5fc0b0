// The two sample videos. A phone's player asks for a video in pieces, so ranges are served.
import { readFile } from 'node:fs/promises'
import { Hono } from 'hono'

export const sampleVideos = new Hono().get('/:name{[12]\\.webm}', async context => {
  const video = new Uint8Array(
    await readFile(new URL(`videos/${context.req.param('name')}`, import.meta.url)),
  )
  const headers = { 'content-type': 'video/webm', 'accept-ranges': 'bytes' }
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(context.req.header('range') ?? '') ?? []
  if (!first) return context.body(video, 200, headers)

  const piece = video.slice(Number(first), last ? Number(last) + 1 : undefined)
  if (!piece.length) return context.body(null, 416, { 'content-range': `bytes */${video.length}` })
  const range = `bytes ${first}-${Number(first) + piece.length - 1}/${video.length}`
  return context.body(piece, 206, { ...headers, 'content-range': range })
})
