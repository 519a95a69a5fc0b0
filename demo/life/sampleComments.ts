// What the neighbours have said under the sample posts and articles. Post 1 has three pages of comments, and its
// newest comment three pages of replies.
import { findMember } from '../members'
import { now } from '../protocol/state'
import type { Comment, Reply } from './model'

/** A reply that begins with "@" answers the one before it. */
type Said = [uid: number, content: string, replies?: Said[]]

/**
 * Splits a text on spaces and line breaks, so a comment itself must hold neither. Speakers step by
 * 4 through uids 12 to 22: 12, 16, 20, 13 and so on. As 4 and 11 share no factor, all eleven speak
 * before one repeats.
 */
const byTurns = (lines: string): Said[] => lines.split(/\s+/).map((line, at) => [12 + ((at * 4) % 11), line])

// prettier-ignore
const said: Record<number, Said[]> = {
  1: [
    ...byTurns(`这个颜色太治愈了 我也在现场，就在你后面那张长椅 天鹅是上个月刚来的 已设为壁纸 明天带娃去看 求问几点去最合适
      东门进去走五分钟就到 随手一拍都是大片 下班路上看到了，可惜没停车 想把它画下来 住在湖边真幸福 记得带件外套，湖边风大
      那两只天鹅每天傍晚都来 请大家不要投喂面包哦 跑步路过，配速都慢了 青澜的秋天从不让人失望 白鹭山顶看更壮观 周末人会不会很多
      七路公交直达 看完正好去老街口吃饭 奶奶我也去瞧瞧 手机拍的吗？真清楚 收藏了，改天去`),
    [12, '周六傍晚一起去看晚霞吧，想去的在下面接龙！', [
      [11, '好呀，我带相机'], [12, '@那合影就交给你了'],
      ...byTurns(`算我一个 我带两个小朋友 我带桂花糕 几点集合？ @五点，东门 我晚半小时到 报名报名 我带画板 下雨怎么办 @下雨就顺延
        我骑车过去 带上我家狗可以吗 @牵好绳就行 我带野餐垫 加一 我带热茶 我们宿舍三个人 看完一起吃饭？ @我来订位子 到时候见 期待！`),
    ]],
  ],
  2: [[15, '三周年快乐！从开张吃到现在。', [[14, '谢谢豆豆妈，常来！']]], [18, '糖藕真的一绝，口令我猜到了'], [1, '生意兴隆！']],
  3: [[19, '馆长今天也在认真值班', [[13, '值班内容是睡觉'], [19, '@那也是全勤']]], [15, '豆豆每次去都要先找它']],
  5: [[19, '苏奶奶，我想要一棵向日葵', [[17, '给你留着呢']]], [22, '社区花园也想请您去指导']],
  6: [[13, '同款三分糖！', [[1, '下次试试加桂花冻'], [13, '@记下了']]], [16, '布丁下午三点以后常卖完']],
  7: [[16, '是我的！这就去取，太感谢了', [[15, '找到就好']]]],
  8: [[18, '六点我还在梦里'], [1, '明天跟你一起跑', [[12, '东门见']]]],
  9: [[17, '手机课堂要报名吗？', [[22, '不用，直接来就行']]]],
  10: [[11, '那只狗画得太像了'], [14, '能给小店也画一张吗？', [[19, '好呀，换一碟糖藕']]]],
  13: [[12, '新步道有补水点吗？', [[2, '半山亭有一个']]]],
  14: [[22, '体育中心的李教练很会带小孩']],
  15: [[11, '团子好可爱！'], [17, '改天带来我家院子里玩']],
  19: [[20, '今早在车棚见过一只三花，去看看？', [[11, '这就去，谢谢！']]]],
  51: [[16, '身高一米七五合适吗？', [[20, '合适，座管能调']]], [18, '350出吗？']],
  52: [[19, '是41寸的吗？', [[18, '是的']]]],
  55: [[15, '可以只要一把吗？']],
  61: [[16, '第一次跑五公里，跟得上吗？', [[12, '放心，有人收尾']]]],
  62: [[15, '两岁半可以旁听吗？', [[1, '可以的，家长陪着就行']]]],
  901: [[12, '等了三年，终于能跑整圈了', [[18, '一圈多少公里？'], [12, '@十二公里出头']]], [20, '骑车的记得先检查刹车']],
  902: [[13, '以后下班也有地方去了'], [18, '考研人狂喜']],
  903: [[14, '我们在18号摊位，欢迎来尝']],
  905: [[22, '已经约好带孩子们去']],
}

/** The comments under a post or article, spread over the time since it came out. */
export function sampleComments(id: number, since: number): Comment[] {
  // An id without sample comments gives an empty list.
  const thread = said[id] ?? []
  // The count starts at 1 so that the last entry falls short of now. Post 2 has three comments and
  // one reply, which makes 5 steps, with entries at one to four fifths of the time since it came
  // out.
  const steps = thread.reduce((sum, [, , replies = []]) => sum + 1 + replies.length, 1)
  let step = 0
  // Each call moves the shared step on, which sets both time and id, so calls must follow reading
  // order. Post 2 gets 201 to 204, its reply taking 202. Past 100 entries the ids would run into
  // those of the next post.
  function next([uid, content]: Said) {
    const dateline = since + Math.floor(((now() - since) * ++step) / steps)
    return { id: id * 100 + step, author: findMember(uid), content: content.replace(/^@/, ''), dateline }
  }
  return thread.map(comment => {
    const made = { ...next(comment), replies: [] as Reply[] }
    // A reply with "@" points to the one pushed just before it under the same comment, so the
    // lookup must come before its own push. As a first reply it would point to nothing. Under post
    // 3, "那也是全勤" answers "值班内容是睡觉".
    for (const reply of comment[2] ?? [])
      made.replies.push({ ...next(reply), to: reply[1].startsWith('@') ? made.replies.at(-1) : undefined })
    return made
  })
}
