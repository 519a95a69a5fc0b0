import { navigateTo } from '@/kit/navigation/stack'
import { showModal } from '@/kit/notices/dialogs'
import { handOver } from '@/service/handOver'
import { text, type Loose } from '@/service/loose'

/** Offers the web page that sells gold coins, and says whether the offer was taken. */
export async function offerTopUp(question: string, charge_url: Loose) {
  const isTaken = await showModal(question, { title: '温馨提示', confirmText: '充值', firm: true })
  if (isTaken) await navigateTo(handOver('/lifes/pages/webview/webview', { login_url: text(charge_url) }))
  return isTaken
}
