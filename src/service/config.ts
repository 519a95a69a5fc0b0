import { reactive } from 'vue'
import { settings } from '@/kit/settings'
import { CLIENT_OS } from './envelope'

/** A place. Its coordinates stay as they came: numbers from the phone, texts from the map and the address book. */
export interface Position {
  lng: number | string
  lat: number | string
  address: string
}

/** What the server has read in a grant of the outside account's provider. */
export type OutsideUser = Partial<
  Record<'unionId' | 'openId' | 'nickName' | 'avatarUrl' | 'purePhoneNumber', string>
>

/** What the client knows for one run of the app. `position.ts` alone writes the position. */
export const __CFG = reactive({
  TOKEN: '',
  ...({ lng: '', lat: '', address: '' } as Position),
  UxLocation: { lng: '', lat: '', address: '' } as Position,
  CLIENT_OS,
  wx_unionid: '',
  wx_openid: '',
  wx_info: {} as OutsideUser,
})

export const apilink: string = settings.site
