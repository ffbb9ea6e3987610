import { Strings } from '../../localization/Strings'
import type { ApiKey } from '../../network/ApiEndpoints'
import { newestHeard } from '../../network/arrivals'
import { type Answer, request, silent, toastMessage } from '../../network/request'
import type { ParishRecord } from '../../records/ParishRecord'
import type { PostRecord } from '../../records/PostRecord'
import type { UserRecord } from '../../records/UserRecord'
import { isMe } from '../../session/AppSingleToken'
import { endsSession } from '../../session/endSession'
import { type AppThunk, creator, put } from '../../store/actions'
import type { HeldReaction, Reaction } from '../../store/moves/reactions'
import type { AppAction } from '../../store/Payloads'
import { type ReactionType, sendReaction } from '../../store/sendReaction'
import { AppEventBus } from '../../utils/AppEventBus'
import { toast, toastError } from '../../utils/notices'
import { findOnWall } from './findOnWall'

declare module '../../store/Payloads' {
  interface Payloads extends Record<ReactionType, Reaction | HeldReaction> {
    /** These carry nothing. */
    NEWSFEED_VIDEOS_PAUSED: undefined
    NEWSFEED_VIDEOS_PLAYED: undefined
    NEWSFEED_VIDEOS_MUTED: undefined
    NEWSFEED_VIDEOS_UNMUTED: undefined
    GET_FEED_LIST: PostRecord[]
    GET_FEED_LIST_TOTAL_RECORD: number
    LOAD_MORE_FEEDS: { feeds: PostRecord[]; listType: 0 }
    GET_TOP_PARISHES: { parishes: ParishRecord[]; people: UserRecord[] }
    GET_RECOMMENDATION_FEED_LIST: PostRecord[]
    GET_POST_DETAIL: { data: PostRecord | null; index: number }
    EDIT_POST: { position: number; postData: PostRecord }
    /** A post's id. */
    DELETE_POST: string
    SHARE_POST: string
    NEWS_FEED_VISIBLE_INDEX: { visibleIndex: number | '' }
    UPDATE_FEEDLIST_SCROLLVALUE: number
    SET_SCREEN_NAME: string
    SET_OTHER_USER_ID: string
  }
}

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    /** The home feed is out of date; after a new post, with its body. */
    reloadFeed: object | undefined
    reloadGroupPost: undefined
    reloadParishData: undefined
    reloadBusinessFeed: { count: number; postId: string; increment: boolean } | undefined
  }
}

interface FeedPage {
  skip: number
  limit: number
  filterById?: ''
}

/** Larger than other rows: a reload brings so many at once. */
const mostPosts = 100

/** The posts held below those that a reload has brought: it does not bring all that somebody has read. */
const rest = (feeds: PostRecord[], held: PostRecord[]) => {
  const last = held.findIndex(({ _id }) => _id === feeds.at(-1)?._id)
  return last < 0 ? [] : held.slice(last + 1)
}

/** A page of the home feed, or all that is held to reload it. How it ended tells whether there may be more. */
export const getFeedList = (body: FeedPage, isReload = false) => {
  const arrived = (feeds: PostRecord[], held: PostRecord[] = []) =>
    body.skip
      ? put('LOAD_MORE_FEEDS', { feeds, listType: 0 })
      : put('GET_FEED_LIST', isReload ? [...feeds, ...rest(feeds, held)] : feeds)
  return request('feeds', {
    body: { filterById: '', ...body, limit: Math.min(body.limit, mostPosts) },
    latest: true,
    ok: ({ response }, _dispatch, getState) => [
      put('GET_FEED_LIST_TOTAL_RECORD', response.totalRecord),
      arrived([...response.data], getState().Newsfeeds.allFeeds),
    ],
    end: () => arrived([]),
    expired: endsSession,
    ...silent,
  })
}

