import { isBuilt } from '@/kit/navigation/pageList'
import { parseRoute, type Route } from '@/kit/navigation/route'
import { navigateTo } from '@/kit/navigation/stack'
import { toast } from '@/kit/notices/toast'

export const sayNotOpen = () => toast('该功能暂未开放')

/** Opens a page, or says that it is not there yet. */
export const goOn = (route: Route) => (isBuilt(parseRoute(route).path) ? navigateTo(route) : sayNotOpen())
