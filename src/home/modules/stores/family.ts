// The takeaway and mall stores, recommended and listed.
import type { Family } from '../../micropage/family'
import Busrem from './Busrem.vue'
import Comrem from './Comrem.vue'

export default { waimai_product: Comrem, waimai_shop: Busrem } satisfies Family
