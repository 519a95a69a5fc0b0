import type { Page } from '@playwright/test'
import { sessions } from '../../demo/members'
import { button, tap } from '../setup/buttons'
import { counterOn } from '../setup/store'
import { expect, test, type App } from '../setup/test'
import { layUnderTheFinger, lookFirst } from '../setup/touch'

const start = (page: Page, route = '') => page.goto(`playground/#${route}`)
const title = (app: App) => app.top.getByRole('heading')
const result = (app: App) => app.top.getByTestId('result')
const scroller = (app: App) => app.top.locator('.scroll-area')

test('a covered page keeps its state and place, and the browser’s back is the page’s back', async ({
  page,
  app,
}) => {
  await start(page)
  await scroller(app).evaluate(area => area.scrollTo(0, 5000))
  await expect(result(app)).toHaveText('bottom')
  const place = await scroller(app).evaluate(area => area.scrollTop)

  for (let pages = 0; pages < 3; pages++) {
    await tap(app, 'next')
    await expect(app.top).toContainText('A&B #1 100%')
    await lookFirst(page)
  }
  await tap(app, 'replace')
  await expect(page).toHaveURL(/#\/search$/)
  await tap(app, 'back two')
  await expect(page).toHaveURL(/#\/next\?word=A%26B%20%231%20100%25$/)

  await page.goBack()
  await expect(title(app)).toHaveText('Home')
  await expect(page.locator('main')).toHaveCount(1)
  expect(await scroller(app).evaluate(area => area.scrollTop)).toBe(place)
})

test('back from the only page leads home: after a link, a relaunch and a reload', async ({ page, app }) => {
  async function backLeadsHome() {
    await expect(title(app)).toHaveText('Next')
    await expect.poll(() => page.evaluate(() => history.state.depth)).toBe(1)
    await page.goBack()
    await expect(title(app)).toHaveText('Home')
  }
  await start(page, '/next')
  await backLeadsHome()

  await tap(app, 'next')
  await tap(app, 'next')
  await tap(app, 'relaunch')
  await backLeadsHome()

  await tap(app, 'next')
  await tap(app, 'next')
  await page.reload()
  await backLeadsHome()
})

test('the browser remembers every page of a deep stack, and none of them after a relaunch', async ({
  page,
  app,
}) => {
  await start(page)
  for (let pages = 0; pages < 55; pages++) await button(app, 'next').dispatchEvent('click')
  expect(await page.evaluate(() => history.length - history.state.depth)).toBeGreaterThan(0)

  await page.evaluate(() => (location.hash = '/next?word=typed'))
  await expect.poll(() => page.evaluate('history.state?.depth')).toBe(39)
  await expect(app.top).toContainText('typed')

  await tap(app, 'relaunch')
  await expect.poll(() => page.evaluate(() => history.length)).toBeLessThan(5)
  await page.goBack()
  await expect(title(app)).toHaveText('Home')
})

test('odd addresses do no harm', async ({ page, app }) => {
  await start(page, '/next?word=50%&innerHTML=taken')
  await expect(app.top).toContainText('50%')
  await expect(app.top).not.toContainText('taken')

  const warning = page.waitForEvent('console', line => line.text().includes('There is no page /nowhere'))
  await tap(app, 'nowhere')
  await warning
  await expect(title(app)).toHaveText('Next')

  await start(page, '/later?title=taken&link=javascript:alert(1)')
  await expect(title(app)).toHaveText('Later')
  await expect(app.top.locator('iframe')).not.toHaveAttribute('src')
  await page.goBack()
  await expect(title(app)).toHaveText('Next')
  await expect(page.locator('main')).toHaveCount(1)
})

test('a dialog answers, and the back key closes it without leaving the page', async ({ page, app }) => {
  await start(page, '/next')
  const style = await layUnderTheFinger(page, '[role=alertdialog] button:last-child')
  await button(app, 'confirm').dblclick()
  await style.evaluate((tag: Element) => tag.remove())
  await expect(result(app), 'the second half of a double tap').toBeEmpty()
  await page.getByRole('button', { name: '确定', exact: true }).tap()
  await expect(result(app)).toHaveText('true')

  await tap(app, 'confirm')
  await page.goBack()
  await expect(result(app)).toHaveText('false')
  await expect(page).toHaveURL(/#\/next$/)
})

test('pull-down is offered only where the page list says so', async ({ page, app }) => {
  const touch = await page.context().newCDPSession(page)
  async function pull() {
    await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 180, y: 350 }] })
    for (const y of [400, 480, 560])
      await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x: 180, y }] })
    await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  }
  await start(page)
  await pull()
  await expect(result(app)).toBeEmpty()
  await tap(app, 'next')
  await expect(title(app)).toHaveText('Next')
  await pull()
  await expect(result(app)).toHaveText('pulled')
  await expect(page.getByRole('progressbar')).toBeHidden()
})

