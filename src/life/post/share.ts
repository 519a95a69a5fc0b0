import type { ShareScene } from '@/host/bridge'
import { count } from '@/service/loose'
import { share } from '@/ui/share/share'
import { isNews, type OpenPost } from './record'

/** Hands the record's texts to the host just as they came. Only an article without a video goes by its own title. */
export function sharePost(post: OpenPost, scene: ShareScene) {
  const title = isNews(post) && !count(post.type) ? post.title : post.cate_title
  return share([post.content, post.link, title, post.thumb, scene])
}
