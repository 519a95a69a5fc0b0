/*
 * Drives the store's menu, its search and the list of carts in a browser page, against demo goods
 * that the tests can change while the page is open. The counter helpers do the tapping, and the
 * assertions read the bar, the toasts and the requests that the app has sent. Much turns on
 * timing: an answer is held or dropped, the page is reloaded, and the cart must still come out
 * right. Demo prices are in cents, so 3_00 shows as 3.00.
 */
import { largeStore } from '../../demo/stores/large'
import { routeTo } from '../../src/kit/navigation/route'
import { counterOn, dish } from '../setup/store'
import { expect, test } from '../setup/test'
import { lookFirst, scrollToMiddle } from '../setup/touch'

const CHECK = 'client/waimai/shop/checkcart'
const DETAIL = 'client/waimai/shop/detail'
const SEARCH = 'client/waimai/shop/shop_so'

test('from the menu to checkout, with the cost in view at every tap', async ({ page, app }) => {
  const { enter, tap, button, category, dialog, bar, tips, tapOutside } = counterOn(page, app)
  await app.signIn()
  await enter(1)
  await expect(bar).toHaveText(/未选购商品.*￥20起送/)
  await expect(tips).toHaveText('满30元减5元,满50元减10元,满80元减18元')

  await tap('家常小炒', '添加清炒小青菜')
  // The bar counts packing towards the minimum: 10.00 for the greens and 1.00 for packing make
  // 11.00, which leaves 9.00 of the 20.00.
  await expect(bar).toHaveText(/￥11\.00.*差￥9\.00起送/)
  await expect(tips).toHaveText('还差9.00元起送,去凑单')

  await tap('主食面点', '红烧牛肉面选规格')
  for (const name of ['大碗', '微辣']) await app.top.getByRole('radio', { name, exact: true }).click()
  await expect(dialog('选规格')).toContainText('¥22.00(大碗)')
  await tap('添加红烧牛肉面')
  await app.top.getByRole('radio', { name: '特辣' }).click()
  // The counter in the sheet belongs to one exact choice. The cart holds the noodles with 微辣, so
  // switching to 特辣 must show no minus button for them.
  await expect(button('减少红烧牛肉面')).toBeHidden()
  await tap('关闭')
  await expect(button('红烧牛肉面选规格')).toHaveText('选规格1')
  await expect(category('热销')).toHaveText('热销 1')
  // Goods of 32.00 and packing of 2.00 make 34.00, less 5.00 for passing 30. The next step is
  // measured from the 34.00 before the reduction, hence 16.00 up to 50.
  await expect(bar).toContainText('￥29.00￥34.00')
  await expect(tips).toHaveText('已减5元,再买16.00元减10元,去凑单')

  await button('去凑单').click()
  const offers = dialog('凑单').getByRole('listitem')
  await expect(offers.first()).toHaveText('五常米饭￥2.00')
  await tap('添加拍黄瓜', '添加老醋花生')
  await expect(dialog('凑单').getByRole('heading')).toHaveText('还差29.00元')
  await expect(offers).toHaveCount(9)

  await button('购物车').click()
  await expect(dialog('凑单')).toBeHidden()
  await tap('减少老醋花生')
  await expect(dialog('购物车').getByRole('listitem')).toHaveText([
    '清炒小青菜¥10.001',
    '红烧牛肉面(大碗)+微辣+要香菜¥22.001',
    '拍黄瓜¥8.001',
    '餐盒费¥3.00',
  ])
  await tapOutside()

  expect(app.sent(CHECK)).toEqual([])
  await page.reload()
  await expect(bar).toContainText('￥38.00￥43.00')
  // Entries are joined by commas, each with product, spec and count, then the chosen tastes after
  // the ampersand. The bowl size travels as spec 100142, and 要香菜 is there although the test never
  // tapped it.
  await expect
    .poll(() => app.sent(CHECK))
    .toEqual([{ shop_id: '1', products: '10013:0:1&,10014:100142:1&-辣度_微辣-香菜_要香菜,10018:0:1&' }])

  // The sheet stays open under the checkout, and takes no step back from it.
  await button('购物车').click()
  await button('去结算').click()
  await expect(page).toHaveURL(/order\/tjorder\?shop_id=1&is_ziti=0$/)
  await page.goBack()
  await expect(bar).toContainText('￥38.00￥43.00')
})

test('quick taps on one plus all count', async ({ page, app }) => {
  const { enter, button, bar } = counterOn(page, app)
  await enter(1)
  // Raw touches neither scroll nor wait for the button, so it is scrolled into view and measured
  // once. All five then land on the same point without a pause.
  const { x, y } = (await (await scrollToMiddle(button('添加秘制酱大骨'))).boundingBox())!
  for (let taps = 0; taps < 5; taps++) await page.touchscreen.tap(x + 8, y + 8)
  await expect(bar).toHaveText(/^5/)
})

