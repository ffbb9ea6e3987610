import { useMemo, useRef } from 'react'
import { ShareLinkHelper } from '../../device/ShareLinkHelper'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { RssNewsItem } from '../../records/NewsRecord'
import { useAppDispatch } from '../../store/AppStore'
import { put } from '../../store/actions'
import { type HeldReaction, type Reaction, react } from '../../store/moves/reactions'
import { sendReaction } from '../../store/sendReaction'
import { wordsOf } from '../../utils/html'
import { showWorking } from '../../utils/notices'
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
      onLike: ({ _id, likeUserResults: likeUsers, ...item }, _index, status, emojiType) => {
        const shown = { ...item, _id, likeUsers }
        const reaction = { commentPostId: _id, status, emojiType }
        const show = (change: Reaction | HeldReaction) =>
          put('RSS_NEWS_FEED_LIKE', { ...react(shown, change), commentPostId: _id })
        dispatch(sendReaction(show, reaction, shown, rssNewsFeedLike(reaction)))
      },
      onLikeUsers: postId => push('UserLikeList', { postId, postType: 'RssNewsFeed' }),
      onComment: postId => push('CommentList', { postId, pageName: 'rssNewsFeeds' }),
      onShare: (id, _index, item) =>
        ShareOptions(item, {
          shareOnWall: async () => {
            const { outcome } = await showWorking(dispatch(shareItem(id, 'news', item.link)))
            if (outcome === 'ok') newest.current()
          },
          shareWithOthers: () => shareWithOthers(item),
        }),
      onShareCountClick: id => push('SharedUsersList', { id, title: Strings.sharedBy }),
    }
  }, [dispatch])
}
