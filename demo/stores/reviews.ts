// A store's reviews, and the scores that follow from them.
import type { ReviewPage, ShopReview } from '../../src/takeaway/store/records'
import { field, pageOf, refuse, type Calls } from '../protocol/call'
import type { Review, Store } from './records'
import { storeOf } from './stores'

/**
 * A 3 is already not good. The good and the not good filters both rest on this, so together they
 * cover every review once.
 */
const isGood = (review: Review) => review.score >= 4

/**
 * The app picks a filter by its position here, and `switchnav` goes out in the same order, so
 * moving a row changes what each `type` means.
 */
const filters: [name: string, test: (review: Review) => unknown][] = [
  ['全部', () => true],
  ['满意', isGood],
  ['不满意', review => !isGood(review)],
  ['有图', review => review.photos.length],
]

/** A store that nobody has reviewed yet starts with full marks. */
const average = ({ reviews }: Store, full: number, of: (review: Review) => number) =>
  reviews.length ? reviews.reduce((sum, review) => sum + of(review), 0) / reviews.length : full

/**
 * Not rounded; whoever shows it must do that. Scores of 5, 4 and 4 give 4.33…, sent as "4.3"
 * below.
 */
export const scoreOf = (store: Store) => average(store, 5, review => review.score)

const reviewView = (review: Review): ShopReview => ({
  face: review.face,
  nickname: review.nickname,
  dateline: review.time,
  score: review.score,
  pei_time: `${review.minutes}分钟`,
  content: review.content,
  have_photo: review.photos.length ? 1 : 0,
  comment_photos: review.photos.map(photo => ({ photo })),
  reply_time: review.reply?.time ?? 0,
  reply: review.reply?.text ?? '',
})

export const reviewCalls: Calls = {
  'client/waimai/shop/comments'(call): ReviewPage {
    const store = storeOf(call)
    // Only 0 to 3 find a row; any other number, or text that is no number, ends in the refusal.
    const [, chosen] = filters[Number(field(call, 'type'))] ?? refuse('评价类型错误')
    const onlyWritten = field(call, 'is_null') === '1'
    // Leaving out reviews without words changes the list and the counts on the tabs, but not the
    // averages, which are taken over all reviews of the store.
    const reviews = store.reviews.filter(review => review.content || !onlyWritten)
    return {
      detail: {
        avg_score: scoreOf(store).toFixed(1),
        avg_good: Math.round(average(store, 100, review => (isGood(review) ? 100 : 0))),
        avg_peisong: average(store, 5, review => review.deliveryScore).toFixed(1),
      },
      switchnav: filters.map(([name, test]) => ({ name, num: reviews.filter(test).length })),
      items: pageOf(call, reviews.filter(chosen)).map(reviewView),
    }
  },
}
