import { __CFG } from '@/service/config'
import type { StoreChoice } from '../filter/choices'

/** What the store list page asks for. Only the first page names the position in its record. */
export const storeListRequest = (page: number, { cate_id, pei, youhui, feature, order }: StoreChoice) => ({
  page,
  cate_id,
  pei_filter: pei,
  youhui_filter: youhui,
  feature_filter: feature,
  order,
  micropage_id: '',
  ...(page === 1 && { lng: __CFG.lng, lat: __CFG.lat }),
})
