// Posts and news, recommended and listed, and the life section's figures.
import { listModule, type Family } from '../../micropage/family'
import FeedBlock from './FeedBlock.vue'
import NewsSection from './NewsSection.vue'
import Recommended from './Recommended.vue'
import PostSection from './section/PostSection.vue'
import Statistics from './Statistics.vue'

const section = listModule('lifelist', PostSection)

export default {
  tongji: Statistics,
  'lifetuijian life': Recommended,
  'lifetuijian job': Recommended,
  'lifetuijian house': Recommended,
  'lifetuijian second': Recommended,
  'lifetuijian community': Recommended,
  'lifelist life': listModule('lifelist', FeedBlock),
  'lifelist job': section,
  'lifelist house': section,
  'lifelist second': section,
  'lifelist community': section,
  news: listModule('news', NewsSection),
} satisfies Family
