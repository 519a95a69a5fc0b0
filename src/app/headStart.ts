// Stands in the page's head as a script of its own. On the two addresses that people arrive at, the home page and a
// shared post, it finds the position and asks just what the page would, so that the answer is there when the app is.
// All that it imports is in the HTML: no Vue here.
import { handOver } from '@/kit/headStart'
import { getFix } from '@/kit/maps/fix'
import type { Endpoint } from '@/service/endpoints'
import { currentToken, formOf, send } from '@/service/envelope'

/** The build puts in the files that the post page needs beside the first bundle. */
declare const PAGE_FILES: string[]

function ask(endpoint: Endpoint, record: object, position = {}) {
  const request = { endpoint, record, token: currentToken(), ...position }
  void handOver(endpoint, formOf(request), send(request))
}

const askFromHere = (endpoint: Endpoint, record = {}) =>
  handOver('fix', '', getFix()).then(
    fix => ask(endpoint, record, fix),
    () => ask(endpoint, record),
  )

function fetchAhead(href: string) {
  const kind = href.endsWith('.css') ? { rel: 'preload', as: 'style' } : { rel: 'modulepreload' }
  document.head.append(Object.assign(document.createElement('link'), { ...kind, href, crossOrigin: '' }))
}

const [path = '', search] = location.hash.slice(1).split('?')
const { life_id, news_id } = Object.fromEntries(new URLSearchParams(search))

if (['', '/', '/pages/index/index'].includes(path)) void askFromHere('client/index/index')

if (path === '/lifes/pages/postdetails/postdetails') {
  if (Number(life_id) > 0) void askFromHere('life/life/detail', { life_id })
  else if (Number(news_id) > 0) ask('news/news/detail', { news_id })
  // Behind the first bundle, which the rest of the head is about to ask for.
  setTimeout(() => PAGE_FILES.forEach(fetchAhead))
}
