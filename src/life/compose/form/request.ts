// What has been typed and chosen in the composer, and the request that it becomes.
import { list, text, type Loose } from '@/service/loose'
import type { LifePreinfo } from '../records'
import { kindOf } from './kinds'

export const emptyDraft = () => ({
  title: '',
  content: '',
  /** The places of the chosen tags in their list. */
  tags: new Set<number>(),
  /** The values of the kind's fixed fields, by field name. */
  inherent: {} as Record<string, string | undefined>,
  /** The texts of the category's free fields, by id. */
  added: {} as Record<string, string | undefined>,
  place: { addr: '', lng: '' as string | number, lat: '' as string | number, design_addr: '' },
  /** The position chosen in a select field; all of them share it. */
  salary: -1,
  /** The picture of a photo field, on the phone, and whether it is on its way up. */
  photo: { path: '', uploading: false },
})

export type Draft = ReturnType<typeof emptyDraft>

interface Parts {
  from?: string
  cate_id?: string
  settings: LifePreinfo
  draft: Draft
  media: { type: string; files: (string | null)[] }
  stick_id: Loose
}

/** A field without a value is not sent. */
export function createRequest({ from, cate_id, settings, draft, media, stick_id }: Parts) {
  const fields = list(settings.inherent_attr).map(({ field }) => [field, draft.inherent[field]])
  const hasFields = fields.length > 0
  const { placeField, hasOwnPhone } = kindOf(from)
  const { addr, lng, lat } = draft.place
  const isHalfPlace = hasFields && placeField && [addr, lng, lat].includes('')
  const added = Object.entries(draft.added).map(([id, value]) => [`attr_${id}`, value])
  return {
    from,
    cat_id: settings.cate?.parent_id,
    cate_id,
    title: draft.title,
    content: draft.content,
    type: media.type,
    tags: list(settings.tags).flatMap(({ tag_id }, place) => (draft.tags.has(place) ? [tag_id] : [])),
    stick_id,
    mobile: hasFields && hasOwnPhone ? draft.inherent.phone : text(settings.mobile),
    files: media.files,
    ...draft.place,
    ...(isHalfPlace && { lng: '', lat: '' }),
    ...Object.fromEntries([...added, ...fields.filter(([, value]) => value !== undefined)]),
  }
}
