// Having an SMS code sent: the request, the captcha if the server wants one, and the wait before the next code.
import { computed, getCurrentScope, inject, reactive, ref } from 'vue'
import { topPage } from '@/kit/navigation/stack'
import { useDeadlineClock } from '@/kit/page/clock'
import { pageKey } from '@/kit/page/page'
import { accepted } from '@/service/client'
import { isOn, isZero } from '@/service/loose'
import { twoDigits } from '@/service/time'
import { useSubmit } from '@/ui/submit'
import { sendSignInSms, sendSms } from './calls'
import { askForCaptcha } from './captcha'

/** The idle label stays for a second, and then counts from 60. */
const WAIT = 61_000

interface Options {
  /** The label while nothing counts. */
  idle?: string
  /** After a code that needed no captcha, the button stays active until the first tick. */
  locksLate?: boolean
  /** Who asks for the code cannot sign in. */
  isGuest?: boolean
  onCaptcha?: () => void
  onSent?: () => void
}

/** For a button that shows `label`, calls `send`, and is grey while `isCounting`. It opens the dialog by itself. */
export function useSmsCode(
  mobile: () => string,
  { idle = '发送验证码', locksLate, isGuest, onCaptcha, onSent }: Options = {},
) {
  // A sign-in sheet lies over all pages and stands in none. It may have closed by the time of the answer.
  const page = inject(pageKey, topPage())!
  const scope = getCurrentScope()!
  const ask = isGuest ? sendSignInSms : sendSms
  const { secondsLeft, start, stop } = useDeadlineClock()
  const isLockedAtOnce = ref(false)
  /** The number that has got the last code, whatever has been typed since. */
  const sentTo = ref('')
  const isCounting = computed(() => Boolean(secondsLeft.value ?? isLockedAtOnce.value))
  const label = computed(() => (secondsLeft.value ? `${twoDigits(secondsLeft.value)}s后重试` : idle))

  /** Ends the count-down early. */
  function reset() {
    stop()
    secondsLeft.value = undefined
    isLockedAtOnce.value = false
  }

  function countDown(number: string, locksAtOnce: boolean) {
    reset()
    sentTo.value = number
    isLockedAtOnce.value = locksAtOnce
    start(Date.now() + WAIT)
    onSent?.()
  }

  const { submit: send } = useSubmit(async () => {
    if (isCounting.value) return
    const number = mobile()
    const answer = await ask({ mobile: number })
    if (!accepted(answer)) return
    if (isZero(answer.data.sms_code)) countDown(number, !locksLate)
    if (isOn(answer.data.sms_code) && page.isTop && scope.active) {
      onCaptcha?.()
      await askForCaptcha(number, () => countDown(number, true), ask)
    }
  })

  return reactive({ label, isCounting, sentTo, send, reset })
}

export type SmsCode = ReturnType<typeof useSmsCode>
