// Builders that keep the city's micro pages short.
import { articles, newsRecord } from '../life/news'
import { heading, picture, poster } from '../pictures/address'
import { appLink, type Call } from '../protocol/call'

/**
 * The module field names the kind, and changeModules matches on it. The other fields are unknown
 * to the compiler, so a misspelt one still compiles.
 */
export type Module = { module: string } & Record<string, unknown>

/** A page's modules, as they are for whoever asks. */
export type Page = (call: Call) => Module[]

/**
 * It lives here because headlines below needs it and lifeHomes already imports this file.
 */
export const LIFE_HOME = '126'

/**
 * These three give plain routes; the builders below turn them into links with appLink.
 */
export const toStore = (id: number) => `/waimai/pages/shop/shop?shop_id=${id}`
/**
 * Without a category the parameter stays in the route with an empty value. A category 0 would be
 * kept, as ?? replaces just null and undefined.
 */
export const toStoreList = (cateId?: number) => `/waimai/pages/shopList/shopList?cate_id=${cateId ?? ''}`
/**
 * Takes numbers; the string ids of the life homes go through toShell.
 */
export const toChannel = (id: number) => `/pages/index/allchannel?id=${id}`

/** A picture that leads to a route. */
export type Advert = [title: string, line: string, subject: string, hue: number, route: string]
export type Category = [title: string, subject: string, hue: number, route: string]

/**
 * Ids are positions counted from 1, as strings, so moving an entry changes its id. An empty route
 * stays an empty advlink and never reaches appLink.
 */
const entry = (call: Call, index: number, title: string, banner: string, route: string) => ({
  id: String(index + 1),
  title,
  banner,
  advlink: route && appLink(call, route),
})

/**
 * Heights for posters 702 wide. The keys are also the layouts that banner accepts, so a new layout
 * starts with its height here.
 */
const bannerHeights = { stA: 422, stB: 600, stC: 250, stD: 750 }

/**
 * The ground is white unless the caller spreads the result and sets another, as campusHome does.
 */
export const banner = (call: Call, adverts: Advert[], layout: keyof typeof bannerHeights = 'stC') => ({
  module: 'banner',
  default: layout,
  banner_lunbo: 'show',
  background_color: 'ffffff',
  content: adverts.map(([title, line, subject, hue, route], index) => {
    // The default stC gives 702 by 250, stD 702 by 750.
    const size = { width: 702, height: bannerHeights[layout] }
    return entry(call, index, title, poster(subject, { title, line, hue, ...size }), route)
  }),
})

/** A banner of one picture that keeps still. Its link is the module's own. */
export const stillBanner = (call: Call, advert: Advert) => ({
  ...banner(call, [advert]),
  banner_lunbo: 'hide',
  advlink: appLink(call, advert[4]),
})

/**
 * Uses picture, not poster: an icon carries no words, and its title travels in the entry instead.
 */
export const categories = (call: Call, layout: 'four' | 'five', icons: Category[]) => ({
  module: 'cate',
  default: layout,
  background_color: 'ffffff',
  content: icons.map(([title, subject, hue, route], index) =>
    entry(call, index, title, picture(subject, hue), route),
  ),
})

/**
 * Widths add up to one row: two halves of 346 and a gap of 10 make 702, as do four tiles of 168
 * with three such gaps.
 */
const WIDE = { width: 702, height: 225 }
const HALF = { width: 346, height: 208 }

/** The size of a layout's tile, by its place. */
const tileSizes = {
  stA: () => ({ width: 240, height: 320 }),
  stB: () => ({ width: 227, height: 137 }),
  // The first tile is 426 high, which equals two halves of 208 with 10 between them.
  stC: (place: number) => (place ? HALF : { width: 346, height: 426 }),
  stD: () => HALF,
  // Place 0 is wide and place 1 a half; from place 2 on the lookup gives undefined and the small
  // size steps in.
  stE: (place: number) => [WIDE, HALF][place] ?? { width: 168, height: 209 },
  // With the city home's six adverts, places 0 and 1 are halves and 2 to 5 are small.
  stF: (place: number) => (place < 2 ? HALF : { width: 168, height: 202 }),
  stG: () => WIDE,
  stH: () => ({ width: 207, height: 145 }),
  stI: () => HALF,
}

/**
 * The order is that of heading's parameters, so the tuple can be spread into it. An Advert starts
 * with its title instead, so the two don't interchange.
 */
export type Title = [subject: string, title: string, line: string]

/** A title by itself, over the module that follows. */
export const titleOnly = (words: Title) => ({
  module: 'activity',
  default: 'stB',
  title: { title: words[1], banner: heading(...words), advlink: '' },
  content: [],
})

/**
 * Keeps the module name and title of titleOnly and replaces its layout and empty content, so the
 * spread must come first. An advert's position picks its size, so reordering adverts also resizes
 * their posters.
 */
export const tiles = (call: Call, layout: keyof typeof tileSizes, words: Title, adverts: Advert[]) => ({
  ...titleOnly(words),
  default: layout,
  content: adverts.map(([title, line, subject, hue, route], index) =>
    entry(
      call,
      index,
      title,
      poster(subject, { title, line, hue, tone: 'soft', ...tileSizes[layout](index) }),
      route,
    ),
  ),
})

/**
 * The route goes to appLink unconditionally, with no exception for an empty one as in entry.
 */
export const notice = (call: Call, title: string, route: string) => ({
  module: 'gonggao',
  open: '1',
  gonggao: { title, link: appLink(call, route) },
})

/**
 * Built once, as this file loads, from the first six articles in their order at that moment. Pages
 * share the object, so one that needs another field spreads it into a copy.
 */
export const headlines = {
  module: 'newstuijian',
  background_color: 'ffffff',
  title: { photo: picture('rolled-up-newspaper', 210) },
  micropage_id: LIFE_HOME,
  items: articles()
    .slice(0, 6)
    .map(newsRecord)
    .map(({ id, news_id, title }) => ({ id, news_id, title })),
}

export const ticker = { module: 'barrage', open: '1', show_face: '1' }

/** The bar of a page that is opened by its id. */
export const bar = (call: Call, name: string, route: string, subject: string) => ({
  module: 'headerother',
  background_color: 'ffffff',
  back: { button: '1', photo: '' },
  search: { box: '0' },
  title: { name, color: '1f2024' },
  share: {
    button: '1',
    photo: '',
    info: `青澜市 · ${name}`,
    banner: picture(subject),
    link: appLink(call, route),
  },
})
