import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { categories } from '../../demo/life/categories'
import { posts } from '../../demo/life/posts'
import { published as counted } from '../../demo/life/publishing/fees'
import { members, openSession, sessions } from '../../demo/members'
import type { Member } from '../../demo/protocol/member'
import { now } from '../../demo/protocol/state'
import { SETTLING } from '../../src/kit/page/timers'
import { button } from '../setup/buttons'
import { description, newPosts, openComposer, photo, pickFiles, pickPlace, VIDEO } from '../setup/compose'
import { coveringHost } from '../setup/host'
import { answerQuestion, MAYBE_SENT, OTHER_MEMBER } from '../setup/payment'
import { expect, test, type App } from '../setup/test'

const CREATE = 'life/life/create'
const SETTINGS = 'life/life/preinfo'

const publish = (app: App) => button(app, '发布').tap()
const dialog = (page: Page) => page.getByRole('alertdialog')

/** On another phone. */
const useFreePost = (member: Member) => counted().push({ member, from: 'life', dateline: now() })

/** The app comes back to the foreground … */
const show = (page: Page) => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))

/** … and has read the balance anew. */
async function comeBack(page: Page) {
  const answered = page.waitForEvent('requestfinished', request => request.url().includes('getgold'))
  await show(page)
  await answered
  await expect(page.getByRole('status')).toBeHidden()
}

async function fill(app: App, texts: Record<string, string>) {
  for (const [hint, text] of Object.entries(texts)) await app.top.getByPlaceholder(hint).fill(text)
}

async function published(app: App) {
  await publish(app)
  await expect.poll(newPosts).toHaveLength(1)
  return app.sent('life/life/create').at(-1)
}

/** Holds every request to such an address until the function that comes back is called. */
async function hold(page: Page, address: RegExp) {
  let release!: () => void
  const released = new Promise<void>(resolve => (release = resolve))
  await page.route(address, route => released.then(() => route.continue()))
  return release
}

