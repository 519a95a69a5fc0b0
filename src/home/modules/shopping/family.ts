// The mall's products: sales, recommendations and the list.
import { listModule, type Family } from '../../micropage/family'
import Commodity from './Commodity.vue'
import ProductBlock from './ProductBlock.vue'
import Qianglist from './Qianglist.vue'

export default {
  qiang: Qianglist,
  pintuan: ProductBlock,
  cut: ProductBlock,
  tuijian: ProductBlock,
  product: listModule('product', Commodity),
} satisfies Family
