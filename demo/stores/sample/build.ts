// Builders that keep the sample stores short: they hand out the ids and fill in what is usual.
// Store 1 gets the products 10001, 10002 …; product 10001 the specs 100011, 100012 …
import { picture, poster, type Poster } from '../../pictures/address'
import { now } from '../../protocol/state'
import type { Product, Review, Section, Spec, Store } from '../records'

interface Extras extends Pick<Product, 'must' | 'hot' | 'recommended'> {
  /** Name, price and stock of each spec. */
  specs?: [string, number, number?][]
  /** The same of specs that have been switched off. */
  formerSpecs?: [string, number, number?][]
  /**
   * Name of the choice to its values; `product` turns each entry into a `key` and `val` pair.
   */
  attributes?: Record<string, string[]>
  /**
   * For an item without specs. Left out it means no limit, while 0 means sold out.
   */
  stock?: number
  /**
   * Overrides the store's usual fee. 0 counts as given, so such an item is packed for free.
   */
  packing?: number
  /** The price before the discount. */
  was?: number
  /** Its price as an add-on at checkout. */
  addOn?: number
}

export const item = (
  title: string,
  subject: string,
  price: number,
  sales: number,
  intro: string,
  extras: Extras = {},
) => ({ title, subject, price, sales, intro, ...extras })

type Item = ReturnType<typeof item>

/** Sections by title; in a market a section may hold sections in turn. */
interface Menu {
  /**
   * An array holds goods and an object holds sub-sections; `layOut` tells the two apart by that
   * alone.
   */
  [title: string]: Item[] | Menu
}

/**
 * Turns a sketched item into a full product. What only the builder needs is taken out first, so
 * that `rest` carries just the fields a product has too.
 */
function product(id: number, sectionIds: number[], given: Item, usualPacking: number): Product {
  const {
    subject,
    price,
    was,
    stock,
    packing = usualPacking,
    specs = [],
    formerSpecs = [],
    attributes = {},
    addOn,
    ...rest
  } = given
  // `was` and the packing fee hold for the whole item, so all its specs share them. Without `was`
  // the old price equals the price, which means no discount.
  const spec = (id: number, name: string, price: number, stock?: number): Spec => ({
    id,
    name,
    price,
    oldPrice: was ?? price,
    packing,
    stock,
  })
  // Specs are numbered from 1 behind the product's id: the second row of product 10002 gets 10002
  // * 10 + 1 + 1 = 100022.
  const specsFrom = (rows: typeof specs) => rows.map((row, at) => spec(id * 10 + at + 1, ...row))
  // An item without rows still gets one spec, with id 0, its own price and its own stock.
  // `productView` reads that 0 as having no choice of specs. Once there are rows, the price and
  // stock of the specs come from the rows alone.
  const [first = spec(0, '', price, stock), ...others] = specsFrom(specs)
  // The discount is worded as a rate when the price is a whole percentage of the old one: 900 of
  // 1500 is 60%, so 'rate', while 1690 of 2200 leaves a remainder, so 'cut'. Good and bad votes
  // follow from sales and id, so they stay the same on every start: product 10001 with 1286 sales
  // gets 1286 / 8, rounded to 161, and 1286 / 350, cut to 3.
  return {
    ...rest,
    id,
    sectionIds,
    photo: picture(subject),
    specs: [first, ...others],
    formerSpecs: specsFrom(formerSpecs),
    attributes: Object.entries(attributes).map(([key, val]) => ({ key, val })),
    discount: was ? ((price * 100) % was ? 'cut' : 'rate') : undefined,
    good: Math.round(rest.sales / (7 + (id % 5))),
    bad: Math.floor(rest.sales / (150 + (id % 7) * 40)),
  }
}

/**
 * Walks the menu once. `sectionsOf` returns the tree and on its way fills `products` and `addOns`,
 * which therefore follow the menu's order.
 */