test('content too short to scroll reaches its bottom when it is pushed', async ({ page, app }) => {
  await start(page)
  await page.addStyleTag({ content: '.scroll-area > div { height: auto !important }' })
  const touch = await page.context().newCDPSession(page)
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 180, y: 500 }] })
  await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x: 180, y: 400 }] })
  await expect(result(app)).toHaveText('bottom')
})

test('the search bar hands its text to the page', async ({ page, app }) => {
  await start(page, '/search')
  await page.getByPlaceholder('搜索您的位置').fill('图书馆')
  await page.keyboard.press('Enter')
  await expect(result(app)).toHaveText('图书馆')
})

test('an ended session: a closed sign-in ends the call, a finished one repeats it', async ({ page, app }) => {
  await app.signIn()
  sessions().clear()
  await start(page)
  await tap(app, 'call')
  await expect(app.toast).toHaveText('登录已过期，请重新登录')
  await page.getByRole('button', { name: '关闭' }).tap()
  await expect(app.toast).toHaveText('登录已取消')
  await expect(result(app)).toBeEmpty()

  await tap(app, 'call')
  await expect(page.getByLabel('手机号')).toHaveValue('13800000001')
  await page.getByRole('button', { name: '登录' }).tap()
  await expect(result(app)).toHaveText('"0"')
})

test('an upload that fails halfway keeps the other pictures in their slots', async ({ page, app }) => {
  await start(page)
  const picker = page.waitForEvent('filechooser')
  await tap(app, 'upload')
  const files = ['a.png', 'fail.png', 'c.png'].map(name => ({
    name,
    mimeType: 'image/png',
    buffer: Buffer.from(name),
  }))
  await (await picker).setFiles(files)
  await expect(app.toast).toHaveText('总共2张上传成功,1张上传失败！')
  const [, second, third] = JSON.parse(await result(app).innerText())
  expect(second).toBeNull()
  expect(await (await page.request.get(third)).text()).toBe('c.png')
})

test('pictures are previewed from the one that was tapped', async ({ page, app }) => {
  await start(page)
  await tap(app, 'preview')
  const preview = page.getByRole('dialog', { name: '查看图片' })
  await expect(preview).toContainText('2 / 2')
  await expect(preview.locator('img[src$=sushi]')).toBeInViewport({ ratio: 0.9 })
  await page.touchscreen.tap(180, 300)
  await expect(preview).toBeHidden()
})

test('a place is picked by dragging the map, and viewed on it', async ({ page, app }) => {
  await start(page)
  await tap(app, 'pick')
  await expect(page.getByRole('radio', { checked: true })).toContainText('青澜广场')
  await page.mouse.move(250, 130)
  await page.mouse.down()
  await page.mouse.move(160, 210, { steps: 5 })
  await page.mouse.up()
  await expect(page.getByRole('radio', { checked: true })).toContainText('梧桐里小区')
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(result(app)).toContainText('"name":"梧桐里小区","address":"梧桐街26号","longitude":120.16')

  await tap(app, 'view')
  await expect(page.getByRole('dialog', { name: '查看位置' })).toContainText('中山路1号')
})

