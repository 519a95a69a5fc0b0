// `npm run bench`: the production build on a mid-range phone, as medians over interleaved runs.
// The figures are to look at and work on; nothing fails here. RUNS sets their number, and an argument
// (home, store, scroll, posts, like, link, post, walk) picks one part.
import { chromium } from '@playwright/test'
import { build } from 'vite'
import { changeModules, HOMES } from '../demo/home/pages'
import { appLink } from '../demo/protocol/call'
import { resetCity } from '../demo/protocol/state'
import { serveCity } from '../demo/serve'
import { largeStore, openBranches } from '../demo/stores/large'
import { ensureBrowser, findBrowser } from '../scripts/browser'
import { likePost, scrollPosts } from './feed'
import { newPhone, type Phone } from './phone'
import { openCold, openFromFeed, openSharedPost } from './post'
import { snapshot, writeStaticPage } from './staticPage'
import { walkTwice } from './walk'

/**
 * An odd number gives a true middle value; see the median.
 */
const RUNS = Number(process.env.RUNS ?? 5)
const FOLDER = '.build/bench'
/** How long a person looks at a page before tapping. */
const GLANCE = 1500

// A text of each page's content, and of the store page's frame, which stands before the server has answered.
const HOME = '甜品饮品'
const STORE = '店长推荐'
const STORE_FRAME = '邀请拼单'
const TILE = '招牌家常菜'

type Figures = Record<string, number>

/**
 * Sorts a copy, since the caller still needs its order: the first plus is read from the same
 * array. An even count gives the upper of the two middle values: 10, 20, 30, 40 has index 2 and
 * gives 30.
 */
const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)]!

ensureBrowser()
// Has to be finished before the city serves the folder it writes.
await build({ mode: 'test', logLevel: 'warn', build: { outDir: FOLDER } })
const { address, close } = await serveCity(FOLDER)
const browser = await chromium.launch({ executablePath: findBrowser() })

/** Runs the trials in turn, each on a new phone in a fresh city, and prints a column for each. */
async function compare(heading: string, trials: Record<string, (phone: Phone) => Promise<Figures>>) {
  // One list of figures for each trial, filled run by run and reduced to medians only at the end.
  const runs = new Map(Object.keys(trials).map(name => [name, [] as Figures[]]))
  // The runs are the outer loop, so two trials alternate as A, B, A, B. If the machine slows down
  // halfway, both columns bear it.
  for (let run = 0; run < RUNS; run++) {
    for (const [name, trial] of Object.entries(trials)) {
      // Trials add stores and posts or change the home page, and the next one must not start with
      // that.
      resetCity()
      const phone = await newPhone(browser)
      runs.get(name)!.push(await trial(phone))
      await phone.close()
    }
  }
  const table: Record<string, Figures> = {}
  for (const [name, results] of runs) {
    // The row names come from the first run, so a trial has to return the same names each time. A
    // row that two trials share gets a column from each.
    for (const row of Object.keys(results[0]!))
      table[row] = { ...table[row], [name]: Math.round(median(results.map(figures => figures[row]!))) }
  }
  console.log(`\n${heading}`)
  console.table(table)
}

/**
 * Opens a page at the path and goes ten times into the store and back. The static page and the app
 * both go through it, so their columns can be compared row by row.
 */
const browse = (path: string) => async (phone: Phone) => {
  const firstContent = await phone.open(address + path, HOME)
  const bytes = await phone.probe<number>('bytesBy', firstContent)
  const rounds = []
  for (let round = 0; round < 10; round++) {
    // Round 0 is falsy and so gets the long glance; the nine later ones wait 300 ms.
    await phone.page.waitForTimeout(round ? 300 : GLANCE)
    // The frame's text may come well before the content's, but the tap returns only when both are
    // shown, so going back never interrupts a store that is still loading.
    const [inPlace, filled] = await phone.tap(TILE, STORE_FRAME, STORE)
    await phone.page.waitForTimeout(300)
    const [back] = await phone.tap('返回', HOME)
    rounds.push({ inPlace, filled: filled!, back })
  }
  // The first tap stands apart, because a median would hide what only the first visit costs. The
  // later figures are the middle one of nine.
  const [first, ...later] = rounds
  return {
    'KB before first content (goal 60)': bytes / 1000,
    'first content, ms (goal: twice the static page)': firstContent,
    'first tap: page in place, ms (goal 150)': first!.inPlace,
    'first tap: with the server’s content, ms': first!.filled,
    'later taps: page in place, ms (goal 100)': median(later.map(round => round.inPlace)),
    'later taps: with the server’s content, ms (goal 250)': median(later.map(round => round.filled)),
    'back, ms': median(rounds.map(round => round.back)),
    'heap after ten rounds, KB': (await phone.heap()) / 1000,
  }
}

