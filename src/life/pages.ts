// The pages of this room, each with its title and bar.
import type { PageList } from '@/kit/navigation/pageList'

// prettier-ignore
export const lifePages = {
  // Posts in lists, and people
  '/lifes/pages/home/search': { title: '搜索', bar: 'immersive', page: () => import('./search/SearchPage.vue') },
  '/lifes/pages/map/map': { title: '位置', background: '#f5f5f5', page: () => import('./MapPage.vue') },
  '/lifes/pages/mine/mines': { title: '我的', pullDown: true, page: () => import('./personal/PersonalPage.vue') },
  '/lifes/pages/mine/suggstFollew': { title: '推荐关注', bar: 'white', page: () => import('./people/SuggestionsPage.vue') },
  '/lifes/pages/postslist/postslist': { title: '帖子列表', bar: 'immersive', background: '#f5f5f5', page: () => import('./feed/PostListPage.vue') },
  '/lifes/pages/userhome/userhome': { title: '用户主页', bar: 'none', bottomDistance: 60, page: () => import('./people/MemberPage.vue') },

  // A post’s own page
  '/lifes/pages/postdetails/postdetails': { title: '详情', bar: 'none', page: () => import('./post/PostPage.vue') },
  '/lifes/pages/postdetails/report': { title: '举报', bar: 'white', page: () => import('./post/ReportPage.vue') },
  '/lifes/pages/postdetails/video': { title: '视频', bar: 'none', background: '#000', page: () => import('./post/VideoPage.vue') },
  '/lifes/pages/redpacket/redpacket': { title: '红包详情', bar: 'none', page: () => import('./packet/PacketLogPage.vue') },

  // Publishing
  '/lifes/pages/posttie/index': { title: '发布帖子', bar: 'immersive', background: '#f5f5f5', page: () => import('./compose/ComposerPage.vue') },
  '/lifes/pages/posttie/redbao': { title: '塞红包', bar: 'white', background: '#f5f5f5', page: () => import('./compose/packet/PacketPage.vue') },
  '/lifes/pages/posttie/searchlocal': { title: '搜索', bar: 'search', searchHint: '搜索您的位置', background: '#f5f5f5', page: () => import('./compose/place/PlacePage.vue') },
  '/lifes/pages/posttie/tieshare': { title: '帖子长图分享', bar: 'white', background: '#fff', page: () => import('./compose/poster/PosterPage.vue') },
  '/lifes/pages/posttie/xuantype': { title: '同城话题', bar: 'white', background: '#f5f5f5', page: () => import('./compose/CategoryPage.vue') },
  '/lifes/pages/posttie/zhiding': { title: '选择置顶时间', bar: 'white', background: '#f5f5f5', page: () => import('./compose/pin/PinPage.vue') },

  // Messages
  '/lifes/pages/message/Chat': { title: '与某某的聊天', bar: 'white', background: '#f5f5f5', page: () => import('./messages/chat/ChatPage.vue') },
  '/lifes/pages/message/CommentReply': { title: '评论与回复', bar: 'white', background: '#f5f5f5', page: () => import('./messages/comments/CommentsPage.vue') },
  '/lifes/pages/message/Praise': { title: '收到的赞', bar: 'white', background: '#f5f5f5', page: () => import('./messages/LikesPage.vue') },
  '/lifes/pages/message/ShieldList': { title: '屏蔽名单', bar: 'white', background: '#f5f5f5', page: () => import('./messages/BlockListPage.vue') },
  '/lifes/pages/message/message': { bar: 'none', page: () => import('./messages/MessagePage.vue') },
} satisfies PageList
