import type { PageRequest } from '../../lists/paging/usePagedList'
import { request } from '../../network/request'
import type { RssNewsItem } from '../../records/NewsRecord'
import type { PostPerson } from '../../records/PostRecord'
import { put } from '../../store/actions'
import { liked } from '../posts/comments/ArticleActions'
import { list } from '../posts/comments/CommentActions'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    /** The news of the web are out of date. */
    reloadRSSFeeds: undefined
  }
}

declare module '../../store/Payloads' {
  interface Payloads {
    RSS_NEWS_FEED: RowPage<RssNewsItem>
    RSS_NEWS_FEED_LAST: { skip: number }
    RSS_NEWS_FEED_LIKE: { commentPostId: string; likeUsers?: PostPerson[] | null } & Partial<RssNewsItem>
  }
}

export const getNewsRssFeed = (body: PageRequest & { category: string; search: string }) =>
  request('getRSSList', {
    ...list,
    body,
    ok: ({ response }) => put('RSS_NEWS_FEED', { data: response.data, skip: body.skip }),
    end: () => put('RSS_NEWS_FEED_LAST', { skip: body.skip }),
  })

export const rssNewsFeedLike = liked<{ commentPostId: string; status: boolean; emojiType: number }>(
  'saveRssFeedlike',
  'RSS_NEWS_FEED_LIKE',
)
