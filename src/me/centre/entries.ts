// Where a configured entry of the user centre leads.
import type { Path } from '@/kit/navigation/route'
import { count, text } from '@/service/loose'
import type { CustomModuleItem, MemberSummary } from './records'

const PAGES = new Map<string | undefined, Path>([
  ['addr', '/pages/mineaddress/useraddress'],
  ['collect', '/pages/partner/mycollection'],
  ['invite', '/pages/minecenter/invitefriend'],
  ['reward', '/pages/minecenter/moneyreward'],
  ['peicard', '/pages/hbtaocan/payvipcard'],
  ['hongbaopackage', '/pages/hbtaocan/hbtaocan'],
  ['lottery', '/pages/integralactivity/luckydraw'],
  ['staff_signup', '/pages/partner/recruit'],
])

type Target = { page?: Path; phone?: string; link?: string }

export function targetOf({ type, phone, link }: CustomModuleItem, member?: MemberSummary): Target {
  if (type === 'kefu') return { phone: text(phone) }
  if (type === 'peicard' && count(member?.have_peicard) > 0)
    return { page: '/pages/hbtaocan/distributionvip' }
  return PAGES.has(type) ? { page: PAGES.get(type) } : { link }
}
