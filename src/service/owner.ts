// To whom a page belongs. What stands on it was loaded for somebody, or typed by them: if another member has signed in
// since, nothing of it is sent in their name unless they say so.
import { topPage } from '@/kit/navigation/stack'
import { confirm } from '@/kit/notices/dialogs'
import { isAnothers, memberToken } from './envelope'
import { isSigningIn } from './session'

type Page = ReturnType<typeof topPage>

const owners = new WeakMap<NonNullable<Page>, string>()

/** The first member for whom a page is answered, or who types there, owns it. Nothing on it is a guest's own. */
export function claimPage(page: Page) {
  const member = memberToken()
  if (page && member && !owners.has(page)) owners.set(page, member)
}

// What is typed into a sign-in is not the page's, and by then the old token may be nobody's.
addEventListener('input', () => isSigningIn() || claimPage(topPage()), true)

/** Asks whoever has taken the owner's place. Whose a token is cannot be told from it, so that may be the owner again. */
export async function isStillWanted(page: Page) {
  const member = memberToken()
  const isNewcomer = page && isAnothers(owners.get(page) ?? '')
  if (isNewcomer && !(await confirm('登录状态已变更，仍要提交吗？', { firm: true, spends: true })))
    return false
  if (page && member) owners.set(page, member)
  return true
}
