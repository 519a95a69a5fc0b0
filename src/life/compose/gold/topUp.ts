import { decode } from '@/kit/navigation/route'
import { navigateTo } from '@/kit/navigation/stack'
import { showModal } from '@/kit/notices/dialogs'
import { handOver } from '@/service/handOver'
import { webAddress } from '@/service/links'
import { text, type Loose } from '@/service/loose'

/** Offers the web page that sells gold coins, and says whether the offer was taken. */
export async function offerTopUp(question: string, charge_url: Loose) {
  const isTaken = await showModal(question, { title: '温馨提示', confirmText: '充值', firm: true })
  // Some servers send the address already encoded.
  const login_url = webAddress(text(charge_url)) ?? decode(text(charge_url))
  if (isTaken) await navigateTo(handOver('/lifes/pages/webview/webview', { login_url }))
  return isTaken
}
