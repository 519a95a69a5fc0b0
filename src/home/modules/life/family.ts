// Posts and news, recommended and listed.
import { listModule, type Family } from '../../micropage/family'
import FeedBlock from './FeedBlock.vue'

export default { 'lifelist life': listModule('lifelist', FeedBlock) } satisfies Family
