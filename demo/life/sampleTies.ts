// The likes, collections, follows and blocks that the city starts with. Member 2 has made none yet.
import { members } from '../members'
import { now } from '../protocol/state'
import { sketches } from './sketches'

const FIRST_MEMBER = {
  'likes post': [3, 5, 13],
  'collects post': [41, 18, 51, 9, 5],
  follows: [12, 17, 13],
  blocks: [18],
}

/** Oldest first. */
export function sampleTies() {
  // Whoever has registered since has a higher number, and no ties yet.
  const residents = members().filter(({ uid }) => uid <= 100)
  const neighbours = residents.slice(2)
  const publicPosts = sketches.filter(([id]) => id < 70)
  const made = neighbours.flatMap(({ uid }) => [
    ...publicPosts
      .filter(([id, author]) => author !== uid && (uid * 7 + id * 3) % 13 <= (id * 5) % 12)
      .map(([to]) => ({ kind: 'likes post' as const, uid, to })),
    ...publicPosts
      .filter(([id, author]) => author !== uid && (uid + id) % 5 === 0)
      .map(([to]) => ({ kind: 'collects post' as const, uid, to })),
    ...residents
      .filter(other => other.uid !== uid && (uid * 3 + other.uid) % 7 <= other.uid % 5)
      .map(other => ({ kind: 'follows' as const, uid, to: other.uid })),
  ])
  const kinds = Object.keys(FIRST_MEMBER) as (keyof typeof FIRST_MEMBER)[]
  const own = kinds.flatMap(kind => FIRST_MEMBER[kind].map(to => ({ kind, uid: 1, to })))
  const ofRemovedPost = { kind: 'likes post' as const, uid: 19, to: 74 }
  return [ofRemovedPost, ...made, ...own].map((tie, index, all) => ({
    ...tie,
    dateline: now() - 120 - (all.length - index),
  }))
}
