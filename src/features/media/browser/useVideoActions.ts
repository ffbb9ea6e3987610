import { useMemo, useRef } from 'react'
import { ShareLinkHelper } from '../../../device/ShareLinkHelper'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { isVisitor } from '../../../navigation/visitors'
import { share } from '../../../platform/sharing'
import type { MediaVideo } from '../../../records/MediaRecord'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch } from '../../../store/AppStore'
import { put } from '../../../store/actions'
import { type HeldReaction, type Reaction, react } from '../../../store/moves/reactions'
import { sendReaction } from '../../../store/sendReaction'
import { showWorking } from '../../../utils/notices'
import type { PostActions } from '../../posts/card/postCard'
import { resetVideoFeedComments } from '../../posts/comments/CommentActions'
import { shareItem } from '../../posts/NewsFeedActions'
import { ShareOptions } from '../../posts/ShareOptions'
import { forVisitors } from '../../posts/usePostActions'
import { MainMediaActions } from './browserActions'

/** The category that a shared link opens. No screen opens those of a page: its videos go by their own address. */
interface SharedCategory {
  _id: string
  name?: string
}
export const shareVideo = ({ videoTitle = '', videoDesc = '', videoUrl }: MediaVideo, of?: SharedCategory) =>
  of
    ? ShareLinkHelper.shareAppContents(
        of.name ?? videoTitle,
        videoDesc || videoTitle,
        AppSingleToken._id,
        'media',
        of._id,
      )
    : share({ title: videoTitle, url: videoUrl, subject: Strings.pewfoldAppLink })

/** What can be done to the videos of a list. `reload` asks for their new counts. */
export const useVideoActions = (reload: () => void, category?: SharedCategory): PostActions<MediaVideo> => {
  const dispatch = useAppDispatch()
  const { _id, name } = category ?? {}
  // Cards are drawn anew with other actions: these stay.
  const newest = useRef(reload)
  newest.current = reload
  return useMemo(() => {
    const { navigateToStackAction: push } = NavigationService
    return {
      onLike: (video, _index, status) => {
        const { _id, likeStatus = false, likeCount = 0 } = video
        if (status === likeStatus) return
        const { _id: userId } = AppSingleToken
        const like = { userId, commentPostId: _id, likeStatus, likeCount, emojiType: 0 } as const
        const show = (change: Reaction | HeldReaction) =>
          put('VIDEO_FEED_LIKE_POST', { ...react(video, change), _id })
        dispatch(sendReaction(show, { ...like, status }, video, MainMediaActions.videoFeedLikePost(like)))
      },
      onLikeUsers: postId => push('UserLikeList', { postId, postType: 'VideoFeed' }),
      onComment: postId => {
        dispatch(resetVideoFeedComments())
        push('VideoFeedCommentList', { postId, pageName: 'videoFeeds' })
      },
      onShare: (id, _index, video) =>
        ShareOptions(video, {
          shareOnWall: async () => {
            const { outcome } = await showWorking(dispatch(shareItem(id, 'media', video.videoUrl)))
            if (outcome === 'ok') newest.current()
          },
          shareWithOthers: () => shareVideo(video, _id ? { _id, name } : undefined),
        }),
      onShareCountClick: id => push('SharedUsersList', { id, title: Strings.sharedBy }),
      ...(isVisitor() && forVisitors),
    }
  }, [dispatch, _id, name])
}
