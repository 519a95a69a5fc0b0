export const platform = /android/i.test(navigator.userAgent)
  ? 'android'
  : /iphone|ipad|ipod/i.test(navigator.userAgent)
    ? 'ios'
    : 'other'

/** Whether the app runs in the chat app's own browser. */
export const checkIsWeixin = () => navigator.userAgent.toLowerCase().includes('micromessenger')

/** Keeps the signs that a phone understands: "," pauses before an extension, and ";" waits. */
export function dialAddress(number: string) {
  const dialled = number.normalize('NFKC').replace(/[^\d+*#,;]/g, '')
  return /\d/.test(dialled) ? `tel:${dialled.replaceAll('#', '%23')}` : undefined
}

export function makePhoneCall(number: string) {
  const address = dialAddress(number)
  if (address) location.href = address
}
