// A post as one long picture, with a QR code that leads to it.
import { Hono } from 'hono'
import { renderSVG } from 'uqr'
import { subjectBody } from '../../pictures/address'
import { escaped, svg } from '../../pictures/svg'
import { field, refuse, type Calls } from '../../protocol/call'
import { FAMILIES } from '../categories'
import type { Post } from '../model'
import { findPost, isPublic, postRecord, posts } from '../posts'

export const posterCalls: Calls = {
  'life/life/share'(call) {
    const post = findPost(Number(field(call, 'life_id')))
    if (!isPublic(post)) refuse('帖子还不能分享')
    const { cate_title, link } = postRecord(post, call)
    // A post without a title, which the "life" family allows, is shared under its content.
    return {
      cate_title,
      link,
      title: post.title || post.content,
      poster: `${call.site}demo/poster/${post.id}`,
    }
  },
}

/**
 * Being public is checked again here, since the picture can be asked for without the share call.
 * Ids are compared as text, so "020" does not find post 20.
 */
export const posters = new Hono().get('/:id', context => {
  const post = posts().find(post => String(post.id) === context.req.param('id') && isPublic(post))
  if (!post) return context.notFound()
  // The leading slash resolves the link against the request's origin and drops the poster's own
  // path.
  return draw(
    post,
    new URL(`/#/lifes/pages/postdetails/postdetails?life_id=${post.id}`, context.req.url).href,
  )
})

function draw({ from, category, author, title, content, photos }: Post, link: string) {
  // The drawing is named by the first photo's address, as in "picture/clapper-board". A photo with
  // another kind of address, or none, falls back to the family's subject.
  const subject = subjectBody(/picture\/([\w-]+)/.exec(photos[0] ?? '')?.[1] ?? FAMILIES[from].subject)
  // Title and content are cut separately into runs of up to 18 characters, so content starts on a
  // new line. The u flag keeps characters outside the basic plane whole, and an empty title adds
  // no line.
  const lines = [title, content].flatMap(text => text.match(/.{1,18}/gu) ?? []).slice(0, 12)
  // The rest of the layout hangs on this height: three lines put it at 808 and make the picture
  // 1078 high.
  const foot = 640 + lines.length * 56
  const words = (x: number, y: number, size: number, fill: string, text: string) =>
    `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}">${escaped(text)}</text>`
  // The code is itself an SVG, so its first tag is given a position and size to nest it in the
  // poster.
  const code = renderSVG(link).replace('<svg', `<svg x="500" y="${foot + 20}" width="190" height="190"`)
  return svg(
    750,
    foot + 270,
    `<rect width="100%" height="100%" fill="#ff6a2b"/>
     ${words(48, 86, 42, '#fff', `青澜同城 · ${category.title}`)}
     <rect x="32" y="130" width="686" height="${foot + 108}" rx="28" fill="#fff"/>
     <rect x="64" y="162" width="622" height="420" rx="20" fill="#fff3ec"/>
     <g transform="translate(231 228) scale(9)">${subject}</g>
     ${lines.map((line, at) => words(68, 656 + at * 56, 34, '#1f2024', line)).join('')}
     <path d="M64 ${foot}h622" stroke="#ececef" stroke-width="2"/>
     ${words(68, foot + 104, 32, '#1f2024', author.nickname)}
     ${words(68, foot + 152, 26, '#8a8f99', '长按识别二维码，查看帖子')}${code}`,
  )
}
