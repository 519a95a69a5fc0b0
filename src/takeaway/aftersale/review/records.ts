// A review of one's own: the form as it is filled in, and the record as it comes back.
import { count, list, text, type Loose } from '@/service/loose'
import type { WaimaiOrder } from '../../order/records'

/** 1 is good and 2 bad. */
export type Verdict = 1 | 2

interface ReviewForm {
  is_name: boolean
  shop_score: number
  pei_score: number
  content: string
  /** By product id, so the rows of one product agree. */
  verdicts: Record<string, Verdict>
  /** The place of the confirmed entry in the order's `time`. */
  index: number
}

export interface OwnReview {
  shop_logo?: string
  shop_title?: string
  score?: Loose
  score_peisong?: Loose
  content?: string
  product_list?: { product_name?: string; pingjia?: Loose }[]
  reply?: string
  /** Above 0 once the store has replied. */
  reply_time?: Loose
  /** How many minutes the delivery took, and when it came. */
  pei_time?: Loose
  songda?: Loose
  photos?: { photo?: string }[]
}

export const emptyForm = (): ReviewForm => ({
  is_name: false,
  shop_score: 3,
  pei_score: 3,
  content: '',
  verdicts: {},
  index: 0,
})

/** A row for each line of each basket. */
export const productRows = (order?: WaimaiOrder) =>
  list(order?.products)
    .flatMap(basket => list(basket.product))
    .map(line => ({ id: text(line.product_id), name: text(line.product_name) }))

/** Beside its fields the request has a key for each product: the verdict, or the empty text. */
export const reviewFields = (form: ReviewForm, order?: WaimaiOrder) => ({
  ...Object.fromEntries(productRows(order).map(({ id }) => [id, form.verdicts[id] ?? ''])),
  is_anonymous: form.is_name ? 1 : 0,
  score: form.shop_score,
  content: form.content,
  score_peisong: form.pei_score,
  pei_time: list(order?.time)[form.index]?.minute ?? 1,
})

/** The names of the products that were found good. */
export const recommended = ({ product_list }: OwnReview) =>
  list(product_list)
    .filter(product => count(product.pingjia) === 1)
    .map(product => product.product_name)
    .join() || '无'

/** Whole stars; nothing for a score that does not begin with a digit. */
export const wholeStars = (score: Loose) => /^\d+/.exec(text(score))?.[0]
