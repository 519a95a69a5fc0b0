// The one state of a store's menu: what is chosen in it, and what a market has sent of its goods so far.
import { computed, ref, shallowReactive, shallowRef, watch, type Ref } from 'vue'
import { accepted, ifNoAnswer } from '@/service/client'
import { list, type Id } from '@/service/loose'
import { isMarket } from '../../cart/fillUp'
import { waimaiLoadProduct } from '../calls'
import type { MenuSubCategory, WaimaiProduct, WaimaiShopDetail } from '../records'

export function useMenu(detail: Readonly<Ref<WaimaiShopDetail | undefined>>) {
  const cateIndex = ref(0)
  /** The place of the chosen one among `cats`, its sub-categories. */
  const catIndex = ref(0)
  /** The product that is shown large. */
  const productDetail = shallowRef<WaimaiProduct>()

  const market = computed(() => isMarket(detail.value ?? {}))
  const cates = computed(() => list(detail.value?.items))
  const cate = computed(() => cates.value[cateIndex.value])

  /** A market's sub-categories by category, or how far asking for them has come. */
  const fetched = shallowReactive(new Map<Id | undefined, MenuSubCategory[] | 'busy' | 'failed'>())
  const state = computed(() => fetched.get(cate.value?.cate_id))
  const subCategoriesIn = (entry: typeof state.value) => (Array.isArray(entry) ? entry : [])
  /** The sub-categories of the chosen category. */
  const cats = computed(() => subCategoriesIn(state.value))

  /** A late answer only fills its own category. */
  async function loadSubCategories() {
    const shop = detail.value
    const cate_id = cate.value?.cate_id
    if (!shop || cate_id === undefined) return
    if (!Array.isArray(state.value)) fetched.set(cate_id, 'busy')
    const answer = await waimaiLoadProduct({ shop_id: shop.shop_id, cate_id }).catch(ifNoAnswer)
    if (shop !== detail.value) return
    if (answer && accepted(answer)) fetched.set(cate_id, list(answer.data.items))
    else if (fetched.get(cate_id) === 'busy') fetched.set(cate_id, 'failed')
  }

  function begin(shop?: WaimaiShopDetail) {
    if (!cate.value) cateIndex.value = 0
    const shown = state.value
    fetched.clear()
    if (!market.value || !cate.value) return
    const first = list(shop?.firstgroup_items)
    if (first.length) fetched.set(cates.value[0]?.cate_id, first)
    if (state.value) return
    // The chosen category's goods stay until the new ones are in, and with them the scroll position.
    if (shown) fetched.set(cate.value.cate_id, shown)
    void loadSubCategories()
  }
  watch(detail, begin, { flush: 'sync' })

  function handleCateClick(index: number) {
    catIndex.value = 0
    if (index === cateIndex.value) return
    cateIndex.value = index
    if (market.value && (!state.value || state.value === 'failed')) void loadSubCategories()
  }

  function handleMustProduct() {
    const index = cates.value.map(({ cate_id }) => cate_id).lastIndexOf('must')
    if (index >= 0) handleCateClick(index)
  }

  /** What the product column shows: a category, or in a market a sub-category. */
  const section = computed(() => (market.value ? cats.value[catIndex.value] : cate.value))

  const allProducts = computed(() =>
    [...cates.value, ...[...fetched.values()].flatMap(subCategoriesIn), detail.value?.tj_items].flatMap(
      group => list(group?.products),
    ),
  )

  return {
    market,
    cates,
    cateIndex,
    subCategories: cats,
    subCategoryIndex: catIndex,
    state,
    section,
    allProducts,
    productDetail,
    loadSubCategories,
    handleCateClick,
    handleMustProduct,
  }
}

export type Menu = ReturnType<typeof useMenu>
