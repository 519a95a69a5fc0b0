// The search across all stores, by their names and by their goods.
import { field, type Calls } from '../protocol/call'
import { storeCard } from './cards'
import { listedPage } from './list'
import { productViews } from './products'
import { stores } from './stores'

const hots = ['小龙虾', '牛肉面', '奶茶', '饺子', '煲仔饭', '草莓', '炸鸡', '便当', '披萨']

export const searchCalls: Calls = {
  'client/waimai/shop/hotsearch': () => ({ hots }),

  'client/waimai/shop/search'(call) {
    const words = field(call, 'title').trim()
    // Blank input leaves `words` empty, which is falsy, so nothing is found. Without that check
    // `includes('')` would match every title.
    const matches = ({ title }: { title: string }) => words && title.includes(words)
    // One matching product is enough, and so is the store's own name, even when none of its goods
    // match.
    const found = stores().filter(store => matches(store) || store.products.some(matches))
    return {
      items: listedPage(call, found).map(store => ({
        ...storeCard(store, call),
        products: productViews(store, matches),
      })),
    }
  },
}
