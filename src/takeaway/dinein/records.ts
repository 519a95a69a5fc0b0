// Tables, the menu at a table and the orders placed there, as the server sends them. Amounts are yuan.
import type { Id, Loose } from '@/service/loose'
import type { MenuCategory, ShopContext } from '../store/records'

export interface DineinDesk {
  desk_id: Id
  title: string
  /** Guests are eating there. */
  is_people?: Loose
  /** The usual number of diners. */
  people_number?: Loose
}

export interface DineinShopDetail extends Pick<ShopContext, 'title' | 'quota' | 'have_must'> {
  items?: MenuCategory[]
}

/** Where the guest sits. */
export interface Table {
  shop_id: string
  desk_id: string
}

/** What an order needs beside the cart: the number of diners, as it was picked or typed, and the note. */
export interface Party {
  people_number: Loose
  intro: string
}

export interface DineinOrder extends Partial<Party> {
  order_id?: Id
  /** 0 and 2 are open, 8 is finished, -1 cancelled. */
  order_status?: Loose
  order_status_label?: string
  order_status_warning?: string
  pay_status?: Loose
  /** Must be on for the order's own page to offer payment. */
  aide_order_status?: Loose
  show_btn?: { cancel?: Loose; pay?: Loose; add?: Loose }
  shop_id?: Id
  shop_title?: string
  products?: { product_title?: string; product_number?: Loose; product_price?: Loose }[]
  /** Portions over all dishes. */
  product_number?: Loose
  amount?: Loose
  dateline?: Loose
  /** The table's name. */
  desk?: string
}
