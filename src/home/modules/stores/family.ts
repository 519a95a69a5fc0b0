// The takeaway and mall stores, recommended and listed.
import { listModule, type Family } from '../../micropage/family'
import AllBusiness from './AllBusiness.vue'
import Busrem from './Busrem.vue'
import Comrem from './Comrem.vue'
import WmBusiness from './WmBusiness.vue'

export default {
  waimai_product: Comrem,
  waimai_shop: Busrem,
  'shop all': listModule('shop', AllBusiness),
  'shop waimai': listModule('shop', WmBusiness),
} satisfies Family
