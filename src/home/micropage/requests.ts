// What a list asks the server for, given what the user has chosen. Unset fields are left out of a request.
import type { Loose } from '@/service/loose'
import type { Choice, Host, ListModule } from './records'

export interface ListRequest {
  source: 'posts' | 'products' | 'mall' | 'waimai'
  fields: object
}

export function listRequest(
  module: ListModule,
  choice: Choice,
  host: Host,
  micropage_id: Loose,
): ListRequest {
  if (module.module === 'lifelist') {
    const { status, cate_id = host === 'channel' ? [] : undefined } = choice
    return {
      source: 'posts',
      fields: { comment_type: module.comment, status, from: module.lifefrom, cate_id },
    }
  }

  if (module.module === 'product') {
    const unset = host === 'start' ? '' : undefined
    const { order = unset, type = unset, need_yuyue = unset, cate_id = unset } = choice
    return {
      source: 'products',
      fields: { product_type: module.product_type, order, type, need_yuyue, cate_id },
    }
  }

  const { cate_id = '', groupby = '', order = '', pei = '', youhui = '', feature = '' } = choice
  if (module.from === 'all') return { source: 'mall', fields: { mall_cate_id: cate_id, groupby } }
  return {
    source: 'waimai',
    fields: { cate_id, pei_filter: pei, youhui_filter: youhui, feature_filter: feature, order, micropage_id },
  }
}

/** Whether a list shows anything other than what comes with the micro page. */
export const isFiltered = (choice: Choice) => Object.values(choice).some(value => String(value ?? '') !== '')