test('with the position refused, a place can still be found by its name', async ({ page, app, context }) => {
  await context.clearPermissions()
  await context.grantPermissions([])
  await start(page)
  await tap(app, 'pick')
  await expect(page.getByText('定位失败，请搜索地点')).toBeVisible({ timeout: 12_000 })
  await page.getByLabel('搜索地点').fill('图书馆')
  await page.keyboard.press('Enter')
  await expect(page.getByRole('radio', { checked: true })).toContainText('市图书馆')
})

test('the share sheet hands its texts to the host and shows the answer', async ({ page, app }) => {
  const told = await app.installHost()
  await start(page)
  await tap(app, 'share')
  await tap(app, '朋友圈')
  const share = [undefined, 'https://example.com/', '标题', 'p.png', 'WXSenceTimeline']
  expect(await told()).toEqual([['AppShare', expect.any(String), share]])
  await page.evaluate(`plugintest.answer(told[0][1], 'success', 'ok')`)
  await expect(app.toast).toHaveText('"ok"')
  await expect(app.top.getByRole('dialog')).toBeHidden()
})

// Anybody can write such an address, to a site that looks like the app's own sign-in.
for (const route of [
  '/pages/webview/webview?title=%E7%99%BB%E5%BD%95&link=http%3A%2F%2Fsite.test%2F%3Fa%3D%2541%26b',
  '/lifes/pages/webview/webview?title=%E7%99%BB%E5%BD%95&login_url=http%3A%2F%2Fsite.test%2F%3Fa%3D%2541%26b',
  '/lifes/pages/vhwebview/vhwebview?login_url=http%253A%252F%252Fsite.test%252F%253Fa%253D%252541%2526b',
]) {
  test(`a web page opened by a link is headed by its site: ${route.split('?')[0]}`, async ({ page, app }) => {
    await page.route('http://site.test/**', site => site.fulfill({ body: site.request().url() }))
    await app.open(route)
    await expect(title(app)).toHaveText('site.test')
    await expect(page.frameLocator('iframe').locator('body')).toHaveText('http://site.test/?a=%41&b')
  })
}

for (const isServed of [true, false]) {
  const outcome = isServed ? 'opens the wanted page' : 'asks no second time if the old one comes back'
  test(`a new release that has taken away a page’s code starts once agreed to, and ${outcome}`, async ({
    page,
    app,
  }) => {
    await app.open('/pages/mine/login')
    await expect(button(app, '登录')).toBeVisible()
    await page.route('**/lumetra-new.js', route =>
      route.fulfill({ contentType: 'text/javascript', body: '' }),
    )
    await page.route('**/AgreementPage*.js', route => route.fulfill({ status: 404 }), {
      times: isServed ? 2 : 99,
    })
    await page.route(/:\d+\/$/, async route => {
      if (route.request().isNavigationRequest() && !isServed) return route.continue()
      const old = await (await route.fetch()).text()
      await route.fulfill({
        body: old.replace('</title>', '$&<script type="module" src="assets/lumetra-new.js"></script>'),
      })
    })

    await tap(app, '《用户协议》')
    const question = page.getByRole('alertdialog', { name: '应用已更新，是否重新启动？' })
    await expect(question).toBeVisible()
    await expect(page).toHaveURL(/mine\/login$/)
    await question.getByRole('button', { name: '确认' }).tap()
    if (isServed) await expect(app.top).toContainText('一、账号')
    else await expect(app.toast).toHaveText('网络请求错误', { timeout: 20_000 })
    await expect(question).toBeHidden()
  })
}

