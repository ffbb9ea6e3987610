import { useMemo, useRef } from 'react'
import { ShareLinkHelper } from '../../device/ShareLinkHelper'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { RssNewsItem } from '../../records/NewsRecord'
import { useAppDispatch } from '../../store/AppStore'
import { wordsOf } from '../../utils/html'
import type { PostActions } from '../posts/card/postCard'
import { shareItem } from '../posts/NewsFeedActions'
import { ShareOptions } from '../posts/ShareOptions'
import { rssNewsFeedLike } from './newsOfTheWeb'

const shareWithOthers = ({ _id, title = '', description, link = '', image }: RssNewsItem) =>
  ShareLinkHelper.shareAppContents(title, wordsOf(description), link, 'RssNews', _id, image)

/** What can be done to the web's news. `reload` asks for their new counts. */
export const useNewsActions = (reload: () => void): PostActions<RssNewsItem> => {
  const dispatch = useAppDispatch()
  // Cards are drawn anew with other actions: these stay.
  const newest = useRef(reload)
  newest.current = reload
  return useMemo(() => {
    const { navigateToStackAction: push } = NavigationService
    return {
      onLike: ({ _id: commentPostId }, _index, status, emojiType) =>
        dispatch(rssNewsFeedLike({ commentPostId, status, emojiType })),
      onLikeUsers: postId => push('UserLikeList', { postId, postType: 'RssNewsFeed' }),
      onComment: postId => push('CommentList', { postId, pageName: 'rssNewsFeeds' }),
      onShare: (id, _index, item) =>
        ShareOptions(item, {
          shareOnWall: async () => {
            const { outcome } = await dispatch(shareItem(id, 'news', item.link))
            if (outcome === 'ok') newest.current()
          },
          shareWithOthers: () => shareWithOthers(item),
        }),
      onShareCountClick: id => push('SharedUsersList', { id, title: Strings.sharedBy }),
    }
  }, [dispatch])
}
