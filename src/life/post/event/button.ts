// What an event's sign-up button says and does.
import { count, isId, isOn, type Loose } from '@/service/loose'

export interface LifeSignLog {
  /** 0 stands for no sign-up. */
  log_id?: Loose
  face?: string
  nickname?: string
  mobile?: string
  time_label?: string
}

interface Event {
  is_lz?: Loose
  end_time_label?: Loose
  huodong_count?: Loose
  huodong_log?: LifeSignLog | ''
  loadedAt: number
}

interface SignUpButton {
  label: string
  isGrey?: true
  opens?: 'form' | 'list'
}

/** Whether sign-up had closed when the event was loaded. Without a deadline it stays open. */
export function hasEnded({ end_time_label, loadedAt }: Event) {
  const deadline = count(end_time_label)
  return deadline > 0 && deadline <= loadedAt
}

export function signUpButton(event: Event): SignUpButton {
  const isAuthor = isOn(event.is_lz)
  if (hasEnded(event)) return { label: '报名已结束', isGrey: true, opens: isAuthor ? 'list' : undefined }
  if (isAuthor) return { label: `${count(event.huodong_count)}人报名`, opens: 'list' }
  if (event.huodong_log && isId(event.huodong_log.log_id)) return { label: '您已报名该活动', isGrey: true }
  return { label: '我要报名', opens: 'form' }
}
