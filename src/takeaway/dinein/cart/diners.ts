// The chips of the diners popup.
import { count, type Loose } from '@/service/loose'

export const OTHER = '其他'
export const CHOICES = [1, 2, 3, 4, 5, 6, 7, 8, 9, OTHER] as const
export type Choice = (typeof CHOICES)[number]

/** The chip that is lit at first. Without a usual number that is "1", though the number itself stays as it is. */
export function firstChoice(usual: Loose): Choice {
  if (count(usual) <= 0) return 1
  return CHOICES.find(choice => choice === count(usual)) ?? OTHER
}
