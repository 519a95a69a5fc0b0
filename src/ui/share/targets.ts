// The four places to share to, in the order in which they are offered.
import IconMoments from '~icons/lucide/aperture'
import IconQq from '~icons/lucide/bell'
import IconChat from '~icons/lucide/message-circle-more'
import IconZone from '~icons/lucide/star'

export const shareTargets = [
  { label: '微信', scene: 'WXSceneSession', icon: IconChat, background: '#1fbf5f' },
  { label: 'QQ', scene: 'qq', icon: IconQq, background: '#2aa7f0' },
  { label: '朋友圈', scene: 'WXSenceTimeline', icon: IconMoments, background: '#62c443' },
  { label: '空间', scene: 'qZone', icon: IconZone, background: '#fdb52c' },
] as const
