// The composer's draft, which its page provides and the parts of the form write into.
import { inject, provide, reactive, type InjectionKey } from 'vue'
import { navigateTo } from '@/kit/navigation/stack'
import { onBusEvent } from '@/state/bus'
import type { Kind } from './kinds'
import { emptyDraft, type Draft } from './request'

const draftKey: InjectionKey<Draft> = Symbol()

export function provideDraft({ placeField }: Kind) {
  const draft = reactive(emptyDraft())
  provide(draftKey, draft)

  onBusEvent('adv', name => {
    draft.place.addr = name
    if (placeField) draft.inherent[placeField] = name
  })
  onBusEvent('lng', lng => (draft.place.lng = lng))
  onBusEvent('lat', lat => (draft.place.lat = lat))
  onBusEvent('design', address => (draft.place.design_addr = address))
  return draft
}

export const useDraft = () => inject(draftKey)!

/** The place that is picked there arrives over the bus. */
export const pickPlace = () => navigateTo('/lifes/pages/posttie/searchlocal')
