// The micro pages that the city serves, and the ways for a test or the benchmark to change them.
import { refuse } from '../protocol/call'
import { state } from '../protocol/state'
import { storeCard } from '../stores/cards'
import { stores } from '../stores/stores'
import { channels } from './channels'
import { campusHome, cityHome } from './homes'
import { lifeHomes } from './lifeHomes'
import { listPages } from './listPages'
import type { Page } from './modules'
import { shoppingPages } from './shopping'

export const HOMES = { city: '1', campus: '2' }

/** By id. */
export const micropages = state(
  () =>
    new Map<string, Page>(
      Object.entries({
        [HOMES.city]: cityHome,
        [HOMES.campus]: campusHome,
        ...channels,
        ...lifeHomes,
        ...listPages,
        ...shoppingPages,
      }),
    ),
)

export const findPage = (id: string) => micropages().get(id) ?? refuse('页面不存在或已下线')

/** From now on, the modules of a kind on a page have these fields. */
export function changeModules(id: string, kind: string, fields: (...asked: Parameters<Page>) => object) {
  const page = findPage(id)
  micropages().set(id, call =>
    page(call).map(module => (module.module === kind ? { ...module, ...fields(call) } : module)),
  )
}

/** Has the city's home page recommend that many stores: branches of the real ones. */
export const recommendManyStores = (count: number) =>
  changeModules(HOMES.city, 'waimai_shop', call => {
    const cards = stores().map(store => storeCard(store, call))
    const branch = (index: number, card = cards[index % cards.length]!) => ({
      ...card,
      title: `${index + 1}号店 · ${card.title}`,
    })
    return { items: Array.from({ length: count }, (_, index) => branch(index)) }
  })
