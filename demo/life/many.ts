import { now } from '../protocol/state'
import { isPublic, posts } from './posts'

/** For a test or the benchmark: the city has that many posts, numbered copies of its general ones. */
export function manyPosts(count: number) {
  const models = posts().filter(post => post.from === 'life' && isPublic(post))
  const copies = Array.from({ length: count }, (_, index) => {
    const model = models[index % models.length]!
    const content = `第${index + 1}帖 ${model.content}`
    return { ...model, id: 1001 + index, content, dateline: now() - index * 60, pinnedUntil: 0 }
  })
  posts().splice(0, posts().length, ...copies)
  return copies
}