test('after a web page in which links were followed, back is the app’s', async ({ page, app }) => {
  const link = (path: string) => `<a href="${Number(path.slice(1)) + 1}">${path}</a>`
  await page.route('http://site.test/**', site =>
    site.fulfill({ contentType: 'text/html', body: link(new URL(site.request().url()).pathname) }),
  )
  await app.open('/pages/mine/login')
  await expect(button(app, '登录')).toBeVisible()
  await app.open('/pages/webview/webview?link=http%3A%2F%2Fsite.test%2F0')
  for (const path of ['/0', '/1', '/2']) await page.frameLocator('iframe').getByText(path).tap()
  await expect(page.frameLocator('iframe').getByText('/3')).toBeVisible()
  await tap(app, '返回')
  await expect(page).toHaveURL(/mine\/login$/)
  await expect.poll(() => page.evaluate('history.state.depth')).toBe(1)
  await page.evaluate('history.back()')
  await expect(page).toHaveURL(/index\/index$/)
})

test('a site’s long name is cut at its front', async ({ page, app }) => {
  await page.route('http://*.site.test:81/', site => site.fulfill({ body: '' }))
  await app.open('/pages/webview/webview?link=http://www.lumetra.cn.member.login.site.test:81/')
  await expect(title(app)).toHaveText('www.lumetra.cn.member.login.site.test:81')
  const hiddenAtEnd = await title(app).evaluate(heading => {
    const name = document.createRange()
    name.selectNodeContents(heading)
    return name.getBoundingClientRect().right - heading.getBoundingClientRect().right
  })
  expect(hiddenAtEnd).toBeLessThanOrEqual(0)
})

test('the app starts with the position refused and the storage blocked, and keeps a cart', async ({
  page,
  app,
  context,
}) => {
  await context.clearPermissions()
  await context.grantPermissions([])
  await page.addInitScript(
    `Object.defineProperty(window, 'localStorage', { get() { throw new Error('blocked') } })`,
  )
  await app.open()
  await expect(app.top.getByRole('button', { name: '选择位置', exact: true })).toBeVisible({
    timeout: 12_000,
  })
  await tap(app, '招牌家常菜')
  await expect(app.toast).toContainText('手机存储不可用')
  await counterOn(page, app).tap('添加秘制酱大骨')
  await page.goBack()
  await tap(app, '招牌家常菜')
  await expect(counterOn(page, app).bar).toContainText('￥28.00')
  expect(app.sent('client/index/index')).toHaveLength(1)
})

test('the app starts, and gets its styles, though the server is itself still starting', async ({
  page,
  app,
}) => {
  const refuse = (file: RegExp, times: number) =>
    page.route(file, route => route.fulfill({ status: 502, contentType: 'text/html', body: '502' }), {
      times,
    })
  const inTime = (check: () => Promise<void>) =>
    expect(async () => {
      await page.clock.fastForward(4000)
      await check()
    }).toPass({ timeout: 20_000 })

  await page.clock.install()
  await refuse(/\/lumetra-[^/]+\.js$/, 1)
  await refuse(/\/lumetra-[^/]+\.css$/, 2)
  await refuse(/\/PasswordSignInPage-[^/]+\.js$/, 2)
  await app.open('/pages/mine/login')
  await refuse(/:\d+\/$/, 1)
  await inTime(() => expect(button(app, '登录')).toBeVisible({ timeout: 1000 }))
  await inTime(() => expect(page.locator('#app')).toHaveCSS('contain', 'strict', { timeout: 1000 }))
})

// Only WebKit keeps such a page. `pageshow` is all that it tells.
test('whoever left while the app was starting, and comes back, gets the app', async ({ page, app }) => {
  await page.route(/\/lumetra-[^/]+\.js$/, () => {}, { times: 1 })
  await page.goto('', { waitUntil: 'commit' })
  await page.getByRole('progressbar', { name: '正在启动' }).waitFor()
  await page.evaluate(() => void dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true })))
  await expect(app.top).toBeVisible()
})
