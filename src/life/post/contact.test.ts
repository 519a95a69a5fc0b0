import { beforeEach, expect, test, vi } from 'vitest'
import { toast } from '@/kit/notices/toast'
import { makePhoneCall } from '@/kit/platform'
import { openChat } from '../routes'
import { lmtinflifemessagesend } from './calls'
import { callPhone, jumpChat } from './contact'

vi.mock('@/kit/notices/toast')
vi.mock('@/kit/platform')
vi.mock('../routes')
vi.mock('./calls')
beforeEach(() => void vi.clearAllMocks())

test('nobody greets themselves', async () => {
  await jumpChat({ is_lz: '1', uid: 1, title: '店员' })
  expect(toast).toHaveBeenCalledExactlyOnceWith('您不可以跟自己聊天哦')
  expect(lmtinflifemessagesend).not.toHaveBeenCalled()
  expect(openChat).not.toHaveBeenCalled()
})

test('a home hands on even an empty number, and a job does not', () => {
  callPhone({ from: 'job', mobile: '' })
  expect(makePhoneCall).not.toHaveBeenCalled()
  callPhone({ from: 'house' })
  expect(makePhoneCall).toHaveBeenCalledExactlyOnceWith('')
})
