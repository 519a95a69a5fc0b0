// Comments and their replies, under posts and under articles alike.
import { Answer, field, pageOf, refuse, signedIn, type Call, type Calls } from '../protocol/call'
import { now, state } from '../protocol/state'
import type { Comment, Reply } from './model'
import { articles, findArticle } from './news'
import { ago, findPost, isPublic, posts } from './posts'
import { removedPosts } from './removed'

/**
 * Posts and articles both fit this, which lets the helpers below serve either.
 */
interface Discussed {
  comments: Comment[]
}

/**
 * Comments and replies draw from the same counter, under posts and articles alike, so no two
 * written here share an id. The first is 100001.
 */
const counter = state(() => ({ lastId: 100_000 }))

/**
 * The fields that comments and replies share. is_me is 1 or 0, and compares the member object
 * itself, not its uid.
 */
const said = ({ author, content, dateline }: Omit<Reply, 'to'>, call: Call) => ({
  uid: String(author.uid),
  nickname: author.nickname,
  face: author.face,
  content,
  dateline: ago(dateline),
  is_me: Number(author === call.member),
})

const commentRecord = (comment: Comment, call: Call) => ({
  ...said(comment, call),
  comment_id: String(comment.id),
  reply_count: String(comment.replies.length),
})

/**
 * A reply to the comment itself has no target and is sent with to_uid '0' and an empty name.
 */
const replyRecord = (reply: Reply, call: Call) => ({
  ...said(reply, call),
  reply_id: String(reply.id),
  to_uid: String(reply.to?.author.uid ?? 0),
  to_nickname: reply.to?.author.nickname ?? '',
})

export const hasCommented = ({ comments }: Discussed, call: Call) =>
  comments.some(comment => comment.author === call.member)

/** The page that the call asks for, newest first. */
export const commentPage = ({ comments }: Discussed, call: Call) =>
  pageOf(call, [...comments].reverse()).map(comment => commentRecord(comment, call))

/**
 * The id is drawn after both checks, so a refused text uses none up. Text of nothing but spaces is
 * refused, yet accepted text keeps its outer spaces.
 */
function written(call: Call) {
  const author = signedIn(call)
  const content = field(call, 'content')
  if (!content.trim()) refuse('内容不能为空')
  return { id: ++counter().lastId, author, content, dateline: now() }
}

/**
 * Gives undefined when no row matches, and leaves it to the caller whether that is an error.
 */
const withId = <Row extends { id: number }>(rows: Row[], call: Call, name: string) =>
  rows.find(row => row.id === Number(field(call, name)))

/**
 * Searches the comments of all posts or articles at once, as it goes by comment_id alone; ids must
 * therefore be unique across them.
 */
const findComment = (all: Discussed[], call: Call) =>
  withId(
    all.flatMap(({ comments }) => comments),
    call,
    'comment_id',
  ) ?? refuse('评论不存在或已删除')

/** Oldest first. */
function replyPage(all: Discussed[], call: Call) {
  const comment = findComment(all, call)
  const items = pageOf(call, comment.replies).map(reply => replyRecord(reply, call))
  return { comment: commentRecord(comment, call), items }
}

function addComment({ comments }: Discussed, call: Call) {
  comments.push({ ...written(call), replies: [] })
  return new Answer({ message: '评论成功' })
}

function addReply(all: Discussed[], call: Call) {
  const { replies } = findComment(all, call)
  // The target is sought among this comment's replies, so one reply can't answer another under a
  // different comment.
  const to = withId(replies, call, 'to_reply_id')
  // A to_reply_id of 0, or an empty one, means the comment itself. A number such as 7 that matches
  // no reply is refused.
  if (!to && Number(field(call, 'to_reply_id'))) refuse('回复不存在或已删除')
  // written runs before push, so a refusal leaves the list unchanged.
  replies.push({ ...written(call), to })
  return new Answer({ message: '回复成功' })
}

/** `type` 1 is a comment, which takes its replies with it; 2 is a reply. */
function remove(all: Discussed[], call: Call) {
  const member = signedIn(call)
  const isComment = field(call, 'type') === '1'
  // These are the very arrays that hold the rows, not copies, so that the splice below reaches the
  // post or article. A comment counts as a Reply here, which lets both cases share the code.
  const lists = all.flatMap(({ comments }): Reply[][] =>
    isComment ? [comments] : comments.map(c => c.replies),
  )
  // flat makes a new array, good for searching but useless for removing.
  const row =
    withId(lists.flat(), call, isComment ? 'comment_id' : 'reply_id') ?? refuse('内容不存在或已删除')
  if (row.author !== member) refuse('只能删除自己发表的内容')
  // Always found, because the row came out of these same lists.
  const holder = lists.find(rows => rows.includes(row))!
  holder.splice(holder.indexOf(row), 1)
  return new Answer({ message: '删除成功' })
}

const postOf = (call: Call) => findPost(Number(field(call, 'life_id')))
const articleOf = (call: Call) => findArticle(Number(field(call, 'news_id')))

export const commentCalls: Calls = {
  'life/comment/items'(call) {
    const post = postOf(call)
    const is_comment = Number(hasCommented(post, call))
    return { comments: post.comments.length, items: commentPage(post, call), is_comment }
  },
  'life/comment/comment'(call) {
    // Checked before addComment, so a post that isn't public gets no new comment.
    if (!isPublic(postOf(call))) refuse('该帖子暂时不能评论')
    return addComment(postOf(call), call)
  },
  'life/comment/detail': call => replyPage(posts(), call),
  'life/comment/reply': call => addReply(posts(), call),
  'life/comment/delete': call => remove([...posts(), ...removedPosts()], call),

  'news/news/comment'(call) {
    const article = articleOf(call)
    return { comments: article.comments.length, items: commentPage(article, call) }
  },
  'news/comment/comment': call => addComment(articleOf(call), call),
  'news/comment/detail': call => replyPage(articles(), call),
  'news/comment/reply': call => addReply(articles(), call),
  'news/comment/delete': call => remove(articles(), call),
}
