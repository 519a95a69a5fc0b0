// The mall's goods, as the city keeps them. Prices are in cents.

export const KINDS = { plain: '0', sale: '1', bargain: '2', group: '3' }
/**
 * A new kind needs a code in KINDS and also a share in the SHARES of products.ts, which priceOf
 * looks up by this name to work out the promotion's price.
 */
export type Kind = keyof typeof KINDS

/** `type` 1 is sent home and 2 used in the store; `need_yuyue` 2 needs a booking and 1 none. */
export const goods = (
  [
    ['向日葵花束', 'sunflower', '1', 68_00, 412, 4.9, 'sale'],
    ['郁金香 10枝', 'tulip', '1', 89_00, 236, 4.8, 'group'],
    ['手绘青澜明信片', 'framed-picture', '1', 18_00, 980, 4.7, 'plain'],
    ['实木靠背椅', 'chair', '2', 239_00, 87, 4.6, 'bargain'],
    ['桂花香薰蜡烛', 'candle', '2', 45_00, 530, 4.8, 'sale'],
    ['桌面绿植', 'potted-plant', '2', 26_00, 644, 4.5, 'plain'],
    ['洗剪吹单次', 'scissors', '3', 49_00, 1210, 4.5, 'group', 'booked'],
    ['游泳单次票', 'goggles', '3', 35_00, 1675, 4.7, 'sale'],
    ['亲子游泳体验课', 'person-swimming', '3', 99_00, 158, 5, 'bargain', 'booked'],
    ['抱抱熊毛绒玩偶', 'teddy-bear', '1', 79_00, 305, 4.9, 'group'],
    ['白瓷茶具一壶四杯', 'teapot', '1', 128_00, 122, 4.8, 'bargain'],
    ['晴雨两用折叠伞', 'umbrella', '2', 39_00, 716, 4.6, 'sale'],
    ['手编收纳篮', 'basket', '2', 32_00, 268, 4.4, 'group'],
    ['复古小闹钟', 'alarm-clock', '2', 42_00, 194, 4.5, 'bargain'],
    ['儿童绘本 6册', 'books', '1', 86_00, 451, 4.9, 'plain'],
    ['红玫瑰 19枝', 'rose', '1', 139_00, 367, 4.9, 'sale'],
    ['山茶花手工皂', 'soap', '2', 22_00, 582, 4.7, 'group'],
    ['入门木吉他', 'guitar', '1', 299_00, 64, 4.8, 'bargain'],
    ['多肉小盆栽', 'cactus', '2', 15_00, 803, 4.6, 'plain'],
    ['城市地标拼图', 'puzzle-piece', '1', 58_00, 143, 4.7, 'plain'],
  ] as const
).map(([title, subject, cate_id, price, sales, score, kind, booked], index) => ({
  id: index + 1,
  title,
  subject,
  cate_id,
  price,
  sales,
  score,
  kind,
  type: cate_id === '3' ? '2' : '1',
  need_yuyue: booked ? '2' : '1',
}))

/**
 * Taken from the table, whose `as const` keeps each kind a literal that can index KINDS and
 * SHARES. The id is the row's position, and products.ts builds on it: product 1 has the
 * three-minute sale, and ids above 14 count as new. A row put in the middle shifts every later id,
 * so new goods belong at the end.
 */
export type Goods = (typeof goods)[number]
