import { navigateTo } from '@/kit/navigation/stack'
import type { Id } from '@/service/loose'

export const openStore = (shop_id?: Id) => navigateTo('/waimai/pages/shop/shop', { shop_id })