const toastTryAgain = () => toastError(Strings.NetworkRequestFailedTryAgain)
const reloadFeed = () => AppEventBus.emit('reloadFeed')

/** A post as the server has it now, on its own. */
const askForPost = (id: string) =>
  request('postDataDetail', { ...silent, body: { id, skip: 0, requestType: 1 }, patience: 4000 })

/** Tells that the server has a post no longer. */
export const hasGone =
  (id: string): AppThunk<Promise<boolean>> =>
  async dispatch =>
    (await dispatch(askForPost(id))).outcome === 'refused'

/** Sends something about a post. When it is refused because the post has gone, that leaves every list. */
export const aboutPost =
  (id: string, send: AppThunk<Promise<Answer>>): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const answer = await dispatch(send)
    if (answer.outcome === 'refused')
      dispatch(hasGone(id)).then(isGone => isGone && dispatch(put('DELETE_POST', id)))
    return answer
  }

export const deleteFeed = (id: string) =>
  request('deletePostData', {
    method: 'DELETE',
    body: { id },
    find: hasGone(id),
    ok: () => [put('DELETE_POST', id), reloadFeed],
    refused: reply => {
      toastMessage(reply)
      // It may have been deleted elsewhere.
      reloadFeed()
    },
    lost: toastTryAgain,
  })

/** The same on a screen that is about the post: it closes. */
export const deleteAndLeave =
  (leave: () => void) =>
  (id: string): AppThunk<Promise<void>> =>
  async dispatch => {
    const { outcome } = await dispatch(deleteFeed(id))
    if (outcome !== 'ok') return
    AppEventBus.emit('reloadParishData')
    leave()
  }

/**
 * Shares a post on the user's wall, or (`onMyWall` false) tells the server that it was shared elsewhere. `post` is the
 * one that is shared.
 */
export const sharePost = (id: string, onMyWall: boolean, post?: PostRecord) => {
  const shared: AppThunk = dispatch => {
    toast(Strings.sharedOnYourWall)
    reloadFeed()
    dispatch(put('SHARE_POST', id))
  }
  const isShare = ({ isRepost, repostUserDetails, userId, description, postImage }: PostRecord) =>
    isRepost &&
    isMe(repostUserDetails?.userId) &&
    userId === post?.userId &&
    description === post?.description &&
    postImage === post?.postImage
  const send = request('sharePost', {
    body: { id, onMyWall },
    once: onMyWall,
    find: onMyWall ? findOnWall(isShare, newestHeard()) : undefined,
    ok: () => (onMyWall ? shared : undefined),
    lost: toastTryAgain,
  })
  return aboutPost(id, send)
}
/** Shares a video or an article on the user's wall. `url` is where it leads. */
export const shareItem = (id: string, kind: 'media' | 'news', url?: string) =>
  request('sharePost', {
    body: { id, [kind]: true },
    once: true,
    find: findOnWall(
      ({ userDetails, link, preview }) =>
        !!url && isMe(userDetails?.userId) && [link, (preview || undefined)?.url].includes(url),
      newestHeard(),
    ),
    ok: ({ response }) => toast(response.message ?? Strings.sharedOnYourWall),
    lost: toastTryAgain,
  })

/** The people recommended beside the feed. */
export const getTopParishes = () =>
  request('topEndorsedList', {
    ...silent,
    body: { skip: 0, limit: 5 },
    ok: ({ response }) => put('GET_TOP_PARISHES', { parishes: [], people: response.localUsers ?? [] }),
  })

export const reactWith = (type: ReactionType) => (body: Reaction, shown: PostRecord) =>
  sendReaction(
    change => put(type, change),
    body,
    shown,
    aboutPost(body.commentPostId, request('saveLike', { body, loader: 'none' })),
  )

/** Reacts to a post of any feed, or takes the reaction back. A failure says why. */
export const likePost = reactWith('LIKE_POST')
export const likeRecommendedPost = reactWith('RECOMMENDATION_LIKE_POST')

