// Where a tap on a post, a person, a category or a tag leads.
import { navigateTo } from '@/kit/navigation/stack'
import type { Entrance } from '@/kit/page/page'
import type { Id } from '@/service/loose'
import type { LifeMember, LifePost, LifeTag } from './records'

export const POST_PAGE = '/lifes/pages/postdetails/postdetails'
export const MEMBER_PAGE = '/lifes/pages/userhome/userhome'
export const CHAT_PAGE = '/lifes/pages/message/Chat'
const LIST_PAGE = '/lifes/pages/postslist/postslist'

export const openPost = (life_id?: Id, entrance?: Entrance) => navigateTo(POST_PAGE, { life_id }, entrance)

export const openArticle = (news_id?: Id) => navigateTo(POST_PAGE, { news_id })

export const openMember = (uid?: Id, entrance?: Entrance) => navigateTo(MEMBER_PAGE, { uid }, entrance)

export const openChat = ({ uid, nickname }: LifeMember, entrance?: Entrance) =>
  navigateTo(CHAT_PAGE, { uid, nickname }, entrance)

export const openCategory = (post: Pick<LifePost, 'cate_title' | 'cate_id'>, from?: string) =>
  navigateTo(LIST_PAGE, { tittxt: post.cate_title, cate_id: post.cate_id, from })

export const openTag = (tag: LifeTag, from?: string) =>
  navigateTo(LIST_PAGE, { tittxt: tag.title, tag_id: tag.tag_id, from })
