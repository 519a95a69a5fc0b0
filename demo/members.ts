// The city's members and their sessions.
import { randomUUID } from 'node:crypto'
import { picture } from './pictures/address'
import { refuse } from './protocol/call'
import type { Member } from './protocol/member'
import { state } from './protocol/state'

/** Every sample member signs in with this. It opens nothing but the demo city. */
export const SAMPLE_PASSWORD = process.env.DEMO_PASSWORD ?? '123456'

type Sample = [uid: number, nickname: string, face: string, balance?: number, points?: number, gold?: number]

/** The two to sign in as. */
const residents: [Sample, Sample] = [
  [1, '林小满', picture('woman-light'), 2000, 860, 120],
  [2, '周远山', picture('man-light'), 50000, 3200, 20],
]
const neighbours: Sample[] = [
  [11, '桂花巷阿岚', picture('woman-curly-hair-light', 330)],
  [12, '湖边跑步的老何', picture('man-beard-light', 200)],
  [13, '图书馆常客', picture('woman-student-light', 150)],
  [14, '陈师傅', picture('man-cook-light', 30)],
  [15, '豆豆妈', picture('woman-feeding-baby-light', 10)],
  [16, '云杉小周', picture('man-technologist-light', 220)],
  [17, '种花的苏奶奶', picture('old-woman-light', 100)],
  [18, '青澜大学阿哲', picture('man-student-light', 260)],
  [19, '画画的小鹿', picture('woman-artist-light', 290)],
  [20, '修车老赵', picture('man-mechanic-light', 50)],
  [21, '房产顾问小许', picture('woman-office-worker-light', 180)],
  [22, '社区王老师', picture('woman-teacher-light', 80)],
]

const sampleMember = ([uid, nickname, face, balance = 0, points = 0, gold = 0]: Sample): Member => ({
  uid,
  nickname,
  face,
  balance,
  points,
  gold,
  mobile: String(13800000000 + uid),
  passwd: SAMPLE_PASSWORD,
})

/** Everybody in the city, whoever orders, posts or comments. */
export const members = state((): [Member, Member, ...Member[]] => [
  { ...sampleMember(residents[0]), sex: 2, wx_openid: 'o-xiaoman' },
  sampleMember(residents[1]),
  ...neighbours.map(sampleMember),
])

export const findMember = (uid: number) =>
  members().find(member => member.uid === uid) ?? refuse('用户不存在')

export const sessions = state(() => new Map<string, Member>())

export function openSession(member: Member) {
  const token = `${member.uid}-KT${randomUUID().replaceAll('-', '').toUpperCase()}`
  sessions().set(token, member)
  return token
}

/** The member behind a token. Without one it is a guest; an unknown one has ended. */
export function memberOf(token: string) {
  if (!token) return undefined
  return sessions().get(token) ?? refuse('登录已过期，请重新登录', '101')
}
