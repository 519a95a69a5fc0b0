import type { Loose } from '@/service/loose'

/** One movement of the balance or of the points. */
export interface LogItem {
  intro?: string
  log_id?: Loose
  dateline?: Loose
  /** Signed. */
  number?: Loose
}

export interface LogPage {
  items?: LogItem[]
  /** The years that the month picker offers. */
  year?: Loose[]
  /** What the member holds now: the balance's log tells the one, the points' log the other. */
  money?: Loose
  jifen?: Loose
}

/** `time` is "2019-05", or empty for all months. */
export interface LogQuestion {
  page: number
  time: string
}

/** Pay `chong` yuan, get `song` more. */
export interface RechargePackage {
  chong?: Loose
  song?: Loose
  title?: string
}
