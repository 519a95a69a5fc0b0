/*
 * Runs markup through both sets of rules and looks at what would be drawn. The platform's markup
 * keeps its styling and web links, a member's is cut down to a few elements, and whatever in it is
 * not markup must survive as words. Words are compared as text content, elements as serialised
 * markup, where a literal "<" reads `&lt;`.
 */
import { expect, test } from 'vitest'
import { sanitise } from './sanitise'

function drawn(markup: string, isTrusted: boolean) {
  const box = document.createElement('div')
  box.append(sanitise(markup, isTrusted))
  return box.innerHTML
}

// `a.png` has no scheme and stays, while a picture with a scheme must be a web address. A link
// that fails the check loses only its `href`, so its words remain.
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
  ['<img name="plugintest">', '<img>'],
])('the platform’s %s', (markup, expected) => expect(drawn(markup, true)).toBe(expected))

// The 20 `<ul>` are removed before anything is parsed, so they do not count as depth. In the last
// case the quoted part passes for an attribute here, but a parser ends the tag at the first ">",
// so each "<" in it is escaped beforehand.
test.each([
  ['<p style="height:99999px">好<br><b>吃</b></p>', '<p>好<br><b>吃</b></p>'],
  ['看<a href="https://example.com/">这里</a>', '看这里'],
  ['<table height="99999"><tr><td>高</td></tr></table>', '高'],
  ['<img src="a.png" name="plugintest" vspace="99999" onerror="steal()">', '<img src="a.png">'],
  ['尺码 M<L 的那件还在吗？', '尺码 M&lt;L 的那件还在吗？'],
  ['M<L，<b>急</b> <a href="x>', 'M&lt;L，<b>急</b> &lt;a href="x&gt;'],
  ['<img alt="a<b>c" src="a.png">', '<img alt="a<b>c" src="a.png">'],
  ['<em data-v-3a377730 aria-label="官方">官方客服</em>', '<em>官方客服</em>'],
  [
    '<P>好<BR/>吃</P>5&gt;3&nbsp;&#x597d;<img src="a?b=1&lt=2">',
    '<p>好<br>吃</p>5&gt;3&nbsp;好<img src="a?b=1&amp;lt=2">',
  ],
  [`${'<ul>'.repeat(20)}好`, '好'],
  ['<img ="><p><b 1>好">', '<img>&lt;p&gt;&lt;b 1&gt;好"&gt;'],
])('a member’s %s', (markup, expected) => expect(drawn(markup, false)).toBe(expected))

// Unescaped, `&timestamp` would be read as `&times` and `tamp`. The last case is real markup, but
// its 20 nested `<em>` inside html and body lie too deep, so the whole text is shown as typed.
test.each([
  'https://x.cn/a?id=7&timestamp=17&notify=1',
  '尺码<S>、<M>和<L>都有，联系<lin@example.com>',
  '招<script>工程师，底薪8000，双休',
  '<frameset>、<TEXTAREA>、<title>、<noscript>、<svg>和<math>怎么用</title>？',
  '买<video controls>送<M "<style>">',
  'a<b, 1<2>0, a<b && c>d, <3 <!-- x --> <![CDATA[ <?php </ 好吃<im',
  '<img><em>'.repeat(20),
])('a member’s words “%s” are shown as they are', typed => {
  expect(sanitise(typed, false).textContent).toBe(typed)
})

// A parser reopens unclosed emphasis in each new paragraph, but at most three alike. Differing
// attributes or names get round that limit: 60 tags in 300 paragraphs could become 18,000
// elements.
test.each([
  ['one tag with many attributes', (at: number) => `<em ${at}>`],
  ['many tags', (at: number) => `<${['b', 'code', 'em', 'font', 'nobr', 'small', 'tt'][at % 7]}>`],
])('a member’s unclosed %s do not multiply in each paragraph', (_, tagAt) => {
  const typed = `<p>${Array.from({ length: 60 }, (_, at) => tagAt(at)).join('')}${'<p>好'.repeat(300)}`
  const content = sanitise(typed, false)
  expect(content.querySelectorAll('*').length).toBeLessThanOrEqual(typed.length / 3)
  // A literal `<p>` among the words shows that the text was not drawn as markup. Even three `<em>`
  // in each paragraph make about 1,200 elements, more than a third of the markup's length.
  expect(content.textContent).toContain('好<p>好')
})
