// Whoever makes a call, as the city keeps them.

export interface Member {
  uid: number
  nickname: string
  mobile: string
  face: string
  /** Nothing for a member who has only ever signed in by SMS code. */
  passwd?: string
  /** 1 male, 2 female. */
  sex?: 1 | 2
  /** The linked outside account. */
  wx_openid?: string
  /** In cents. This and the next two change only through the ledger. */
  balance: number
  points: number
  /** Gold coins, which pay for posting and pinning. */
  gold: number
  /** Has registered in this run, and has not seen the newcomer's red packets yet. */
  isNewcomer?: boolean
}
