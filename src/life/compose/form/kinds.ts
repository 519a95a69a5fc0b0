// What the form of each post kind holds. A kind that is not known here gets only the common fields.
import type { LifeInherentAttr } from '../records'

export interface Kind {
  hasTitle: boolean
  hasVideo?: boolean
  hasPlaceRow?: boolean
  /** Over its fixed fields. Without one, they are not shown. */
  heading?: string
  /** The types of field that get their control. The others show only their label. */
  controls?: string[]
  hasUnits?: boolean
  /** The types of field that get an arrow. */
  arrows?: string[]
  /** The fixed field that takes the name of the chosen place. */
  placeField?: string
  /** The post's `mobile` is the number typed into the form, not the member's. */
  hasOwnPhone?: boolean
}

const COMMON = ['text', 'number', 'digit', 'phone', 'location']
const PICKED = ['select', 'location']

// prettier-ignore
const KINDS = new Map<string | undefined, Kind>([
  ['life', { hasTitle: false, hasVideo: true, hasPlaceRow: true }],
  ['second', { hasTitle: true, heading: '商品售价', controls: ['number', 'digit'], hasUnits: true, hasPlaceRow: true }],
  ['job', { hasTitle: true, heading: '公司信息', controls: [...COMMON, 'select'], arrows: PICKED, placeField: 'company_addr', hasOwnPhone: true }],
  ['house', { hasTitle: true, heading: '房屋信息', controls: COMMON, hasUnits: true, arrows: PICKED, placeField: 'xiaoqu_addr', hasOwnPhone: true }],
  ['community', { hasTitle: true, heading: '报名信息', controls: [...COMMON, 'time', 'photo'], hasUnits: true, arrows: [...PICKED, 'time', 'photo'], placeField: 'hd_addr' }],
])

export const kindOf = (from?: string): Kind => KINDS.get(from) ?? { hasTitle: true }

/** How a kind draws one of its fixed fields. */
export function rowOf(kind: Kind, { type = '', field, unit }: LifeInherentAttr) {
  const wanted = type === 'number' && field === 'phone' ? 'phone' : type
  return {
    control: kind.controls?.find(control => control === wanted),
    unit: kind.hasUnits ? unit : undefined,
    arrow: Boolean(kind.arrows?.includes(type)),
  }
}
