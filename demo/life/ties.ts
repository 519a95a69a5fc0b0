// Who likes, collects, follows and blocks what. Every flag and count of these in any answer is read from here.
import type { Member } from '../protocol/member'
import { now, state } from '../protocol/state'
import { sampleTies } from './sampleTies'

type TieKind = 'likes post' | 'likes news' | 'collects post' | 'collects news' | 'follows' | 'blocks'

interface Tie {
  kind: TieKind
  uid: number
  /** The id of the post, article or member. */
  to: number
  dateline: number
}

/** Oldest first. */
const ties = state((): Tie[] => sampleTies())

/** Those that lead to a post, article or member, newest first. */
export const tiesTo = (kind: TieKind, to: number) =>
  ties()
    .filter(tie => tie.kind === kind && tie.to === to)
    .reverse()

/** A member's own, newest first. A guest has none. */
export const tiesOf = (viewer: Member | undefined, kind: TieKind) =>
  ties()
    .filter(tie => tie.kind === kind && tie.uid === viewer?.uid)
    .reverse()

export const isTied = (viewer: Member | undefined, kind: TieKind, to: number) =>
  tiesOf(viewer, kind).some(tie => tie.to === to)

/** Makes or ends a tie. Asking for what is so already changes nothing. */
export function setTie({ uid }: Member, kind: TieKind, to: number, isOn: boolean) {
  const at = ties().findIndex(tie => tie.kind === kind && tie.uid === uid && tie.to === to)
  if (isOn && at < 0) ties().push({ kind, uid, to, dateline: now() })
  if (!isOn && at >= 0) ties().splice(at, 1)
}