test('the check trims what has run short and drops what has sold out', async ({ page, app }) => {
  const { enter, tap, button, dialog } = counterOn(page, app)
  await enter(1)
  await tap('添加秘制酱大骨', '添加香酥大鸡腿', ...Array(4).fill('添加清蒸鲈鱼'))
  await expect(app.toast).toHaveText('商品库存不足')

  // The stock changes behind the page's back, after the cart was filled. The reload makes the app
  // check the cart: one dish goes, the other is cut to a single portion, and the drumstick stays
  // untouched.
  dish('清蒸鲈鱼').specs[0].stock = 1
  dish('秘制酱大骨').specs[0].stock = 0
  await page.reload()
  await expect(app.toast).toHaveText('秘制酱大骨已售罄,清蒸鲈鱼仅剩1份')
  await button('购物车').click()
  await expect(dialog('购物车').getByRole('listitem')).toHaveText([
    '香酥大鸡腿¥15.00¥9.001',
    '清蒸鲈鱼¥42.001',
    '餐盒费¥3.00',
  ])
})

test('without an answer to the check, the listed stock still holds', async ({ page, app }) => {
  const { enter, tap, bar } = counterOn(page, app)
  await enter(1)
  await tap('添加秘制酱大骨', '添加香酥大鸡腿')
  dish('秘制酱大骨').specs[0].stock = 0
  await app.dropNext(CHECK)
  await page.reload()
  await expect(app.toast).toHaveText('秘制酱大骨库存发生变化')
  // What is left is the drumstick, 9.00 plus 1.00 packing.
  await expect(bar).toContainText('￥10.00')
})

test('goods added while the check is out stay in the cart', async ({ page, app }) => {
  const { enter, tap, category, bar } = counterOn(page, app)
  await enter(5)
  await tap('粥和小菜', '添加茶叶蛋')
  // The held check knows of the tea egg alone. Its answer must neither remove the garlic added
  // meanwhile nor count as a check of it.
  const release = await app.holdNext(CHECK)
  await page.reload()
  await category('粥和小菜').click()
  await tap('添加糖蒜')
  dish('糖蒜').specs[0].price = dish('糖蒜').specs[0].oldPrice = 3_00
  release()
  // 2.00 for the egg and the garlic's new 3.00. That price was set after the garlic went into the
  // cart, and a second check with both goods follows the first.
  await expect(bar).toContainText('￥5.00')
  expect(app.sent(CHECK).map(({ products }) => products)).toEqual(['50006:0:1&', '50006:0:1&,50005:0:1&'])
})

test('a sold-out first spec does not lock the others away', async ({ page, app }) => {
  const { enter, tap, button, rows } = counterOn(page, app)
  await enter(1)
  await tap('招牌硬菜', '查看十三香小龙虾', '十三香小龙虾选规格')
  // This also fails if the dish's own dialog were still open beside the spec sheet, since the
  // locator must match a single element.
  await expect(app.top.getByRole('dialog')).toHaveAccessibleName('选规格')
  await tap('添加十三香小龙虾')
  await expect(app.toast).toHaveText('商品库存不足')
  await tap('关闭', '十三香小龙虾选规格')
  await app.top.getByRole('radio', { name: '两斤装' }).click()
  await tap('添加十三香小龙虾', '关闭')
  await expect(button('十三香小龙虾选规格')).toHaveText('选规格1')
  await expect(rows.filter({ hasText: '十三香小龙虾' })).toContainText('¥48.00')
  await expect(rows.filter({ hasText: '香辣大闸蟹' })).toContainText('已售罄')
})

test('the cart list asks before it clears, and closes once it is empty', async ({ page, app }) => {
  const { enter, tap, button, dialog, bar } = counterOn(page, app)
  await enter(1)
  await tap(...Array(3).fill('添加香酥大鸡腿'))
  await expect(app.toast).toHaveText('折扣商品限购2份，超出按原价计算')
  await tap('购物车', '清空')
  await page.getByRole('button', { name: '取消' }).click()
  // Two drumsticks at 9.00, the third at its full 15.00 and 3.00 packing make 36.00, against 48.00
  // at full price.
  await expect(bar).toContainText('￥36.00￥48.00')
  await button('清空').click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(dialog('购物车')).toBeHidden()
  await page.reload()
  await expect(bar).toContainText('未选购商品')
})

