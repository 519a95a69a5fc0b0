// The modules that only the launch page draws.
import type { Loose } from '@/service/loose'
import type { MicropageModule } from '../micropage/micropage'

export interface HeaderModule extends MicropageModule {
  /** The pictures of the pin and the arrow, in the layout with weather. */
  location?: string
  arrowd?: string
  weather?: { icon?: string; temperature?: Loose; indicator?: Loose; title?: string }
  /** The kind of search. */
  so?: string
  so_title?: string
}

export interface KeywordModule extends MicropageModule {
  content?: { keyword?: Loose }[]
  color?: string
}
