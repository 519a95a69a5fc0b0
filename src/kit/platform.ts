export const platform = /android/i.test(navigator.userAgent)
  ? 'android'
  : /iphone|ipad|ipod/i.test(navigator.userAgent)
    ? 'ios'
    : 'other'

/** Whether the app runs in the chat app's own browser. */
export const checkIsWeixin = () => navigator.userAgent.toLowerCase().includes('micromessenger')

export function makePhoneCall(number: string) {
  const dialled = number.replace(/[^\d+]/g, '')
  if (dialled) location.href = `tel:${dialled}`
}
