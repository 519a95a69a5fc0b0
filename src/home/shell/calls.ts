import { call } from '@/service/client'

/** The post families. */
export const lmtinfcates = call<void>('life/cate/from')
