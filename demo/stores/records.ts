// A takeaway store, as the city itself keeps it. All money is in cents.
import type { Point } from '../map/places'

/** What is priced and kept in stock. A product without a choice of specs has one, with id 0 and no name. */
export interface Spec {
  id: number
  name: string
  price: number
  /** Before the discount; the price itself when there is none. */
  oldPrice: number
  packing: number
  /** Without it the kitchen never runs out. */
  stock?: number
}

export interface Product {
  id: number
  /** Its section of the menu, and in a market the sub-section after that. */
  sectionIds: number[]
  title: string
  intro: string
  photo: string
  specs: [Spec, ...Spec[]]
  /** Specs that have been switched off. The app is still sent them. */
  formerSpecs: Spec[]
  /** Free choices such as spice. One value of each is chosen. */
  attributes: { key: string; val: string[] }[]
  /** How the discount is worded: "7.5折" or "减5元". */
  discount?: 'rate' | 'cut'
  /** Where a store has such goods, every order holds one of them. */
  must?: boolean
  hot?: boolean
  recommended?: boolean
  sales: number
  good: number
  bad: number
}

export interface Section {
  id: number
  title: string
  children: Section[]
}

/** So much off an order that reaches the minimum. */
interface Reduction {
  minimum: number
  amount: number
}

export interface Review {
  nickname: string
  face: string
  time: number
  /** 1 to 5. */
  score: number
  deliveryScore: number
  /** How long the delivery took. */
  minutes: number
  content: string
  photos: string[]
  reply?: { text: string; time: number }
}

export interface Store {
  id: number
  title: string
  logo: string
  notice: string
  categoryId: number
  phone: string
  address: string
  position: Point
  album: string[]

  /** Only `open` says whether the store takes orders, so that the demo works at any hour. */
  open: boolean
  hours: { stime: string; ltime: string }[]
  isNew: boolean

  /** The smallest order, measured on the old prices plus packing. */
  minimum: number
  delivery: { by: 'platform' | 'store'; fee: number; minutes: number; /** In metres. */ radius: number }
  pickUp: boolean
  cashOnDelivery: boolean
  quickRefund: boolean

  /** Full reduction, lowest tier first. An order with discounted goods gets none. */
  tiers: Reduction[]
  /** `withTiers` false: the order gets this or the full reduction, whichever is larger. */
  firstOrder?: { amount: number; withTiers: boolean }
  /** Discounted units an order may hold; the rest cost the old price. 0 is no limit. */
  quota: number
  coupons: (Reduction & { id: number; title: string })[]
  /** Goods that checkout offers at a lower price along with an order. */
  addOns: { product: Product; price: number }[]
  /** Banners over the menu, each leading to a page of its goods. */
  adverts: { id: number; photo: string; products: Product[] }[]

  /** A market's sections have sub-sections, and its goods are sent one section at a time. */
  market: boolean
  sections: Section[]
  products: Product[]

  /** Orders sold. */
  orders: number
  /** The `uid` of everyone who has ordered here. */
  customers: Set<number>
  /** Newest first. */
  reviews: Review[]
}
