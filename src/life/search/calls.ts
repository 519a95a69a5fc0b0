import { call } from '@/service/client'

export const lmtinfhotsearch = call<void, { items?: string[] }>('life/life/hotsearch')