test.describe('as the first member', () => {
  test.beforeEach(({ app }) => app.signIn())

  test('the category page wants a choice, and leaves when the kind is refused', async ({ app, page }) => {
    await app.dropNext('life/cate/items')
    await app.open('/lifes/pages/posttie/xuantype?from=job')
    await button(app, '重新加载').tap()
    await expect(app.top.getByRole('heading', { name: '招聘求职' })).toBeVisible()
    await button(app, '下一步').tap()
    await expect(app.toast).toHaveText('请选择帖子分类')
    await app.open('/lifes/pages/posttie/xuantype?from=cars')
    await expect(page).toHaveURL(/from=job/)
  })

  test('a second-hand post, with a place found by its name', async ({ app, page }) => {
    await openComposer(app, '数码家电')
    await expect(button(app, '添加视频')).toBeHidden()
    await fill(app, { 标题: '旧相机', 具体描述: '成色很好', 售价: '99.5', 品牌: '青禾' })
    for (const tag of ['自提', '九成新', '可小刀', '九成新']) await button(app, tag).tap()
    await pickPlace(app, '不展示位置', '青澜广场')
    await pickPlace(app, '青澜广场', '不显示位置')
    await button(app, '不展示位置').tap()

    const release = await hold(page, /keywords=%E6%B9%96$/)
    await app.top.getByRole('searchbox').fill('湖')
    await app.top.getByRole('searchbox').fill('菜市场')
    await expect(button(app, /^南门菜市场/)).toBeVisible()
    const late = page.waitForEvent('requestfinished', request => request.url().includes('keywords'))
    release()
    await late
    await button(app, '南门菜市场 青澜市城南区南门大街66号').tap()

    expect(await published(app)).toEqual({
      from: 'second',
      cat_id: '106',
      cate_id: '13',
      title: '旧相机',
      content: '成色很好',
      tags: ['14', '16'],
      type: '0',
      files: [],
      stick_id: 0,
      mobile: '13800000001',
      price: '99.5',
      attr_1: '青禾',
      addr: '南门菜市场',
      design_addr: '南门大街66号',
      lng: '120.162704',
      lat: '30.261187',
    })
  })

  test('a job, with its salary from the wheel and a phone of its own', async ({ app, page }) => {
    await openComposer(app, '餐饮服务')
    await fill(app, { 标题: '招帮厨', 具体描述: '包吃', 公司名称: '陈记', 联系电话: '1' })
    await button(app, '清除联系电话').tap()
    // As copied from the contacts, and then one digit too many.
    await app.top.getByPlaceholder('联系电话').fill('+86 139-0000-1111')
    await app.top.getByPlaceholder('联系电话').pressSequentially('2')
    await button(app, '薪资待遇 请选择').tap()
    await page.getByRole('dialog').locator('.drums').getByText('4000-6000').tap()
    await button(app, '确定').tap()
    await pickPlace(app, '公司地址 请选择', '云杉大厦')
    expect(await published(app)).toMatchObject({
      company: '陈记',
      salary: '4000-6000',
      company_addr: '云杉大厦',
      addr: '云杉大厦',
      phone: '13900001111',
      mobile: '13900001111',
    })
    expect(members()[0].gold).toBe(110)
  })

  test('an event, with its closing time and its group’s picture', async ({ app, page }) => {
    await page.clock.setFixedTime(new Date(2030, 0, 31, 14, 37))
    await openComposer(app, '运动户外')
    await fill(app, { 标题: '夜跑', 具体描述: '五公里', 活动人数: '20', 活动费用: '免费' })
    await pickPlace(app, '活动地点 请选择', '湖滨公园')
    await button(app, '报名截止时间 请选择').tap()
    await page.getByRole('dialog').locator('.drums').getByText('02月').tap()
    await button(app, '确定').tap()
    await pickFiles(page, '群二维码 请选择', photo('group'))
    await expect(button(app, '更换群二维码')).toBeVisible()
    expect(await published(app)).toMatchObject({
      number: '20',
      hd_addr: '湖滨公园',
      end_time: '2030-02-28 14:30',
      qrcode: expect.stringContaining('/uploads/'),
    })
  })

  test('a video goes to the storage, unless it is too large or the storage fails', async ({ app, page }) => {
    const another = '/lifes/pages/postdetails/video'
    await app.open(another) // The next time it opens at once, without a notice of its own.
    await expect(app.top.getByLabel('视频')).toBeVisible()
    await openComposer(app, '随手拍')
    await description(app).fill('晚霞')
    const large = test.info().outputPath('large.mp4')
    writeFileSync(large, Buffer.alloc(20_971_520))
    await pickFiles(page, '添加视频', large)
    await expect(app.toast).toHaveText('文件限制20M')

    await page.route('**/videos/', route => route.fulfill({ status: 403 }), { times: 1 })
    await pickFiles(page, '添加视频', VIDEO)
    await expect(app.top.getByText('上传失败')).toBeVisible()
    await button(app, '删除视频').tap()

    const release = await hold(page, /videos\/$/)
    await pickFiles(page, '添加视频', VIDEO)
    await expect(page.getByRole('status')).toHaveText('上传中')
    await app.open(another)
    await expect(page.getByRole('status')).toBeHidden()
    await page.goBack()
    await publish(app)
    await expect(app.toast).toHaveText('上传中')
    await expect(app.top.getByText('上传中')).toBeVisible()
    release()
    await expect(app.toast).toHaveText('上传成功')
    const { type, files } = await published(app)
    expect([type, files]).toEqual(['2', [expect.stringMatching(/\/videos\/video\/20\d{4}\/\w+\.webm$/)]])
    expect(await (await page.request.get(files[0])).body()).toEqual(readFileSync(VIDEO))
    expect(app.sent('life/life/create')).toHaveLength(1)
  })

  test('a fee is shown before it is taken, and the words outlast every try to load it', async ({
    app,
    page,
  }) => {
    const { id } = categories.find(({ title }) => title === '随手拍')!
    await app.dropNext('life/life/preinfo')
    await app.open(`/lifes/pages/posttie/index?from=life&cate_id=${id}`)
    await description(app).fill('写了很久的话')
    await app.holdNext('life/life/preinfo') // For good: a tap does not wait for it.
    await show(page)
    await expect.poll(() => app.sent('life/life/preinfo')).toHaveLength(2)
    await app.loseNext('life/life/preinfo', '<html>')
    await publish(app)
    await expect(app.toast).toHaveText('网络请求错误')
    await expect(app.toast).toBeHidden()
    await app.answerNext('life/life/preinfo', { error: '5', message: '系统繁忙' })
    await publish(app)
    await expect(app.toast).toHaveText('系统繁忙')
    await page.waitForTimeout(2000)
    await publish(app)
    await expect(app.top.getByText('当日剩余免费发帖次数1条')).toBeVisible()
    expect(app.sent('life/life/create')).toEqual([])
    await button(app, '急').tap()
    expect(await published(app)).toMatchObject({ content: '写了很久的话' })
  })

  test('a bad day loses nothing, and charges once', async ({ app, page }) => {
    await openComposer(app, '随手拍')
    await pickFiles(page, '添加图片', ['first', 'fail', 'third'].map(photo))
    await expect(app.toast).toHaveText('总共2张上传成功,1张上传失败！')
    await button(app, '删除图片1').tap()
    await app.top.getByRole('radio', { name: /1 天/ }).tap()
    await description(app).fill('写了很久的话')
    await publish(app)
    await expect(app.toast).toHaveText('上传失败，请删除后重新选择')
    await button(app, '删除图片1').tap()
    await description(app).fill('')
    await publish(app)
    await expect(app.toast).toHaveText('请输入具体描述')

    await description(app).fill('写了很久的话')
    await app.loseNext('life/life/create')
    await publish(app)
    await expect(app.toast).toHaveText('网络请求错误')
    await expect(app.top.locator('footer')).toContainText(
      /当日免费发帖次数用完，需支付5金币发帖费用\s*13金币/,
    )
    await publish(app)
    await answerQuestion(page, MAYBE_SENT, '取消')

    await expect(description(app)).toHaveValue('写了很久的话')
    await expect(app.top.getByRole('img', { name: /^图片/ })).toHaveCount(1)
    await expect(app.top.getByRole('radio', { name: /1 天/ })).toBeChecked()
    expect(app.sent('life/life/create')[1]).toMatchObject({ type: '1', files: [expect.any(String)] })
    expect([newPosts().length, members()[0].gold]).toEqual([1, 112])
  })

  test('gold that has fallen costs no typed word, and is not called short if this post may have taken it', async ({
    app,
    page,
  }) => {
    const [me] = members()
    await openComposer(app, '随手拍')
    await description(app).fill('写了很久的话')
    await app.top.getByRole('radio', { name: /3 天/ }).tap()
    me.gold = 19
    await comeBack(page)
    await dialog(page).getByRole('button', { name: '取消' }).tap()
    await comeBack(page)
    await expect(dialog(page)).toBeHidden()

    me.gold = 20
    await app.loseNext('life/life/create')
    await publish(app)
    await expect(app.toast).toHaveText('网络请求错误')
    await comeBack(page)
    await publish(app)
    await answerQuestion(page, MAYBE_SENT, '取消')
    await expect(dialog(page)).toBeHidden()
    await expect(description(app)).toHaveValue('写了很久的话')
    expect([newPosts().length, me.gold]).toEqual([1, 0])
  })

  test('a free post that another phone has used up is not paid for unseen', async ({ app, page }) => {
    await openComposer(app, '随手拍')
    await description(app).fill('写了很久的话')
    await button(app, '急').tap()
    await app.top.getByRole('radio', { name: /1 天/ }).tap()
    useFreePost(members()[0])
    const release = await app.holdNext('life/life/preinfo')
    await show(page)
    await publish(app)
    await expect(app.toast).toContainText('支付13个金币')
    release()
    await button(app, '发布').tap({ force: true })
    await expect(app.top.locator('footer')).toContainText('当日免费发帖次数用完，需支付5金币发帖费用')
    expect(app.sent('life/life/create')).toEqual([])
    expect(await published(app)).toMatchObject({ content: '写了很久的话', tags: ['1'], stick_id: '1' })
    expect(members()[0].gold).toBe(107)
  })

  for (const isAnswered of [true, false]) {
    const when = isAnswered ? 'before' : 'only after'
    test(`a fee that stands there ${when} the last post has arrived is not outdone unseen`, async ({
      page,
      app,
    }) => {
      const release = await hold(page, /life(\/|%2F)create/)
      await openComposer(app, '随手拍')
      await description(app).fill('第一条')
      await publish(app)
      await expect.poll(() => app.sent(CREATE)).toHaveLength(1)

      const answer = await app.holdNext(SETTINGS)
      const opened = openComposer(app, '随手拍')
      await expect.poll(() => app.sent(SETTINGS)).toHaveLength(2)
      if (isAnswered) {
        answer()
        await opened
      }
      const renew = await app.holdNext(SETTINGS)
      release()
      await expect.poll(newPosts).toHaveLength(1)
      answer()
      await opened
      await expect.poll(() => app.sent(SETTINGS)).toHaveLength(3)
      await expect(app.top.getByText('当日剩余免费发帖次数1条')).toBeVisible()
      await description(app).fill('第二条')
      await page.waitForTimeout(SETTLING)
      await publish(app)
      await expect(app.toast).toContainText('支付5个金币')
      renew()
      expect([app.sent(CREATE).length, members()[0].gold]).toEqual([1, 120])
    })
  }

  test('a composer that was covered when the last post arrived has the fee of now', async ({ page, app }) => {
    const release = await hold(page, /life(\/|%2F)create/)
    await openComposer(app, '随手拍')
    await description(app).fill('第一条')
    await publish(app)
    const answer = await app.holdNext(SETTINGS)
    const opened = openComposer(app, '随手拍')
    await expect.poll(() => app.sent(SETTINGS)).toHaveLength(2)
    await button(app, '不展示位置').tap()
    await expect(button(app, /^不显示位置/)).toBeVisible()
    release()
    await expect.poll(newPosts).toHaveLength(1)
    await page.goBack()
    answer()
    await opened
    await expect(app.top.locator('footer')).toContainText('当日免费发帖次数用完')
  })

  for (const [way, goOn] of [
    ['back', (page: Page) => page.goBack()],
    ['on', (_: Page, app: App) => app.open('/lifes/pages/posttie/searchlocal')],
  ] as const)
    test(`whoever goes ${way} before the fee is known hears that nothing was published`, async ({
      page,
      app,
    }) => {
      await openComposer(app, '随手拍')
      await description(app).fill('写了很久的话')
      await app.loseNext(CREATE)
      await publish(app)
      await expect(app.toast).toHaveText('网络请求错误')
      await expect(app.top.locator('footer')).toContainText('当日免费发帖次数用完')
      const release = await hold(page, /preinfo/)
      await show(page)
      await page.waitForTimeout(SETTLING)
      await publish(app)
      await expect.poll(() => app.sent(SETTINGS)).toHaveLength(4)
      await goOn(page, app)
      await expect(description(app)).toHaveCount(0)
      release()
      await expect(app.toast).toHaveText('刚才的帖子没有发布')
      await expect(dialog(page)).toHaveCount(0)
      expect(app.sent(CREATE)).toHaveLength(1)
    })

  for (const [who, comesLate] of [
    [0, true],
    [1, false],
  ] as const) {
    const name = who ? 'another member, who sees the price and the number first' : 'the same member, at once'
    test(`a session that ends at the sending lets the post go out for ${name}`, async ({ app, page }) => {
      const member = members()[who]
      const host = await coveringHost(page)
      await openComposer(app, '随手拍')
      await description(app).fill('写了很久的话')
      if (who) useFreePost(member)
      sessions().clear()
      await publish(app)
      const { id } = await host.opens('AppLogin')
      if (comesLate) await host.close()
      await host.answer(id, 'success', openSession(member))
      if (!comesLate) await host.close()
      await answerQuestion(page, OTHER_MEMBER, '确认')
      if (who) {
        await expect(app.toast).toContainText('支付5个金币，联系电话13800000002')
        expect(newPosts()).toEqual([])
        await publish(app)
      }
      await expect.poll(newPosts).toMatchObject([{ author: member, mobile: member.mobile }])
      expect(app.sent('life/life/create')).toHaveLength(2)
    })
  }

  test('over the keyboard, a focused field stands above the bar', async ({ app, page }) => {
    await openComposer(app, '餐饮服务')
    await page.setViewportSize({ width: 375, height: 320 })
    const bar = (await app.top.locator('footer').boundingBox())!
    for (const field of await app.top.getByRole('textbox').all()) {
      await field.focus()
      const { y, height } = (await field.boundingBox())!
      expect(y + height).toBeLessThanOrEqual(bar.y)
    }
  })

  test('a second tap on "下一步" or on a place does not publish', async ({ app, page }) => {
    await page.clock.install()
    await app.open('/lifes/pages/posttie/xuantype?from=life')
    await button(app, '随手拍').tap()
    await page.clock.pauseAt(Date.now() + 600_000)
    await button(app, '下一步').tap()
    await description(app).fill('还没写完')
    await button(app, '发布').tap({ force: true })
    await page.clock.runFor(1000)
    await pickPlace(app, '不展示位置', '不显示位置')
    await button(app, '发布').tap({ force: true })

    await description(app).fill('写完了')
    await page.clock.resume()
    expect(await published(app)).toMatchObject({ content: '写完了' })
    expect(app.sent('life/life/create')).toHaveLength(1)
  })

  test('no pinning can be chosen once its places are taken', async ({ app, page }) => {
    const category = categories[0]!
    await openComposer(app, category.title)
    await app.top.getByRole('radio', { name: /1 天/ }).tap()
    posts()
      .slice(0, 10)
      .forEach(post => Object.assign(post, { category, pinnedUntil: Infinity }))
    await comeBack(page)
    await expect(app.top.getByRole('radio', { name: '不置顶' })).toBeChecked()
    await app.top.getByRole('radio', { name: /1 天/ }).tap()
    await expect(app.toast).toHaveText('帖子置顶名额已满')
    await expect(app.top.getByRole('radio', { name: '不置顶' })).toBeChecked()
  })

  test('without the position, the place page only offers to ask again', async ({ app, page, context }) => {
    await context.clearPermissions()
    await app.open('/lifes/pages/posttie/searchlocal')
    await button(app, '获取定位').tap()
    await dialog(page).getByRole('button').tap()
    await context.grantPermissions(['geolocation'])
    await button(app, '获取定位').tap()
    await expect(button(app, /^青澜广场/)).toBeVisible()
  })
})

