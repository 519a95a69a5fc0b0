// The posts that the city starts with, the newest of each family first.
import { places } from '../map/places'
import { members } from '../members'
import { picture } from '../pictures/address'
import { now } from '../protocol/state'
import type { Family, Post } from './posts'

type Sketch = [category: string, title: string, content: string, subjects: string, facts?: Post['facts']]

// prettier-ignore
const sketches: Record<Family, Sketch[]> = {
  life: [
    ['随手拍', '', '今天湖滨公园的晚霞太好看了，环湖东路的长椅是最佳位置。', 'sunset national-park swan'],
    ['美食探店', '', '陈阿婆家的虾仁三鲜饺，每只都有一整颗虾，中午去要排一会儿队。', 'dumpling'],
    ['打听求助', '', '梧桐里附近有靠谱的修自行车师傅吗？后轮老是慢撒气。', ''],
    ['随手拍', '', '图书馆门口的橘猫又胖了一圈，保安大叔说它叫馆长。', 'cat books'],
    ['打听求助', '', '在南门菜市场捡到一串钥匙，挂着蓝色小鲸鱼，已交到服务台。', 'key'],
    ['美食探店', '', '慢半拍的桂花龙井选三分糖刚刚好，配焦糖布丁绝了。', 'teacup-without-handle custard'],
    ['随手拍', '', '周末爬了白鹭山，新修的步道很好走，两小时能到顶。', 'mountain'],
  ],
  job: [
    ['餐饮服务', '茶铺招调茶师', '有人带，做五休二，包工作餐。', '', { company: '慢半拍茶铺', salary: '5200' }],
    ['技术设计', '平面设计师', '负责门店物料和包装设计，请带作品。', '', { company: '云杉文创', salary: '面议' }],
    ['餐饮服务', '超市理货员', '早晚两班可选，就近安排。', '', { company: '青禾里生活超市', salary: '4500' }],
  ],
  house: [
    ['二手房', '梧桐里南北通透两居', '三楼，满五年，步行到实验小学八分钟。', 'house', { apartment: '2室1厅', area: '78', price: '16500', xiaoqu_addr: '梧桐街26号' }],
    ['新房', '锦绣花园带院三居', '一楼带三十平小院，人车分流。', 'house-with-garden', { apartment: '3室2厅', area: '118', price: '14200', xiaoqu_addr: '锦绣路200号' }],
  ],
  second: [
    ['出行代步', '九成新通勤自行车', '骑了半年，送锁和车筐，可试骑。', 'bicycle', { price: '380' }],
    ['乐器图书', '民谣吉他带琴包', '刚换的弦，适合入门。', 'guitar', { price: '260' }],
    ['数码家电', '微单相机套机', '快门三千次，两块电池。', 'camera', { price: '2100' }],
  ],
  community: [
    ['运动户外', '周六环湖晨跑', '早上七点湖滨公园东门集合，五公里，新手友好。', 'running-shoe'],
    ['亲子读书', '图书馆绘本故事会', '适合三到六岁的孩子，限二十组家庭。', 'open-book'],
  ],
}

export function samplePosts(): Post[] {
  const all = Object.entries(sketches).flatMap(([from, rows]) =>
    rows.map(row => [from as Family, ...row] as const),
  )
  const categories = [...new Set(all.map(([, category]) => category))]
  return all.map(([from, category, title, content, subjects, facts = {}], index) => ({
    ...{ id: index + 1, from, title, content, facts },
    category: { id: categories.indexOf(category) + 1, title: category },
    author: members()[2 + (index % 12)]!,
    photos: subjects
      .split(' ')
      .filter(Boolean)
      .map(subject => picture(subject)),
    place: places[(index + 6) % 11]!,
    dateline: now() - (12 + index * 95) * 60,
    views: 120 + ((index * 371) % 900),
    likes: 3 + ((index * 29) % 70),
    comments:
      index % 2 ? [] : [{ nickname: members()[2 + ((index + 1) % 12)]!.nickname, content: '帮顶一下' }],
    closes: from === 'community' ? now() + 5 * 86_400 : undefined,
  }))
}
