// Gold coins, which pay for posting and pinning.

/** The lots on sale, priced in cents. */
export const goldSets = [
  { set_id: 1, coins: 60, price: 600 },
  { set_id: 2, coins: 330, price: 3000 },
]
