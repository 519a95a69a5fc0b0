import { navigateTo } from '@/kit/navigation/stack'

export const openStore = (shop_id?: string | number) => navigateTo('/waimai/pages/shop/shop', { shop_id })
