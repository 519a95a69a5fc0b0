import { expect, test } from 'vitest'
import { sanitise } from './sanitise'

test.each([
  ['<p style="color:red">好<b>吃</b></p>', '<p style="color:red">好<b>吃</b></p>'],
  ['<img src="a.png" onerror="steal()"><script>steal()</script>', '<img src="a.png">'],
  ['<a href="javascript:steal()">a</a><a href="#/pages/payment/pay">b</a>', '<a>a</a><a>b</a>'],
  ['<a href="https://example.com/">a</a>', '<a href="https://example.com/">a</a>'],
  [
    '<img src="data:image/svg+xml,<svg/>"><img src="ftp://a/b.png"><img src="https://a/b.png">',
    '<img src="https://a/b.png">',
  ],
  ['<video src="a.webm" autoplay></video>', '<video src="a.webm" preload="none"></video>'],
  ['<p class="backdrop">a</p><style>*{}</style><form><input></form><iframe></iframe>', '<p>a</p>'],
])('%s', (markup, drawn) => {
  const box = document.createElement('div')
  box.append(sanitise(markup))
  expect(box.innerHTML).toBe(drawn)
})
