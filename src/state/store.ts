// The central store: what pages share for one run of the app. Read `store`; change it through the mutations below.
import { shallowReactive } from 'vue'
import { memberToken } from '@/service/envelope'
import type { Loose } from '@/service/loose'

/** What `login` replaces as a whole: a field that its record lacks becomes unset. */
const loginGroup = {
  /** The share sheet's panel is up. */
  shareflag: false,
  /** The share sheet's backdrop is shown. */
  shaflag: false,
  sharetit: '',
  sharedesc: '',
  sharelink: '',
  shareimg: '',
  /** The life tabs load afresh; otherwise each may restore its cache. */
  ishomeflag: true,
  ispostflag: true,
  ismineflag: true,
}
type LoginGroup = Partial<typeof loginGroup>

/** What each life tab keeps for its return. The tabs know the records in the lists. */
interface TabCaches {
  home: {
    micropage_id?: string
    /** The modules. They tell the list's kind, family and comment setting too. */
    homeslist: unknown[]
    homepostlist: readonly unknown[]
    /** The next page. */
    homepage: number
    statuss: Loose
    /** By category. */
    isFiltered: boolean
  }
  post: { postslist: unknown[]; postpage: number; poststatus: number }
  mine: { minelist: unknown[]; minepage: number; minestatus: number }
}
type Tab = keyof TabCaches

const state = shallowReactive({ ...(loginGroup as LoginGroup), isfootflag: true, isFooterRefresh: false })
let caches: Partial<TabCaches> = {}
let owner = ''

/** They end with the session that filled them, also where another browser tab has ended it. */
function ownCaches() {
  if (owner !== memberToken()) caches = {}
  owner = memberToken()
  return caches
}

export const store: Readonly<typeof state> = state

export function login([record]: [LoginGroup]) {
  const names = Object.keys(loginGroup) as (keyof LoginGroup)[]
  Object.assign(state, Object.fromEntries(names.map(name => [name, record[name]])))
}

/** Each life tab loads when it is next opened. An open share sheet closes. */
export function loadTabsAfresh() {
  // The next share lowers the flags again. By then posts may have come, gone or been collected on another page.
  delete caches.post
  delete caches.mine
  login([{ ishomeflag: true, ispostflag: true, ismineflag: true }])
}

/** Lowers the share sheet and keeps its texts. */
export function logout() {
  state.shareflag = state.shaflag = false
}

/** True asks the life footer to reload; it answers with false. */
export function refreshFooter(flag: boolean) {
  state.isFooterRefresh = flag
}

/** Shows or hides the footers. Whoever hides them shows them again, at the latest when it ends. */
export function footsee(flag: boolean) {
  state.isfootflag = flag
}

export function footclick({ ishome }: { ishome: boolean }) {
  state.ishomeflag = ishome
}

/** The life home may come back from its cache. */
export const letHomeRestore = () => footclick({ ishome: false })

export function homelist<Type extends Tab>({ type, ...cache }: { type: Type } & TabCaches[Type]) {
  Object.assign(ownCaches(), { [type]: cache })
  if (type === 'post') state.ispostflag = false
  if (type === 'mine') state.ismineflag = false
}

export const keepTabCache = homelist

/** Has a tab fill its cache in some ms, if the session is still the same by then. Gives the timer. */
export function keepLater(ms: number, keep: () => void) {
  const token = memberToken()
  return window.setTimeout(() => token === memberToken() && keep(), ms)
}

/** The cache that a new life tab restores. Nothing means load: its flag says so, or no cache of this page is filled. */
export function cacheToRestore<Type extends Tab>(
  type: Type,
  micropage_id?: string,
): TabCaches[Type] | undefined {
  if (state[`is${type as Tab}flag`]) return
  const kept = ownCaches()
  if (type === 'home' && kept.home?.micropage_id !== micropage_id) return
  return kept[type]
}
