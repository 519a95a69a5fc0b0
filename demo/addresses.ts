// The members' delivery addresses: one set for the address book, the position page and the checkout.
import { intoCity, metresBetween, places, type Point } from './map/places'
import { Answer, field, refuse, signedIn, type Call, type Calls } from './protocol/call'
import type { Member } from './protocol/member'
import { state } from './protocol/state'
import type { Store } from './stores/records'
import { storeOf } from './stores/stores'

export interface Address extends Point {
  addr_id: number
  uid: number
  contact: string
  mobile: string
  addr: string
  house: string
  /** 1 home, 2 company, 3 school, 4 other. */
  type: number
}

/**
 * The name must be among the city's places; a misspelt one throws as soon as the samples are made.
 */
function placed(name: string) {
  const { district, address, lng, lat } = places.find(place => place.name === name)!
  return { addr: district + address + name, lng, lat }
}

const lin = { uid: 1, contact: '林小满', mobile: '13800000001' }
const zhou = { uid: 2, contact: '周远山', mobile: '13800000002' }

/**
 * A function, so that each call builds new objects: edits to the city's addresses cannot reach the
 * samples that a reset or a test starts from.
 */
export const sampleAddresses = (): [Address, ...Address[]] => [
  { addr_id: 1, ...lin, ...placed('梧桐里小区'), house: '3栋502室', type: 1 },
  { addr_id: 2, ...lin, ...placed('云杉大厦'), house: 'A座904室', type: 2 },
  { addr_id: 3, ...lin, ...placed('白鹭山度假村'), house: '听松楼208', type: 4 },
  { addr_id: 4, ...zhou, ...placed('桂花新村'), house: '12栋101室', type: 1 },
]

export const addresses = state<Address[]>(sampleAddresses)

// Never used twice, so that a page that still holds a deleted id cannot order to another address.
const ids = state(() => ({ last: sampleAddresses().length }))

export const addressesOf = (member: Member) => addresses().filter(({ uid }) => uid === member.uid)

/**
 * The edge counts as inside: with a radius of 3000, an address exactly 3000 m away is delivered
 * to.
 */
export const delivers = (store: Store, address: Point) =>
  metresBetween(store.position, intoCity(address)) <= store.delivery.radius

/** The caller's own address that the call names by `addr_id`. */
export const addressOf = (call: Call) =>
  addressesOf(signedIn(call)).find(({ addr_id }) => addr_id === Number(field(call, 'addr_id'))) ??
  refuse('地址不存在或已删除')

/**
 * Leaves out the owner's uid and turns each value into text, so type 1 goes out as "1".
 */
export const addressRecord = ({ uid, ...address }: Address) =>
  Object.fromEntries(Object.entries(address).map(([name, value]) => [name, String(value)]))

/**
 * Checks the fields one after another, and the first that fails decides the message. Nothing is
 * stored here, so a refused form changes nothing.
 */
function formOf(call: Call) {
  const filled = (name: string, ifEmpty: string) => field(call, name).trim() || refuse(ifEmpty)
  // An empty field becomes 0 and a word becomes NaN; both are falsy and refused.
  const degrees = (name: string) => Number(field(call, name)) || refuse('请选择所在地址')

  const contact = filled('contact', '请填写收货人')
  const mobile = filled('mobile', '请填写手机号')
  // Eleven digits, with 3 to 9 in second place: 13700000000 passes, 12700000000 does not.
  if (!/^1[3-9]\d{9}$/.test(mobile)) refuse('手机号格式不正确')
  const place = { addr: filled('addr', '请选择所在地址'), lng: degrees('lng'), lat: degrees('lat') }
  const house = filled('house', '请填写楼号门牌号')
  // An empty or unreadable type becomes 4, other.
  return { contact, mobile, ...place, house, type: Number(field(call, 'type')) || 4 }
}

export const addressCalls: Calls = {
  'client/member/addr/index': call => ({ items: addressesOf(signedIn(call)).map(addressRecord) }),

  'client/member/addr/orderAddr'(call) {
    const own = addressesOf(signedIn(call))
    const store = storeOf(call)
    return { items: own.map(one => ({ ...addressRecord(one), is_in: delivers(store, one) ? '1' : '0' })) }
  },

  'client/member/addr/detail': call => ({ detail: addressRecord(addressOf(call)) }),

  'client/member/addr/create'(call) {
    // The form is checked before the counter moves, so a refused one uses up no id. After the four
    // samples, the first new address gets 5.
    const address = { uid: signedIn(call).uid, ...formOf(call), addr_id: ++ids().last }
    addresses().push(address)
    return new Answer({ message: '添加成功', data: { addr_id: String(address.addr_id) } })
  },

  'client/member/addr/update'(call) {
    // The address is looked up first, so another member's id is refused before the form is read.
    // The form carries neither addr_id nor uid, so both stay as they were.
    Object.assign(addressOf(call), formOf(call))
    return new Answer({ message: '修改成功' })
  },

  'client/member/addr/delete'(call) {
    // addressOf gives the stored object itself or refuses, so indexOf finds it. With a copy it
    // would give -1, and splice would remove the last address instead.
    addresses().splice(addresses().indexOf(addressOf(call)), 1)
    return new Answer({ message: '删除成功' })
  },
}
