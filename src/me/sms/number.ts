import { ref } from 'vue'
import { onBusEvent } from '@/state/bus'

/** The number in a text that a link may have brought. Words beside it could pass for the app's own. */
export const numberIn = (text = '') => text.replace(/[^\d*]/g, '')

/** The member's number as the profile has handed it over, and the new one once a profile has loaded that. */
export function useOwnNumber(handedOver = '') {
  const number = ref(handedOver)
  onBusEvent('ownNumber', mobile => (number.value = mobile))
  return number
}
