// The fields that each family of posts asks for, and reading them from a request.
import { field, refuse, type Call } from '../../protocol/call'
import type { Family } from '../categories'

const input = (field: string, title: string, type = 'text', unit = '') => ({
  field,
  title,
  type,
  unit,
  option: [],
})
const phone = input('phone', '联系电话', 'number')
const SALARIES = ['面议', '3000-4000', '4000-6000', '6000-8000', '8000-12000', '12000以上']

/** All must be filled in, but for the picture. */
export const fixedFields: Record<Family, { field: string; title: string; type: string; option: string[] }[]> =
  {
    life: [],
    second: [input('price', '售价', 'digit', '元')],
    job: [
      input('company', '公司名称'),
      { ...input('salary', '薪资待遇', 'select'), option: SALARIES },
      input('company_addr', '公司地址', 'location'),
      phone,
    ],
    house: [
      input('apartment', '户型'),
      input('area', '面积', 'digit', '㎡'),
      input('price', '单价', 'number', '元/㎡'),
      input('xiaoqu_addr', '小区地址', 'location'),
      phone,
    ],
    community: [
      input('number', '活动人数', 'number', '人'),
      input('price', '活动费用'),
      input('hd_addr', '活动地点', 'location'),
      input('end_time', '报名截止时间', 'time'),
      input('qrcode', '群二维码', 'photo'),
    ],
  }

/**
 * The attr_id also names the request field, so "3" is read from attr_3 and must stay unique across
 * families.
 */
export const freeFields: Partial<Record<Family, { attr_id: string; title: string }[]>> = {
  second: [
    { attr_id: '1', title: '品牌' },
    { attr_id: '2', title: '新旧程度' },
  ],
  job: [{ attr_id: '3', title: '工作经验' }],
  house: [
    { attr_id: '4', title: '楼层' },
    { attr_id: '5', title: '朝向' },
  ],
  community: [{ attr_id: '6', title: '集合时间' }],
}

/**
 * Reads the family's fixed fields in their listed order and refuses at the first bad one, so the
 * author sees one message at a time. The result maps field names to trimmed text; a "life" post
 * gives an empty object.
 */
export function factsIn(call: Call, from: Family) {
  const entries = fixedFields[from].map(({ field: name, title, type }) => {
    const value = field(call, name).trim()
    const isTyped = ['text', 'number', 'digit'].includes(type)
    // The wording follows how the value is entered: typed fields ask for input, the others for a
    // choice.
    if (!value && type !== 'photo') refuse(`${isTyped ? '请输入' : '请选择'}${title}`)
    // Values stay text, so only their form is checked: "12" and "12.5" pass, "-3", "1." and ".5"
    // do not. A blank has been refused above.
    if (['number', 'digit'].includes(type) && !/^\d+(\.\d+)?$/.test(value)) refuse(`${title}格式不正确`)
    return [name, value] as const
  })
  return Object.fromEntries(entries)
}

/**
 * These are optional: blank ones are dropped, and the title is stored with the value, so a later
 * reader needs no attr_id.
 */
export const extrasIn = (call: Call, from: Family) =>
  (freeFields[from] ?? [])
    .map(({ attr_id, title }) => ({ title, value: field(call, `attr_${attr_id}`).trim() }))
    .filter(({ value }) => value)
