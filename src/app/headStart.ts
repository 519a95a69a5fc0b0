// Stands in the page's head as a script of its own. On the two addresses that people arrive at, the home page and a
// shared post, it finds the position and asks just what the page would, so that the answer is there when the app is.
// All that it imports is in the HTML: no Vue here.
import { keepForApp } from '@/kit/headStart'
import { fetchFile } from '@/kit/lateFiles'
import { getFix, PATIENCE } from '@/kit/maps/fix'
import type { Endpoint } from '@/service/endpoints'
import { currentToken, formOf, send } from '@/service/envelope'
import './lostFiles'
import './plainAddress'

/** The build puts in the files that these need beside the first bundle. */
declare const FILES: { pageList: string[]; postPage: string[] }

function ask(endpoint: Endpoint, record: object, position = {}) {
  const request = { endpoint, record, token: currentToken(), ...position }
  void keepForApp(endpoint, formOf(request), send(request))
}

const askFromHere = (endpoint: Endpoint, record = {}) =>
  keepForApp('fix', '', getFix(PATIENCE)).then(
    fix => ask(endpoint, record, fix),
    () => ask(endpoint, record),
  )

/** Behind the first bundle, which the rest of the head is about to ask for. */
const fetchAhead = (files: string[]) => setTimeout(() => files.forEach(file => prepare(file).catch(() => {})))

/** The link has the browser compile the file. It comes second, since it remembers a failure too. */
async function prepare(file: string) {
  const { href } = new URL(file, location.href)
  await fetchFile(href)
  document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href }))
}

const [path = '', search] = location.hash.slice(1).split('?')
const { life_id, news_id } = Object.fromEntries(new URLSearchParams(search))

if (['', '/', '/pages/index/index'].includes(path)) void askFromHere('client/index/index')
else fetchAhead(FILES.pageList)

if (path === '/lifes/pages/postdetails/postdetails') {
  if (Number(life_id) > 0) void askFromHere('life/life/detail', { life_id })
  else if (Number(news_id) > 0) ask('news/news/detail', { news_id })
  fetchAhead(FILES.postPage)
}
