import { field, refuse, type Call } from '../protocol/call'

/** An amount that a member has typed, in cents. Only whole cents above 0 are taken. */
export function amountIn(call: Call, name: string) {
  const typed = field(call, name)
  if (!/^\d{1,7}(\.\d{0,2})?$/.test(typed)) refuse('金额格式不正确')
  return Math.round(Number(typed) * 100) || refuse('金额必须大于0')
}
