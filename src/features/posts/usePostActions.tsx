import { type ReactElement, useMemo, useRef } from 'react'
import { type StringKey, Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { type EntityKind, openEntity } from '../../navigation/openEntity'
import { isVisitor, toSignIn } from '../../navigation/visitors'
import type { PostRecord } from '../../records/PostRecord'
import { useAppDispatch } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import type { Reaction } from '../../store/moves/reactions'
import { type AppEvent, AppEventBus } from '../../utils/AppEventBus'
import { ask } from '../../utils/ask'
import { showWorking } from '../../utils/notices'
import type { PostActions } from './card/postCard'
import type { CommentOwnerKind } from './comments/CommentActions'
import { deleteFeed, editPost, likePost, newestOf, sharePost } from './NewsFeedActions'
import { PostDialogs, type PostDialogsHandle } from './PostDialogs'
import { ShareOptions } from './ShareOptions'
import { shareOnFacebook } from './shareOnFacebook'

/** How a list of posts differs from the home feed. */
export interface PostOptions {
  /** What the comment screen is told of the list. */
  pageName: CommentOwnerKind
  like?: (reaction: Reaction, post: PostRecord) => AppThunk<unknown>
  remove?: (postId: string) => AppThunk<Promise<unknown>>
  /** Where posts are edited. */
  composer?: 'NewsPost'
  /** Opens a post in its composer, once the user has agreed. */
  edit?: (post: PostRecord, index: number) => void
  /** The title of shared links. */
  shareTitle?: StringKey
  /** Posts can go to Facebook, and the server counts what is shared outside the app. */
  sharesOutside?: true
  /** Sends reports to the administrators of the page as well. */
  isReportToAdmin?: boolean
  /** The event that follows a report. */
  reload?: Extract<AppEvent, `reload${string}`>
  /** Stand in for the actions below; `undefined` takes one away. */
  overrides?: PostActions
}

/** Overrides for screens where the names of pages lead nowhere. */
export const closedPages: PostActions = {
  onParishTap: undefined,
  onGroupTap: undefined,
  onBusinessTap: undefined,
  onEventTap: undefined,
}

/** A visitor reads, and looks at pictures. */
export const forVisitors: PostActions = {
  onReport: toSignIn,
  onEdit: toSignIn,
  onDelete: toSignIn,
  onLike: toSignIn,
  onLikeUsers: toSignIn,
  onComment: toSignIn,
  onShare: toSignIn,
  onShareCountClick: toSignIn,
}

const openPage = (kind: EntityKind) => (_id: string, name: string) => openEntity(kind, { _id, name })

/**
 * Everything that can be done to a post, for the cards of a list, and the dialogs that the screen draws for it.
 * Give it options that stay the same: with other ones, all cards are drawn anew.
 */
export const usePostActions = (options: PostOptions): { actions: PostActions; dialogs: ReactElement } => {
  const dispatch = useAppDispatch()
  const dialogs = useRef<PostDialogsHandle>(null)
  return useMemo(() => {
    const { like = likePost, remove = deleteFeed, reload = 'reloadFeed', pageName } = options
    // Each post has a card of its own for these: the way back leads from one to the other.
    const { navigate, navigateToStackAction: push } = NavigationService
    const edit =
      options.edit ??
      ((post, position) =>
        navigate(options.composer ?? 'EditNewsPost', {
          postOnType: 'EditPost',
          id: post._id,
          post,
          position,
          editPost: (edited: PostRecord, place: number) => dispatch(editPost(place, edited)),
        }))

    const actions: PostActions = {
      onPicTap: userId => openEntity('user', userId),
      onParishTap: openPage('parish'),
      onGroupTap: openPage('group'),
      onBusinessTap: openPage('business'),
      onEventTap: id => openEntity('event', id, 'Home'),
      onReport: post => dialogs.current?.report(post),
      onEdit: (_id, post, index) =>
        ask(Strings.wantToEditPost, async () => {
          const isHere = NavigationService.watchPlace()
          const newest = await showWorking(dispatch(newestOf(post)))
          if (newest && isHere()) edit(newest, index)
        }),
      onDelete: id => ask(Strings.sureWatnTodeltePost, () => showWorking(dispatch(remove(id)))),
      onLike: (post, _index, status, emojiType) =>
        dispatch(like({ commentPostId: post._id, status, emojiType }, post)),
      onLikeUsers: postId => push('UserLikeList', { postId }),
      onComment: postId => push('CommentList', { postId, pageName }),
      onShare: (id, _index, post) =>
        ShareOptions(post, {
          title: options.shareTitle && Strings[options.shareTitle],
          shareOnWall: () => showWorking(dispatch(sharePost(id, true, post))),
          ...(options.sharesOutside && {
            onShared: () => dispatch(sharePost(id, false)),
            more: [{ text: Strings.ShareOnFacebook, onPress: () => dispatch(shareOnFacebook(post)) }],
          }),
        }),
      onShareCountClick: id => push('SharedByList', { id, title: Strings.sharedBy }),
      onMediaImageTap: address => dialogs.current?.show(address),
      ...options.overrides,
      ...(isVisitor() && forVisitors),
    }
    return {
      actions,
      dialogs: (
        <PostDialogs
          ref={dialogs}
          isReportToAdmin={options.isReportToAdmin}
          onReported={() => AppEventBus.emit(reload)}
        />
      ),
    }
  }, [dispatch, options])
}
