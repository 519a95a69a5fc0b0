// Putting money on the balance, and taking it off. Money is in cents.
import { methodOf } from '../payment/charge'
import { Answer, field, refuse, signedIn, type Calls } from '../protocol/call'
import { openTrade } from '../trades'
import { amountIn } from './amount'
import { book } from './ledger'

/** Paying exactly so many yuan earns so many more. */
const BONUSES = new Map([
  [50, 2],
  [100, 8],
  [200, 20],
  [300, 35],
  [500, 60],
  [1000, 150],
])

export const balanceCalls: Calls = {
  'client/payment/package': () => ({
    items: [...BONUSES].map(([chong, song]) => ({ chong: String(chong), song: String(song), title: '余额' })),
  }),

  'client/payment/money'(call) {
    const member = signedIn(call)
    const method = methodOf(call)
    const amount = amountIn(call, 'amount')
    // The balance cannot pay for its own top-up, and `openTrade` takes only the two payment apps.
    if (method === 'money') refuse('请选择支付方式')
    // Booked only once the trade is paid. The bonus needs an exact match: 100 yuan earns 8 more,
    // while 100.50 finds no entry and books 0, which `book` skips.
    return openTrade(method, amount, () => {
      book(member, 'balance', amount, '余额充值')
      book(member, 'balance', (BONUSES.get(amount / 100) ?? 0) * 100, '充值赠送')
    })
  },

  'client/member/money/apply'(call) {
    const member = signedIn(call)
    const account = field(call, 'intro').trim() || refuse('请填写收款账号')
    // Taken off at once. If the balance is too small, `book` refuses and no success is answered.
    book(member, 'balance', -amountIn(call, 'money'), `余额提现(${account})`)
    return new Answer({ message: '提现申请已提交' })
  },
}
