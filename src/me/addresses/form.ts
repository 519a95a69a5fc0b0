// What the address editor holds and sends. It checks nothing: the server decides what makes an address.
import type { PickedPlace } from '@/kit/maps/places'
import { count } from '@/service/loose'
import type { MemberAddr } from './address'

export type AddressForm = ReturnType<typeof formOf>

const OTHER_KIND = 4

/** The form of a stored address, or an empty one. Values stay as they came, so that they go back unchanged. */
export const formOf = (address: Partial<MemberAddr> = {}) => ({
  contact: address.contact ?? '',
  mobile: address.mobile ?? '',
  addr: address.addr ?? '',
  house: address.house ?? '',
  lng: address.lng ?? '',
  lat: address.lat ?? '',
  /** 0 while no kind is chosen. */
  type: count(address.type),
})

/** A place is its name and its point. */
export const TOGETHER: (keyof AddressForm)[] = ['addr', 'lng', 'lat']

export const placeFields = ({ address, name, longitude, latitude }: PickedPlace) => ({
  addr: address + name,
  lng: longitude,
  lat: latitude,
})

/** Only a new address gets a kind that nobody chose. */
export const asNew = (form: AddressForm) => ({ ...form, type: form.type || OTHER_KIND })
