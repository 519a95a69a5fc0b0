// What stays on the heap of pages that were opened and closed. The first walk brings their code, and is not counted.
import { freshPhone } from '../e2e/city/visits'
import { walk } from '../e2e/city/walk'
import type { Phone } from './phone'

/** The ms after which toasts and a page's last errands are over. */
const REST = 4000

export const walkTwice = (site: string, homeText: string) => async (phone: Phone) => {
  await phone.page.addInitScript(freshPhone())
  await phone.open(site, homeText)

  async function heapAfterWalk() {
    await walk(phone.page)
    await phone.page.waitForTimeout(REST)
    return (await phone.heap()) / 1000
  }
  const first = await heapAfterWalk()
  const second = await heapAfterWalk()
  return { 'heap after the first walk, KB': first, 'a second walk adds, KB (goal 1000)': second - first }
}
