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

/** The amount means a total or a share. */
export const TOGETHER: (keyof PacketForm)[] = ['amount', 'isRandom']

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
