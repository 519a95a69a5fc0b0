// The posts that the city starts with.
import { places } from '../map/places'
import { findMember } from '../members'
import { picture, qrPicture } from '../pictures/address'
import { now } from '../protocol/state'
import { categories, tags } from './categories'
import type { Post } from './model'
import { sampleComments } from './sampleComments'
import { samplePacket } from './samplePackets'
import { sampleSignUps } from './sampleSignUps'
import { sketches } from './sketches'

/**
 * Seconds, the unit in which now() is used throughout this module.
 */
const DAY = 86_400

/**
 * The default and the filter together turn a missing or empty text into an empty list, since
 * splitting '' alone would give one empty word.
 */
const wordsOf = (text = '') => text.split(' ').filter(Boolean)

/**
 * A name that the map lacks is still shown, with an empty address and an undefined point.
 */
function placeCalled(name: string) {
  const point = places.find(place => place.name === name)
  return { name, address: point?.address ?? '', point }
}

function samplePost([id, uid, categoryTitle, content, sketch = {}]: (typeof sketches)[number]): Post {
  // The title must match a category exactly, because category.from is read below without a check.
  const category = categories.find(({ title }) => title === categoryTitle)!
  const { title = '', facts = {}, extras = {}, rejectedFor, closed = false } = sketch
  const author = findMember(uid)
  // A video takes the first of these as its cover and the post's photos stay empty, so a sketch
  // with a video has to name at least one subject.
  const pictures = wordsOf(sketch.photos).map(subject => picture(subject))
  // The kinds take turns through the last days.
  const age = category.from === 'life' && id < 70 ? id : (id % 10) * 4 + id / 100
  // Squaring the age widens the gaps between older posts. Post 3 in 'life' is 3 * 3 * 6 + 6 = 60
  // minutes old. Outside 'life', post 31 has age 4.31 and is 117 minutes old.
  const dateline = now() - Math.round(age * age * 6 + 6) * 60
  return {
    id,
    from: category.from,
    category,
    author,
    mobile: author.mobile,
    title,
    content,
    facts: sketch.closesIn ? { ...facts, qrcode: qrPicture(`${title}交流群`) } : facts,
    tags: tags.filter(tag => tag.from === category.from && wordsOf(sketch.tags).includes(tag.title)),
    photos: sketch.video ? [] : pictures,
    video: sketch.video && { address: `/videos/samples/${sketch.video}.webm`, cover: pictures[0]! },
    place: sketch.at ? placeCalled(sketch.at) : undefined,
    extras: Object.entries(extras).map(([title, value]) => ({ title, value })),
    dateline,
    views: 120 + ((id * 371) % 900),
    rejectedFor,
    closed,
    approvedAt: sketch.isPending ? now() + 30 * DAY : dateline,
    pinnedUntil: sketch.pinnedDays ? now() + sketch.pinnedDays * DAY + 7200 : 0,
    closes: sketch.closesIn && now() + sketch.closesIn * DAY,
    comments: sampleComments(id, dateline),
    packet: samplePacket(id, author),
    signUps: sampleSignUps(id, author, dateline),
  }
}

export const samplePosts = () => sketches.map(samplePost)
