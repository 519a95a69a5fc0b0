// What members write to each other.
import { findMember } from '../members'
import { Answer, field, pageOf, refuse, signedIn, type Call, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import { hasBlocked } from './blocks'
import { between, deliver, messages, unreadOf, type Message } from './mailbox'
import { ago } from './posts'
import { neighbourAnswers } from './sampleMessages'

/**
 * The signed-in member comes first and the other second. `between`, `unreadOf` and `read` depend
 * on that order, as each looks at the conversation from the first one's side.
 */
const partiesOf = (call: Call) => [signedIn(call), findMember(Number(field(call, 'to_uid')))] as const

/** Those with whom a member has a conversation, the latest first. The blocked are left out. */
function partnersOf(me: Member) {
  // The filter makes a copy, so the `reverse` below doesn't turn the mailbox itself around.
  const mine = messages().filter(({ keptBy }) => keptBy.includes(me))
  // A set keeps the place of the first insertion. Going from the newest message back, each partner
  // therefore stands where their latest message is: partners A, B, A from old to new give A, B.
  const partners = new Set(mine.reverse().map(({ from, to }) => (from === me ? to : from)))
  return [...partners].filter(other => !hasBlocked(me, other))
}

/** A guest has none. */
export const unreadTotal = (me?: Member) =>
  me ? partnersOf(me).reduce((sum, other) => sum + unreadOf(me, other).length, 0) : 0

/**
 * Gives the time as raw seconds, unlike the conversation list, which words it with `ago`.
 */
const messageRecord = ({ from, content, dateline }: Message, me: Member) => ({
  uid: String(from.uid),
  face: from.face,
  content,
  dateline: String(dateline),
  is_me: Number(from === me),
})

/** Gives the conversation as it stands. A neighbour answers only afterwards, so that a later poll brings the answer. */
function read(me: Member, other: Member) {
  // An array of its own, taken before any answer is delivered. That is why the answer isn't in
  // what this call returns.
  const thread = between(me, other)
  for (const message of unreadOf(me, other)) message.isRead = true
  // Only a thread that ends with a word from `me` can get an answer. Once delivered, the answer is
  // the last message, so reading again doesn't bring another. An empty thread has no last message
  // and gets none.
  const answer = thread.at(-1)?.from === me && neighbourAnswers(other, thread.length)
  if (answer && !hasBlocked(me, other)) deliver(other, me, answer)
  return thread
}

export const messageCalls: Calls = {
  'life/message/index'(call) {
    const me = signedIn(call)
    const items = partnersOf(me).map(other => {
      // Partners come from messages that `me` still keeps, so there is at least one here.
      const { content, dateline } = between(me, other).at(-1)!
      const person = { obj_uid: String(other.uid), to_nickname: other.nickname, face: other.face }
      return { ...person, number: String(unreadOf(me, other).length), content, dateline: ago(dateline) }
    })
    return { items }
  },

  'life/message/message'(call) {
    const [me, other] = partiesOf(call)
    const newestFirst = read(me, other).reverse()
    const items = pageOf(call, newestFirst, 15).map(message => messageRecord(message, me))
    // The id is that of the newest message in the whole thread, whichever page was asked for. A
    // poll from there picks up just what came later, such as a neighbour's answer.
    return { to_nickname: other.nickname, items, last_msg_id: String(newestFirst[0]?.id ?? 0) }
  },

  'life/message/get_message'(call) {
    const [me, other] = partiesOf(call)
    const cursor = Number(field(call, 'last_msg_id'))
    // `read` marks the whole thread as read, not only what is newer than the cursor. With nothing
    // newer, the cursor goes back unchanged.
    const newer = read(me, other).filter(({ id }) => id > cursor)
    return {
      items: newer.map(message => messageRecord(message, me)),
      last_msg_id: String(newer.at(-1)?.id ?? cursor),
    }
  },

  'life/message/send'(call) {
    const [from, to] = partiesOf(call)
    const content = field(call, 'content')
    if (from === to) refuse('不能给自己发消息')
    if (!content.trim()) refuse('消息内容不能为空')
    // Here the recipient is the one who has blocked; the list of partners asks the opposite way
    // round.
    if (hasBlocked(to, from)) refuse('对方已屏蔽你的消息')
    deliver(from, to, content)
  },

  /** The other member keeps the conversation. */
  'life/message/delete'(call) {
    const [me, other] = partiesOf(call)
    // Messages stay in the mailbox even when both have deleted them. `deliver` numbers a new one
    // by the length of the list, so removing entries would give out an id twice and upset the
    // polling cursors.
    for (const message of between(me, other)) message.keptBy = message.keptBy.filter(member => member !== me)
    return new Answer({ message: '删除成功' })
  },
}
