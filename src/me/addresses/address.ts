// A member's delivery address, and the texts that the checkout and the address pages make of it.
import { count, text, type Loose } from '@/service/loose'

export interface MemberAddr {
  /** 0 in the checkout's answer when the member has no usable address. */
  addr_id: number | string
  contact?: string
  mobile?: string
  /** The place picked on the map. */
  addr?: string
  /** Building and door. */
  house?: string
  lng?: number | string
  lat?: number | string
  /** The kind: a place in `ADDRESS_KINDS`, counted from 1. */
  type?: Loose
  /** Only in the list for one store: 1 inside its delivery range, 0 outside. */
  is_in?: Loose
}

export const ADDRESS_KINDS = ['家', '公司', '学校', '其他'] as const

export const kindLabel = (type: Loose) => ADDRESS_KINDS[count(type) - 1] ?? '其他'

/** Place and door, run together. */
export const addressLine = ({ addr, house }: Pick<MemberAddr, 'addr' | 'house'>) => text(addr) + text(house)
