import { call } from '@/service/client'
import type { Footer } from '@/ui/footer/records'

export const getFooter = call<void, { config?: Footer }>('client/index/getFooter')
