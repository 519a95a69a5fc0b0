import { call } from '@/service/client'
import type { MemberAddr } from './address'
import type { AddressForm } from './form'

export type AddressId = Pick<MemberAddr, 'addr_id'>
export type Addresses = { items?: MemberAddr[] }

export const ucenterAddress = call<void, Addresses>('client/member/addr/index')
export const orderAddr = call<{ shop_id: string }, Addresses>('client/member/addr/orderAddr')
export const ucenterAddressDetail = call<AddressId, { detail?: MemberAddr }>('client/member/addr/detail')
export const ucenterAddressAdd = call<AddressForm>('client/member/addr/create', { personal: true })
export const ucenterAddressEdit = call<AddressId & AddressForm>('client/member/addr/update', {
  personal: true,
})
export const ucenterAddressDel = call<AddressId>('client/member/addr/delete', { changes: true })
