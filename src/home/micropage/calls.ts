import { call } from '@/service/client'
import type { BarrageLine, Micropage } from './micropage'

type ListPage = { items?: unknown[] }

export const lmtinfo = call<void, Micropage>('client/index/index')
export const lmtinfhome = call<{ micropage_id?: string }, Micropage>('client/index/micropage')
export const loadMicropage = lmtinfhome
export const getBarrage = call<void, { items?: BarrageLine[] }>('client/index/getBarrage')

// The fields beside `page` are put together in `requests.ts`.
export const lmtinfproitems = call<{ page: number }, ListPage>('mall/product/index')
export const lmtinfmallitems = call<{ page: number }, ListPage>('mall/shop/items')
