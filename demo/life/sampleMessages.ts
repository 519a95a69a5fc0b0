// The conversations that member 1 starts with, and what the neighbours answer. The one with member 2 has three pages.
import type { Member } from '../protocol/member'
import { now } from '../protocol/state'

/** A line that begins with ">" is member 1's. The last so many are unread. */
type Talk = [uid: number, minutesAgo: number, unread: number, lines: string]

// prettier-ignore
const talks: Talk[] = [
  [2, 35, 0, `小满，搬完家了吗？ >昨天刚搬完，还有十几个箱子没拆 梧桐里挺好的，离湖近 >是呀，早上能听见鸟叫 缺什么工具跟我说
    >正想借个电钻，装书架用 有，周五下班给你带过去 >太好了！ 墙是实心的吗？ >敲着挺实的 那我带八毫米的钻头 >专业
    团子还习惯吗？ >它比我适应得快，已经交到朋友了 哈哈，下次带它来爬山 >它腿短，怕是要你背上去 没问题，就当负重训练
    >看到你发的白鹭山照片了，真好看 新步道很好走，两小时到顶 >有台阶吗？ 前半段是缓坡，后面有一些 >那我应该可以 这周日去不去？
    >周日上午有绘本故事会，下午行 那就两点，正好看日落 >在哪儿集合？ 北门游客中心 >要带什么？ 水和外套，山顶风大
    >我再带点桂花糕 陈师傅家的？ >当然 那我负责热茶 >成交，周日见 周日见！`],
  [15, 6, 2, '你好，两把餐椅还在吗？ >还在的，随时可以来看 我今晚七点过去方便吗？ 顺便带豆豆看看团子'],
  [12, 130, 1, '>何叔，明早还是六点吗？ 对，东门见，先慢跑三公里 明早降温，记得多穿一件'],
  [17, 1500, 0, '>苏奶奶，向日葵多久浇一次水？ 土干了再浇，一次浇透 >记住啦，谢谢您'],
  [14, 4400, 0, '>陈师傅，糖藕能帮我留两份吗？ 留好了，打烊前来拿就行'],
  [18, 7300, 0, '同学你好，校园代取快递了解一下，首单免费，包月更划算，推荐朋友还有优惠！'],
]

/** Oldest first. */
export const sampleMessages = () =>
  talks
    .flatMap(([uid, minutesAgo, unread, lines]) =>
      lines.split(/\s+/).map((line, at, all) => {
        const later = all.length - 1 - at
        const [from, to] = line.startsWith('>') ? [1, uid] : [uid, 1]
        const dateline = now() - (minutesAgo + later * later * 2) * 60
        return { from, to, content: line.replace(/^>/, ''), dateline, isRead: later >= unread }
      }),
    )
    .sort((a, b) => a.dateline - b.dateline)

const ANSWERS = ['好的，没问题！', '你好呀，刚看到消息', '收到，我晚点细说', '行，那就这么定了']

/** Members 1 and 2, and whoever registers, are played by people and write for themselves. */
export const neighbourAnswers = ({ uid }: Member, turn: number) =>
  uid >= 11 && uid <= 22 ? ANSWERS[turn % ANSWERS.length] : undefined
