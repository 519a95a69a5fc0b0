// The event bus: one page posts a value for another. An event that nobody listens to is lost.
import mitt from 'mitt'
import { onScopeDispose } from 'vue'
import type { Id, Loose } from '@/service/loose'

export type Events = {
  /** The place that was picked for a post, in this order: name, longitude, latitude, address. */
  adv: string
  lng: string | number
  lat: string | number
  design: string
  /** A pinning for the post being written. The composer listens, and no page sends it. */
  stick_id: string
  /** A post has just been published. Of the post pages, only the one on top acts on it. */
  is_redbao: boolean
  /** The viewer has written a comment on this post or article: the record of the page on which they did. */
  commented: { life_id?: Id; news_id?: Id }
  /** The member wants one of their addresses to be deleted. */
  addressDropped: Id
  /** The member's phone number, each time that the server has told it. */
  ownNumber: string
  /** The viewer has followed a member, or stopped. */
  followed: { uid: Id; is_collect: 0 | 1 }
  /** The viewer has collected a post on its own page, or taken it out of the collection there. */
  collected: { life_id?: Id; is_collect: 0 | 1 }
  /**
   * The viewer has liked a post or commented on it, or taken that back; or has withdrawn an own one, pinned it or put a red
   * packet into it. What is given is new.
   */
  reacted: {
    life_id: Id
    zan?: Loose
    is_zan?: Loose
    comments?: Loose
    comment_items?: { nickname?: string; content?: string }[]
  }
  /** A payment for the chat app's own browser. Its page listens, and no page sends it. */
  jsApiParameters: { jsApiParameters: unknown; trade_no: string; amount: string | number }
}

export const eventHub = mitt<Events>()

/** Listens until the page or component ends. */
export function onBusEvent<Name extends keyof Events>(name: Name, listener: (value: Events[Name]) => void) {
  eventHub.on(name, listener)
  onScopeDispose(() => eventHub.off(name, listener))
}
