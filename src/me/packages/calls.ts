import { call } from '@/service/client'
import type { Loose } from '@/service/loose'
import type { MemberHongbao } from '../vouchers/records'

/** `order_id` is zero until an order has used it. */
export type PackagePacket = MemberHongbao & { order_id?: Loose }

interface HongbaoPackageInfo {
  /** The yuan saved so far. */
  sum_reduce_freight?: Loose
  packagelog?: { next_by_time?: Loose }
  hongbaos?: PackagePacket[]
  /** The package on sale; an empty list while the member holds it. */
  package?: { amount?: Loose } | []
}

/** A purchase of `limit` packets of `hb_amount` yuan each. */
interface HongbaoPackageLog {
  hb_amount?: Loose
  limit?: Loose
  dateline?: Loose
  hongbao_amount?: Loose
}

export const ucenterHongBaoPackage = call<void, HongbaoPackageInfo>('client/member/hongbaopackage/index')
export const ucenterHongBaoPackageLog = call<{ page: number }, { items?: HongbaoPackageLog[] }>(
  'client/member/hongbaopackage/packagelog',
)
