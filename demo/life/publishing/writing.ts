// What the author of a new post has written and picked, checked as the server checks it.
import { picture } from '../../pictures/address'
import { field, refuse, type Call } from '../../protocol/call'
import { now } from '../../protocol/state'
import { tags, type Family } from '../categories'
import { extrasIn, factsIn } from './forms'

const MOST_PHOTOS = 9

/**
 * A value that is not a list counts as empty, and blank entries are dropped.
 */
const textsIn = (value: unknown) => (Array.isArray(value) ? value.filter(Boolean).map(String) : [])

export function writingIn(call: Call, from: Family) {
  const title = field(call, 'title').trim()
  const content = field(call, 'content').trim()
  if (!title && from !== 'life') refuse('请输入标题')
  if (!content) refuse('请输入具体描述')
  const facts = factsIn(call, from)
  // The time is read as UTC+8 whatever the server's zone, and turned into seconds: "2030-05-01
  // 18:00" is 10:00 UTC.
  const closes = facts.end_time ? Date.parse(`${facts.end_time.replace(' ', 'T')}+08:00`) / 1000 : undefined
  // The negated comparison also refuses a date that cannot be read, since NaN is greater than
  // nothing.
  if (closes !== undefined && !(closes > now())) refuse('报名截止时间不能早于现在')
  const addr = field(call, 'addr')
  const lng = Number(field(call, 'lng'))
  const lat = Number(field(call, 'lat'))
  // A place needs a name, and its point needs both coordinates; a blank one reads as 0 and leaves
  // the point out.
  return {
    title,
    content,
    facts,
    closes,
    extras: extrasIn(call, from),
    mobile: field(call, 'mobile'),
    tags: textsIn(call.data.tags).map(id => findTag(id, from)),
    place: addr
      ? { name: addr, address: field(call, 'design_addr'), point: lng && lat ? { lng, lat } : undefined }
      : undefined,
    ...mediaIn(call),
  }
}

/**
 * A tag of another family counts as not existing.
 */
const findTag = (id: string, from: Family) =>
  tags.find(tag => tag.from === from && String(tag.id) === id) ?? refuse(`标签“${id}”不存在`)

/**
 * Type "2" is a video: it uses just the first file and leaves the photos empty. Every other type
 * is taken as photos.
 */
function mediaIn(call: Call) {
  const files = textsIn(call.data.files)
  if (field(call, 'type') !== '2') {
    if (files.length > MOST_PHOTOS) refuse(`最多上传${MOST_PHOTOS}张图片，收到${files.length}张`)
    return { photos: files }
  }
  const address = files[0] ?? refuse('视频未上传成功，请重新选择')
  return { photos: [], video: { address, cover: picture('clapper-board') } }
}
