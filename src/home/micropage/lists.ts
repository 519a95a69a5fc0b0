// The lists of a micro page: their items, what the user has chosen in them, and their further pages.
import { ref, shallowReactive } from 'vue'
import { onPageShow } from '@/kit/page/page'
import { lmtinflifeitems } from '@/life/calls'
import { list, text, type Loose } from '@/service/loose'
import { waimaiShopList } from '@/takeaway/stores/calls'
import { usePagedList } from '@/ui/list/pagedList'
import type { Micropage } from './micropage'
import { lmtinfmallitems, lmtinfproitems } from './calls'
import { readCarts, withCartCount } from './cartCounts'
import { LIST_KINDS, listStarts, type ListKind, type ListStart } from './firstPages'
import type { Choice, Host, ListBindings } from './records'
import { isFiltered, listRequest, type ListRequest } from './requests'

type PagedKind = Exclude<ListKind, 'news'>

const sources = {
  posts: lmtinflifeitems,
  products: lmtinfproitems,
  mall: lmtinfmallitems,
  waimai: waimaiShopList,
}

export function useLists(host: Host) {
  const starts = shallowReactive<Partial<Record<ListKind, ListStart>>>({})
  const choices = shallowReactive<Record<PagedKind, Choice>>({ lifelist: {}, product: {}, shop: {} })
  const pagers = {
    lifelist: usePager(post => post.life_id),
    // The host finds a product by both.
    product: usePager(
      ({ product_id, huodong_type }) => product_id && `${text(huodong_type)} ${text(product_id)}`,
    ),
    shop: usePager(store => store.shop_id),
  }
  let micropage_id: Loose
  let lastKind: ListKind | undefined

  const selectid = ref<Loose>(0)
  const act = ref<Loose>(0)
  const zxshua = ref(0)

  const countsCarts = ({ source }: ListRequest) => host === 'start' && source === 'waimai'
  if (host === 'start') onPageShow(readCarts)

  function usePager(id: (row: Record<string, Loose>) => Loose) {
    async function ask(page: number, request: ListRequest) {
      const answer = await sources[request.source]({ page, ...request.fields })
      if (countsCarts(request)) answer.data = { items: list(answer.data.items).map(withCartCount) }
      return answer
    }
    return usePagedList(ask, { lazy: true, silent: true, id: row => id(row as Record<string, Loose>) })
  }

  /** What the user has chosen in a list ends with it, as its bar does. */
  function forget(kind: ListKind) {
    if (kind === 'news') act.value = 0
    else choices[kind] = {}
    if (kind === 'lifelist') selectid.value = 0
  }

  /** Starts every list afresh. The items that came with the page are of no use to a list with a filter. */
  function take(page: Micropage, id: Loose) {
    const found = listStarts(page, host)
    const last = new Map(found.map(start => [start.kind, start]))
    micropage_id = id
    lastKind = found.at(-1)?.kind
    for (const kind of LIST_KINDS) {
      const start = last.get(kind)
      if (start?.key !== starts[kind]?.key) forget(kind)
      if (!start) continue
      starts[kind] = start
      if (kind === 'news' && host === 'life') act.value = 0
      if (kind === 'news') continue
      const request = listRequest(start.module, choices[kind], host, id)
      if (isFiltered(choices[kind])) void pagers[kind].restart(request)
      else pagers[kind].resume(countsCarts(request) ? start.items.map(withCartCount) : start.items, request)
    }
  }

  function choose(kind: PagedKind, choice: Choice) {
    choices[kind] = { ...choices[kind], ...choice }
    const start = starts[kind]
    if (start) void pagers[kind].restart(listRequest(start.module, choices[kind], host, micropage_id))
  }

  /** Goes on from posts that were paged earlier, under the tab that they stood under. */
  function resumePosts(posts: readonly unknown[], page: number, status: Loose) {
    choices.lifelist = { ...choices.lifelist, status }
    const start = starts.lifelist
    if (start)
      pagers.lifelist.resume(posts, listRequest(start.module, choices.lifelist, host, micropage_id), page)
  }

  function reachBottom() {
    zxshua.value++
    if (lastKind && lastKind !== 'news') void pagers[lastKind].next()
  }

  const pagerOf = (kind: ListKind) => (kind === 'news' ? undefined : pagers[kind])

  /** What only the modules of one kind are given, and what they report. */
  const extras: { [Kind in ListKind]: () => Omit<ListBindings<Kind>, 'onTotopFn'> } = {
    lifelist: () => ({
      host,
      selectid: selectid.value,
      status: choices.lifelist.status,
      onChooseid: id => (selectid.value = id),
      onStatu: status => choose('lifelist', { status }),
      onCateselect: cate_id => choose('lifelist', { cate_id }),
    }),
    news: () => ({ act: act.value, zxshua: zxshua.value, onAct: id => (act.value = id) }),
    product: () => ({ onHandlePCateData: choice => choose('product', choice) }),
    shop: () => ({
      onHandlePCateData: choice => choose('shop', choice),
      onHandleWmData: choice => choose('shop', choice),
    }),
  }

  /** The props and listeners of a list module, but for those that tell where it stands on the page. */
  function bindingsOf(kind: ListKind) {
    const pager = pagerOf(kind)
    const scrollflag = pager?.status !== 'ended'
    return {
      items: (pager ?? starts[kind])?.items ?? [],
      cates: starts[kind]?.cates ?? [],
      scrollflag,
      scrolltxt: scrollflag ? '到底啦~' : '加载完毕啦~',
      busy: pager?.status === 'busy',
      retry: pager?.status === 'failed' ? pager.next : undefined,
      ...extras[kind](),
    }
  }

  return { choices, take, resumePosts, reachBottom, pagerOf, bindingsOf }
}
