// The form of a red packet, the terms that the server gets for it, and what is due for those.
import { count, isOn, text, withoutCommas, type Loose } from '@/service/loose'
import { cents } from '@/service/money'
import type { PacketTerms } from '../records'

/** As people type it. */
const figure = (value: Loose) => withoutCommas(text(value))

export const formOf = (terms: PacketTerms) => ({
  amount: figure(terms.amount),
  isRandom: isOn(terms.type),
  number: figure(terms.number),
  title: text(terms.title),
  needsComment: isOn(terms.need_comment),
  needsPassword: isOn(terms.need_password),
  password: text(terms.password),
})

export type PacketForm = ReturnType<typeof formOf>

/**
 * The form after the stored terms have come. `before` is what the form was last filled with: what differs from that is
 * the author's, and stands. The amount means a total or a share, so it and the kind belong together.
 */
export function refill(form: PacketForm, before: PacketForm, stored: PacketForm): PacketForm {
  const isTouched = (field: keyof PacketForm) => form[field] !== before[field]
  const touched = (Object.keys(form) as (keyof PacketForm)[]).filter(isTouched)
  if (isTouched('amount') || isTouched('isRandom')) touched.push('amount', 'isRandom')
  return { ...stored, ...Object.fromEntries(touched.map(field => [field, form[field]])) }
}

export const NEW_PACKET: PacketTerms = { type: '1', title: '恭喜发财，大吉大利！！！' }

const flag = (isSet: boolean) => (isSet ? '1' : '0')

/** Nothing is checked here: the server judges. */
export const termsOf = (form: PacketForm): PacketTerms => ({
  amount: Number(form.amount),
  type: flag(form.isRandom),
  number: Number(form.number),
  title: form.title,
  need_comment: flag(form.needsComment),
  need_password: flag(form.needsPassword),
  password: form.password,
})

/** In cents. */
export const dueFor = ({ amount, type, number }: PacketTerms) =>
  cents(count(amount) * (isOn(type) ? 1 : count(number)))
