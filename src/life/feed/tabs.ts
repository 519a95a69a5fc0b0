/** Each `value` is the `status` that the server is asked for. */
export const FEED_TABS = ['看帖', '热门', '关注', '附近', '视频'].map((title, value) => ({ title, value }))

/** The tab of the posts by those whom the viewer follows. */
export const FOLLOWED = 2