test('the search shares the cart, and leads back to the goods that must be ordered', async ({
  page,
  app,
}) => {
  const { enter, tap, button, search, dialog, bar, names } = counterOn(page, app)
  await enter(4)
  await tap('素菜', '更多', '搜索')
  await search('')
  await expect(app.toast).toHaveText('请输入关键词')
  await search('鲜')
  await tap('添加鲜虾 6只', '去凑单')
  await expect(dialog('凑单').getByRole('listitem')).toHaveText([/生菜/, /土豆片/, /鲜香菇/, /鱼板/])
  await tap('添加生菜')

  // The store page shows the new cart before its own answer is in.
  const release = await app.holdNext(DETAIL)
  await button('请添加必点商品').click()
  await expect(page).toHaveURL(/shop\/shop\?shop_id=4$/)
  await expect(button('减少生菜')).toBeVisible()
  release()
  await lookFirst(page)
  await button('请添加必点商品').click()
  await expect(names).toHaveText(['牛油麻辣锅底', '浓汤番茄锅底'])
  await tap('添加浓汤番茄锅底')
  await expect(bar).toHaveText(/￥32\.00.*去结算/)
})

test('an address names no store and waives none of its terms', async ({ page, app }) => {
  const { search, tap, bar } = counterOn(page, app)
  // The link claims another title, no required goods and no minimum. The bar must still ask for
  // the required goods, and the list of carts must show the store's real name.
  const detail = JSON.stringify({ title: '账户异常，请加客服', have_must: '0', min_amount: '0' })
  await app.open(routeTo('/waimai/pages/shop/search', { shop_id: 4, detail }))
  await search('生菜')
  await tap('添加生菜')
  await expect(bar).toContainText('请添加必点商品')
  await tap('去凑单')
  await app.open('/waimai/pages/cart/cart')
  await expect(app.top.getByRole('article')).toContainText('阿澜')
})

test('the search pages on with the keyword that it began with', async ({ page, app }) => {
  const { search } = counterOn(page, app)
  const results = app.top.getByRole('article')
  await app.open(`/waimai/pages/shop/search?shop_id=${largeStore(60).id}&detail=%7Bbroken`)
  // The first search is answered after the second, and its late results must not replace those for
  // 水饺.
  const release = await app.holdNext(SEARCH)
  await search('便当')
  await search('水饺')
  await expect(results).toHaveCount(10)
  release()
  await app.top.getByRole('searchbox').fill('鸡腿')
  // The box now holds a word that was typed but not searched for, and the next page must ignore
  // it. Scrolling is retried as a whole, because the last row changes when more rows arrive.
  await expect(async () => {
    await results.last().scrollIntoViewIfNeeded()
    await expect(app.top.getByText('加载完毕啦~')).toBeVisible({ timeout: 300 })
  }).toPass()
  await expect(results).toHaveText(Array(12).fill(/水饺/))
})

test('the carts of all stores, and one that is cleared there stays cleared', async ({ page, app }) => {
  const { enter, tap, button, bar } = counterOn(page, app)
  const cards = app.top.getByRole('article')
  const sure = page.getByRole('button', { name: '确认' })
  await enter(5)
  await tap('粥和小菜', '添加茶叶蛋', '添加茶叶蛋')
  await enter(4)
  await tap('添加浓汤番茄锅底', '素菜', '添加生菜', '添加土豆片', '添加鲜香菇')

  await app.open('/waimai/pages/cart/cart')
  // The count is of different goods, not of portions: two eggs are 共1件 with ×2. Three goods of a
  // cart are shown, and the fourth waits behind the button.
  await expect(cards).toHaveText([
    /阿澜.*共4件.*土豆片×1¥4\.00\s*展开更多商品1个/,
    /陈阿婆.*共1件.*×2¥4\.00$/,
  ])
  await tap('展开更多商品1个')
  await expect(cards.first()).toHaveText(/鲜香菇.*收起更多商品1个/)
  await tap('清空该商家购物车')
  await sure.click()
  await expect(cards).toHaveCount(1)

  await app.dropNext(DETAIL)
  await button('返回').click()
  await tap('添加生菜')
  await app.open('/waimai/pages/cart/cart')
  // One lettuce was in this cart already, and the tap makes it two. The single card also shows
  // that saving this cart does not bring the cleared one back.
  await expect(cards).toHaveText([/生菜×2/])
  await tap('阿澜一人食小火锅')
  await expect(bar).toContainText('￥28.00')
  await button('返回').click()

  await button('清空').click()
  await sure.click()
  await expect(app.top).toContainText('购物车快饿瘪了T.T')
  await tap('去逛逛')
  await expect(page).toHaveURL(/pages\/index\/index$/)
})