function layOut(storeId: number, menu: Menu, packing: number) {
  const products: Product[] = []
  const addOns: Store['addOns'] = []
  let sectionId = storeId * 100

  const sectionsOf = (menu: Menu, above: number[]): Section[] =>
    Object.entries(menu).map(([title, content]) => {
      // Counted before going deeper, so a section's number comes before those of its children. One
      // counter serves all levels: in store 2 the first section is 201 and its first sub-section
      // 202.
      const id = ++sectionId
      if (!Array.isArray(content)) return { id, title, children: sectionsOf(content, [...above, id]) }
      for (const given of content) {
        // The count runs on across sections, and is read before the push: store 1 starts at 10001.
        // Putting an item in the middle of a menu shifts the ids of all that follow.
        const made = product(storeId * 10_000 + products.length + 1, [...above, id], given, packing)
        products.push(made)
        // The add-on holds the same object as the menu, so a change to the product's stock shows
        // in both places.
        if (given.addOn) addOns.push({ product: made, price: given.addOn })
      }
      return { id, title, children: [] }
    })

  return { sections: sectionsOf(menu, []), products, addOns }
}

const reviewers = [
  ['爱吃的橘猫', 'cat-face'],
  ['苏***晴', 'woman-light'],
  ['加班的阿哲', 'man-technologist-light'],
  ['匿名用户', 'panda'],
  ['桂花巷老王', 'old-man-light'],
  ['一颗小汤圆', 'rabbit-face'],
  ['李***然', 'man-light'],
  ['豆豆妈', 'woman-curly-hair-light'],
  ['夜跑的狐狸', 'fox'],
] as const

/** Score, words, subjects of the pictures, and the store's reply. */
type Opinion = [number, string, string[]?, string?]

/**
 * Everything the opinion does not say is derived from the store's id and the review's place in the
 * list.
 */
function review(storeId: number, [score, content, subjects = [], reply]: Opinion, at: number): Review {
  // Starting at the store's id gives neighbouring stores different first reviewers. Names repeat
  // after nine reviews.
  const [nickname, face] = reviewers[(storeId + at) % reviewers.length]!
  // In seconds. Store 1's first review is 6 hours old and each further one 41 hours older, which
  // keeps the list newest first as `Store` demands.
  const time = now() - (at * 41 + 5 + storeId) * 3600
  // Every second review rates the delivery one point above the food, but never over 5. Scores of 3
  // and less come with a slow delivery of 50 minutes; better ones cycle through 20, 30 and 40.
  return {
    nickname,
    face: picture(face, (at * 70 + 200) % 360),
    time,
    score,
    deliveryScore: Math.min(5, score + (at % 2)),
    minutes: score > 3 ? 20 + (at % 3) * 10 : 50,
    content,
    photos: subjects.map(subject => picture(subject)),
    reply: reply ? { text: reply, time: time + 2 * 3600 } : undefined,
  }
}

/**
 * What a sketch must state itself, since no default would fit. All other fields may be left out.
 */
type Told =
  'id' | 'title' | 'notice' | 'categoryId' | 'address' | 'position' | 'minimum' | 'delivery' | 'orders'

interface Sketch extends Pick<Store, Told>, Partial<Omit<Store, Told | 'adverts' | 'reviews'>> {
  logo: string
  menu: Menu
  /** The packing fee of every item that names none. */
  packing?: number
  /** Subject, words, and which goods the advert leads to. */
  adverts?: [string, Poster, (product: Product) => unknown][]
  reviews?: Opinion[]
}

/**
 * The order of the spreads matters: the defaults come first, so that the sketch can override them,
 * and the goods built from the menu come last. Adverts choose among the finished products, so
 * their tests can ask for fields like `discount` that an item does not have.
 */
export function store({ menu, packing = 1_00, adverts = [], reviews = [], ...told }: Sketch): Store {
  const { id } = told
  const goods = layOut(id, menu, packing)
  return {
    phone: `0500-8800${String(id).padStart(4, '0')}`,
    album: [picture('cook-light'), ...goods.products.slice(0, 5).map(({ photo }) => photo)],
    open: true,
    hours: [{ stime: '00:00', ltime: '23:59' }],
    isNew: false,
    pickUp: false,
    cashOnDelivery: false,
    quickRefund: false,
    tiers: [],
    quota: 0,
    coupons: [],
    market: false,
    customers: new Set(),
    ...told,
    ...goods,
    adverts: adverts.map(([subject, words, leadsTo], at) => ({
      id: id * 10 + at + 1,
      photo: poster(subject, { height: 200, ...words }),
      products: goods.products.filter(leadsTo),
    })),
    reviews: reviews.map((opinion, at) => review(id, opinion, at)),
  }
}