test.describe('with too little gold', () => {
  test.beforeEach(({ app }) => app.signIn(members()[1]))

  test('a home is published after a top-up, and a pinning beyond the balance is not taken', async ({
    app,
    page,
  }) => {
    await openComposer(app, '二手房')
    await expect(dialog(page)).toContainText(
      '本次发帖需要支付30个金币，您当前账户剩余20个金币，金币不足无法发帖，是否充值？',
    )
    await dialog(page).getByRole('button', { name: '充值' }).tap()
    const shop = page.frameLocator('iframe')
    await expect(shop.getByText('金币 20 个')).toBeVisible()
    await button(app, '返回').tap()
    await dialog(page).getByRole('button', { name: '充值' }).tap()
    await shop.getByRole('button', { name: /^60 金币/ }).tap()
    await expect(shop.getByText('充值成功')).toBeVisible()
    await button(app, '返回').tap()

    await fill(app, {
      标题: '两居',
      具体描述: '朝南',
      户型: '2室',
      面积: '78',
      单价: '16500',
      电话: '13900001111',
    })
    await pickPlace(app, '小区地址 请选择', '梧桐里小区')
    await app.top.getByRole('radio', { name: /3 天/ }).tap()
    await expect(app.top.locator('footer strong')).toHaveText('50金币')

    members()[1].gold = 60
    await pickPlace(app, '小区地址 梧桐里小区', '桂花新村')
    await expect(page.getByRole('status')).toBeHidden()
    await app.top.getByRole('radio', { name: /7 天/ }).tap()
    await expect(dialog(page)).toContainText(
      '您当前账户剩余60个金币，发帖及置顶需70个金币，金币不足，是否充值？',
    )
    await dialog(page).getByRole('button', { name: '取消' }).tap()
    expect(await published(app)).toMatchObject({ stick_id: '2', xiaoqu_addr: '桂花新村', area: '78' })
    expect(members()[1].gold).toBe(10)
  })

  test('the question comes once, and declining it leaves only the composer', async ({ app, page }) => {
    await app.open('/lifes/pages/posttie/xuantype?from=job')
    await expect(button(app, '餐饮服务')).toBeVisible()
    const release = await app.holdNext('life/life/getgold')
    await app.open('/lifes/pages/posttie/index?from=house&cate_id=11')
    await expect(dialog(page)).toBeVisible()
    const late = page.waitForEvent('requestfinished', request => request.url().includes('getgold'))
    release()
    await late
    await dialog(page).getByRole('button', { name: '取消' }).tap()
    await expect(button(app, '餐饮服务')).toBeVisible()
    await expect(dialog(page)).toBeHidden()
  })
})

test('the built app holds the storage’s key id, and nowhere its secret', () => {
  const { RUN_FOLDER, VIDEO_STORAGE_KEY_ID, VIDEO_STORAGE_SECRET } = process.env
  const files = readdirSync(`${RUN_FOLDER}/app`, { recursive: true, withFileTypes: true }).filter(entry =>
    entry.isFile(),
  )
  const built = files.map(file => readFileSync(`${file.parentPath}/${file.name}`, 'latin1')).join('')
  expect([built.includes(VIDEO_STORAGE_KEY_ID!), built.includes(VIDEO_STORAGE_SECRET!)]).toEqual([
    true,
    false,
  ])
})
