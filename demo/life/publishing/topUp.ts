// The web page that sells gold coins for the balance. Its address holds a ticket that names the member.
import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { html } from 'hono/html'
import { money, signedIn, type Call } from '../../protocol/call'
import type { Member } from '../../protocol/member'
import { state } from '../../protocol/state'
import { goldSets } from '../../wallet/gold'
import { book } from '../../wallet/ledger'

/**
 * The page's requests are matched to a member by ticket alone and do not go through signedIn.
 */
const tickets = state(() => new Map<string, Member>())

export function topUpAddress(call: Call) {
  const ticket = randomUUID()
  tickets().set(ticket, signedIn(call))
  // The site must end with a slash, because the path is joined on directly. The page's script
  // later adds "&set_id=" to this address, which works only because a query is already there.
  return `${call.site}demo/gold?from=post&ticket=${ticket}`
}

/**
 * Used for the page and for the answers to a purchase, so the text that the script swaps in keeps
 * the same form.
 */
const holdings = ({ gold, balance }: Member) => `金币 ${gold} 个，余额 ¥${money(balance)}`

export const topUp = new Hono()
  .get('/', context => {
    // A missing or unknown ticket finds no member and gets a 403.
    const member = tickets().get(context.req.query('ticket') ?? '')
    return member ? context.html(pageFor(member)) : context.text('链接已失效', 403)
  })
  .post('/', context => {
    const member = tickets().get(context.req.query('ticket') ?? '')
    // Without a set_id the number is NaN, which equals no set, so the request is turned down like
    // one with a bad ticket.
    const lot = goldSets.find(({ set_id }) => set_id === Number(context.req.query('set_id')))
    if (!member || !lot) return context.text('链接已失效', 403)
    // Checked before either booking, so a purchase that is too dear changes nothing. The answer is
    // plain text with the usual status, as the page just shows it.
    if (member.balance < lot.price) return context.text(`余额不足。${holdings(member)}`)
    // The price leaves the balance before the coins are added, so a booking that fails here gives
    // no gold. The answer reads the member after both, and so shows the new figures.
    book(member, 'balance', -lot.price, '购买金币')
    book(member, 'gold', lot.coins, '购买金币')
    return context.text(`充值成功。${holdings(member)}`)
  })

// prettier-ignore
const pageFor = (member: Member) => html`<!doctype html>
<meta charset="utf-8" /><meta name="viewport" content="width=device-width" /><title>金币充值</title>
<style>
  body { margin: 16px; background: #f5f5f5; color: #1f2024; font: 15px system-ui }
  h1 { font-size: 22px } p { color: #5c6068 } b { color: #ff6a2b }
  button { display: flex; justify-content: space-between; width: 100%; margin-top: 10px; padding: 20px 16px;
    border: 0; border-radius: 10px; background: #fff; color: inherit; font: inherit }
</style>
<h1>金币充值</h1>
<p id="said">${holdings(member)}</p>
${goldSets.map(lot => html`<button value="${lot.set_id}">${lot.coins} 金币<b>余额支付 ¥${money(lot.price)}</b></button>`)}
<script>
  for (const button of document.querySelectorAll('button')) button.onclick = async () => {
    said.textContent = await (await fetch(location.href + '&set_id=' + button.value, { method: 'POST' })).text()
  }
</script>`