const shop = (products: number) => async (phone: Phone) => {
  const route = `/waimai/pages/shop/shop?shop_id=${largeStore(products).id}`
  // Puts a single tile under the known name on the home page, leading to the large store, so that
  // the tap below finds it. It must be set before the page is opened.
  changeModules(HOMES.city, 'activity', call => ({
    content: [{ title: TILE, advlink: appLink(call, route) }],
  }))
  await phone.open(address, HOME)
  await phone.page.waitForTimeout(GLANCE)
  const [firstRows] = await phone.tap(TILE, '1号牛肉面')
  // Has to be asked before the next tap, which overwrites the moment the probe counts from.
  const answered = await phone.probe<number>('answerAfterTap', 'shop/detail')
  const taps = []
  // The total expected after each plus, in order. The steps are 9, 9, 9, 4 and 9, so the fourth
  // plus must bring 31.00, not 36.00. If the store's prices change, these must follow, or the tap
  // waits in vain and throws.
  for (const total of ['9.00', '18.00', '27.00', '31.00', '40.00']) {
    await phone.page.waitForTimeout(500)
    taps.push(...(await phone.tap('添加1号牛肉面', `￥${total}`)))
  }
  return {
    'first rows, ms (goal: the same)': firstRows,
    'of that, until the whole menu has arrived': answered,
    'first plus: new total, ms (goal 50)': taps[0]!,
    'later plus: new total, ms (goal 50)': median(taps.slice(1)),
  }
}

async function scroll(phone: Phone) {
  // The branches must exist before the page loads its list; the probe throws if the list ends
  // without the thousandth.
  openBranches(1000)
  await phone.open(address, HOME)
  await phone.page.waitForTimeout(GLANCE)
  return frameFigures(await phone.probe<number[]>('scrollTo', '1000号店', 100))
}

/**
 * Frames are rounded before they are held against the goal: 50.4 ms counts as 50 and passes, 50.6
 * ms counts as 51 and is over.
 */
function frameFigures(frames: number[]) {
  return {
    frames: frames.length,
    'usual frame, ms': median(frames),
    'longest frame, ms (goal 50)': Math.max(...frames),
    'frames over 50 ms': frames.filter(frame => Math.round(frame) > 50).length,
  }
}

const parts = {
  // Makes the static page out of the running app on an unslowed phone, then compares the two. The
  // files land in the served folder, so the same address reaches both.
  async home() {
    const phone = await newPhone(browser, { slow: false })
    await phone.open(address, HOME)
    await phone.page.waitForTimeout(GLANCE)
    // Taken before the tap, while the home page is still the one on top.
    const home = await snapshot(phone.page)
    await phone.tap(TILE, STORE)
    writeStaticPage(FOLDER, home, await snapshot(phone.page))
    await phone.close()
    await compare('From the home page into a store', { static: browse('static.html'), app: browse('') })
  },
  link: () => compare('A shared link', { home: openCold(address, HOME), post: openSharedPost(address) }),
  post: () => compare('From a list into a post', { app: openFromFeed(address) }),
  store: () => compare('A store’s menu', { '20 products': shop(20), '1,000 products': shop(1000) }),
  scroll: () =>
    compare('Scrolling through 1,000 stores of the home page’s list, 100 px a frame', { app: scroll }),
  // The posts' trial returns bare frame lengths, which become figures here.
  posts: () =>
    compare('Scrolling through 1,000 posts, 100 px a frame', {
      app: async phone => frameFigures(await scrollPosts(phone, address)),
    }),
  like: () => compare('Liking a post in a list', { app: phone => likePost(phone, address) }),
  walk: () => compare('Through thirty pages and back home, twice', { app: walkTwice(address, HOME) }),
}

// Without an argument the name is compared with itself, so each part runs; an unknown argument
// runs none. They are awaited one by one, so that two parts never share the processor while
// measuring.
for (const [name, part] of Object.entries(parts)) if ((process.argv[2] ?? name) === name) await part()
await browser.close()
close()
