// Deleted posts. Their likes and comments stay in the members' own lists.
import { findMember } from '../members'
import { daysAgo, state } from '../protocol/state'
import type { Post } from './model'

export type RemovedPost = Pick<Post, 'id' | 'author' | 'comments'>

export const removedPosts = state((): RemovedPost[] => [
  {
    id: 74,
    author: findMember(1),
    comments: [
      {
        id: 7401,
        author: findMember(19),
        content: '纸箱还有吗？我想要几个',
        dateline: daysAgo(2),
        replies: [],
      },
    ],
  },
])
