// Who the user is to the outside account's provider. Only the server can read what the provider grants.
import { canUse, plugins, type GrantKind } from '@/host/bridge'
import { write } from '@/kit/storage'
import { __CFG, type OutsideUser } from '@/service/config'
import { text } from '@/service/loose'
import { wxappendata, type Identity } from './calls'

/** Gives nothing without a one-time code. A declined grant is sent too, and the server decides. */
export async function askProvider(kind: GrantKind) {
  if (!canUse('providerLogin')) return
  const grant = await plugins.providerGrant(kind).catch(() => undefined)
  const code = await plugins.providerLogin('weixin').catch(() => '')
  if (code) return wxappendata({ endata: grant?.encryptedData, iv: grant?.iv, code })
}

export function keepIdentity(user: OutsideUser) {
  Object.assign(__CFG, { wx_unionid: text(user.unionId), wx_openid: text(user.openId), wx_info: user })
  write('unionid', __CFG.wx_unionid)
  write('wx_openid', __CFG.wx_openid)
  write('wx_info', user)
}

/** The one that was kept in this run of the app. */
export const identity = (): Identity => ({
  wx_unionid: __CFG.wx_unionid,
  wx_openid: __CFG.wx_openid,
  wx_nickname: __CFG.wx_info.nickName,
  wx_headimgurl: __CFG.wx_info.avatarUrl,
})