/** Opens a post for a detail screen or the caption editor; `index` is its place in its list. */
export const openPost = ({ feed, index }: { feed: PostRecord | null; index: number }) =>
  put('GET_POST_DETAIL', { data: feed, index })

const detailFrom = (endpoint: ApiKey) => (body: { id: string; skip: 0; requestType: 1 }) =>
  request(endpoint, {
    ...silent,
    body,
    latest: 'post detail',
    ok: ({ response }) => openPost({ feed: response.data[0] ?? null, index: 0 }),
    // It is gone, or not for this reader.
    refused: ({ code }) => [
      openPost({ feed: null, index: 0 }),
      ...(code < 500 ? [put('DELETE_POST', body.id)] : []),
    ],
  })

export const getPost = detailFrom('postDataDetail')
/** The same for a post that an app link names. */
export const getLinkedPost = detailFrom('newPostDataDetail')

/**
 * A post as it stands by now: it may have been changed on another device. Without an answer, as it is shown; nothing
 * when it is gone, which the user is told.
 */
export const newestOf =
  (post: PostRecord): AppThunk<Promise<PostRecord | undefined>> =>
  async dispatch => {
    const { outcome, reply } = await dispatch(askForPost(post._id))
    if (outcome === 'refused') {
      toastMessage(reply)
      dispatch(put('DELETE_POST', post._id))
      return
    }
    const newest = outcome === 'ok' && reply.response?.data?.[0]
    return newest ? { ...post, ...newest } : post
  }

export const storeRecommendations = creator('GET_RECOMMENDATION_FEED_LIST')

export type RecommendationType = 'video' | 'image'

/** Loads what goes with a post, below it. The server counts these pages, not their posts. */
export const getRecommendations = (feed: PostRecord, type: RecommendationType) => {
  let last = 0
  return ({ skip }: { skip: number }) => {
    const page = skip ? last + 1 : 1
    const take =
      (found: PostRecord[]): AppThunk =>
      (dispatch, getState) => {
        last = page
        const all = getState().Newsfeeds.recommendationAllFeeds
        // The reader may have liked it meanwhile.
        const held = skip ? all : [all.find(({ _id }) => _id === feed._id) ?? feed]
        const others = found.filter(({ _id }) => !held.some(post => post._id === _id))
        dispatch(storeRecommendations([...held, ...others]))
      }
    return request('getRecommendations', {
      ...silent,
      body: { page, type },
      latest: true,
      ok: ({ response }) => take(response.data),
      end: () => take([]),
    })
  }
}

export const editPost = (position: number, postData: PostRecord) => put('EDIT_POST', { position, postData })

/** Names the row in view, whose video may play; an empty text when there is none. */
export const setVisiblePost = (visibleIndex: number | '') => put('NEWS_FEED_VISIBLE_INDEX', { visibleIndex })

export const newsfeedVideosPaused = (): AppAction => put('NEWSFEED_VIDEOS_PAUSED')
export const newsfeedVideosPlayed = (): AppAction => put('NEWSFEED_VIDEOS_PLAYED')
export const newsfeedVideosMuted = (): AppAction => put('NEWSFEED_VIDEOS_MUTED')
export const newsfeedVideosUnmuted = (): AppAction => put('NEWSFEED_VIDEOS_UNMUTED')

// Kept for the names alone: nothing uses what follows.
export const scrollValueUpdated = creator('UPDATE_FEEDLIST_SCROLLVALUE')
export const setScreenName = creator('SET_SCREEN_NAME')
export const setOtherUserId = creator('SET_OTHER_USER_ID')
export {
  getLinkedPost as linkDetailApiCalling,
  getPost as feedDetailApiCalling,
  likeRecommendedPost as recommendationLikePost,
  openPost as feedDetail,
  setVisiblePost as updataFeedListVisiableIndex,
  storeRecommendations as getRecommendationFeedListTwo,
}
