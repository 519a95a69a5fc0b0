// Paying for what is not an order: delivery cards, red-packet packages and gold coins.
import { field, money, refuse, signedIn, type Calls } from '../protocol/call'
import { openTrade } from '../trades'
import { cardOffer, giveCard } from '../wallet/cards'
import { goldSets } from '../wallet/gold'
import { book } from '../wallet/ledger'
import { givePackage, packageOf } from '../wallet/packages'
import { charge, methodOf } from './charge'

/**
 * Offers are looked up by id and their prices come from the offer, not from the request. What is
 * bought is handed over in a callback, which runs at once for the balance and on the trade's
 * payment for an app.
 */
export const purchaseCalls: Calls = {
  'client/payment/peicard'(call) {
    const member = signedIn(call)
    const offer = cardOffer(Number(field(call, 'card_id')))
    return charge(member, methodOf(call), offer.price, `购买${offer.title}`, () => giveCard(member, offer))
  },

  'client/payment/hbPackage'(call) {
    const member = signedIn(call)
    const offer = packageOf(Number(field(call, 'package_id')))
    return charge(member, methodOf(call), offer.price, `购买${offer.title}`, () => givePackage(member, offer))
  },

  'client/payment/lifeGold'(call) {
    const member = signedIn(call)
    // An id that is not a number becomes NaN, which equals no `set_id`, so it is refused too.
    const lot =
      goldSets.find(({ set_id }) => set_id === Number(field(call, 'set_id'))) ?? refuse('金币套餐不存在')
    if (methodOf(call) !== 'wxpay') refuse('请使用微信支付')
    // Goes round `charge`, because the answer here wraps the trade's parameters together with its
    // number and amount.
    const jsApiParameters = openTrade('wxpay', lot.price, () => book(member, 'gold', lot.coins, '购买金币'))
    return { jsApiParameters, trade_no: jsApiParameters.prepayid, amount: money(lot.price) }
  },
}
