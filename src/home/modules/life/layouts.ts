import type { Component } from 'vue'
import EventTile from '@/life/cards/brief/EventTile.vue'
import HouseTile from '@/life/cards/brief/HouseTile.vue'
import JobLine from '@/life/cards/brief/JobLine.vue'
import PostLine from '@/life/cards/brief/PostLine.vue'
import UsedRow from '@/life/cards/brief/UsedRow.vue'
import EventCard from '@/life/cards/EventCard.vue'
import HouseCard from '@/life/cards/HouseCard.vue'
import JobCard from '@/life/cards/JobCard.vue'
import UsedCard from '@/life/cards/UsedCard.vue'
import PostCard from '@/life/feed/PostCard.vue'

interface Layout {
  card: Component
  /** What a recommended card is given beside its post. */
  props?: object
  /** Unless told, the cards stand one under the other. */
  arranged?: 'pairs' | 'strip'
}

/** By the posts' family and the module's layout. Lists draw their family's first. */
export const layouts: Record<string, Layout | undefined> = {
  'life 1': { card: PostCard, props: { recommended: true, hidesComments: true } },
  'life 2': { card: PostLine },
  'job 1': { card: JobCard },
  'job 2': { card: JobLine },
  'house 1': { card: HouseCard },
  'house 2': { card: HouseTile, arranged: 'strip' },
  'second 1': { card: UsedCard, props: { recommended: true }, arranged: 'pairs' },
  'second 2': { card: UsedRow },
  'community 1': { card: EventCard },
  'community 2': { card: EventTile, arranged: 'pairs' },
}
