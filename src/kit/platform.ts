/** An iPad calls itself a Macintosh. Of the two, only the iPad has a touch screen. */
const isIpad = /macintosh/i.test(navigator.userAgent) && navigator.maxTouchPoints > 0

export const platform = /android/i.test(navigator.userAgent)
  ? 'android'
  : isIpad || /iphone|ipad|ipod/i.test(navigator.userAgent)
    ? 'ios'
    : 'other'

/** Whether the app runs in the chat app's own browser. */
export const checkIsWeixin = () => navigator.userAgent.toLowerCase().includes('micromessenger')

/** The first number, without its extension. Nothing for a code like "*21*…#", which would set up the phone. */
export function dialAddress(number: string) {
  const closedUp = number.normalize('NFKC').replace(/[\s().\p{Pd}]/gu, '')
  const dialled = /^[^\d*#]*?(\+?\d+)/.exec(closedUp)?.[1]
  return dialled && `tel:${dialled}`
}

export function makePhoneCall(number: string) {
  const address = dialAddress(number)
  if (address) location.href = address
}
