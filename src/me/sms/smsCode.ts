// Having an SMS code sent: the request, the captcha if the server wants one, and the wait before the next code.
import { computed, reactive, ref } from 'vue'
import { useDeadlineClock } from '@/kit/page/clock'
import { usePage } from '@/kit/page/page'
import { accepted } from '@/service/client'
import { same } from '@/service/loose'
import { useSubmit } from '@/ui/submit'
import { sendSms } from './calls'
import { askForCaptcha } from './captcha'

/** The idle label stays for a second, and then counts from 60. */
const WAIT = 61_000

interface Options {
  /** The label while nothing counts. */
  idle?: string
  onCaptcha?: () => void
  onSent?: () => void
}

/** For a button that shows `label`, calls `send`, and is grey while `isCounting`. It opens the dialog by itself. */
export function useSmsCode(mobile: () => string, { idle = '发送验证码', onCaptcha, onSent }: Options = {}) {
  const page = usePage()
  const { secondsLeft, start, stop } = useDeadlineClock()
  const hasSent = ref(false)
  const isCounting = computed(() => hasSent.value && secondsLeft.value !== 0)
  const label = computed(() =>
    secondsLeft.value ? `${String(secondsLeft.value).padStart(2, '0')}s后重试` : idle,
  )

  /** Ends the count-down early. */
  function reset() {
    stop()
    secondsLeft.value = undefined
    hasSent.value = false
  }

  function countDown() {
    reset()
    hasSent.value = true
    start(Date.now() + WAIT)
    onSent?.()
  }

  const { submit: send } = useSubmit(async () => {
    if (isCounting.value) return
    const number = mobile()
    const answer = await sendSms({ mobile: number })
    if (!accepted(answer)) return
    if (same(answer.data.sms_code, 0)) countDown()
    if (same(answer.data.sms_code, 1) && page.isTop) {
      onCaptcha?.()
      await askForCaptcha(number, countDown)
    }
  })

  return reactive({ label, isCounting, send, reset })
}

export type SmsCode = ReturnType<typeof useSmsCode>
