// The picture captcha that the server may want solved before it sends an SMS.
import { showOverlay } from '@/kit/notices/overlay'
import { toast } from '@/kit/notices/toast'
import { accepted } from '@/service/client'
import { addressOf } from '@/service/envelope'
import { sendSms } from './calls'
import ImageCode from './ImageCode.vue'

/** Ends when the dialog has closed. `onSent` runs once the server has taken an answer and sent the SMS. */
export async function askForCaptcha(mobile: string, onSent: () => void, send = sendSms) {
  // A new address each time, or the browser would show the picture that is used up.
  const newPicture = () =>
    `${addressOf('magic/verify')}&uni_sign=${encodeURIComponent(mobile)}&rand=${Math.random()}`

  async function check(img_code: string) {
    if (!img_code) {
      toast('请输入图形验证码')
      return false
    }
    const isRight = accepted(await send({ mobile, img_code, uni_sign: mobile }))
    if (isRight) onSent()
    return isRight
  }

  await showOverlay(ImageCode, { newPicture, check })
}
