// The launch page's row of the page list: the only one in the first bundle.
import type { PageSettings } from '@/kit/navigation/pageList'
import LaunchPage from './LaunchPage.vue'

// The type is stated: the page names routes, and so its own type cannot be known before the list's.
export const launchPage: Record<'/pages/index/index', PageSettings> = {
  '/pages/index/index': { title: 'Lumetra5.2', bar: 'immersive', background: '#f5f5f5', page: LaunchPage },
}
