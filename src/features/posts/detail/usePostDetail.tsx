import { useCallback, useMemo } from 'react'
import { PagedList } from '../../../lists/paging/PagedList'
import { useOwnPlace } from '../../../lists/paging/useOwnPlace'
import { type Paging, usePagedList } from '../../../lists/paging/usePagedList'
import { useTurn } from '../../../lists/Sections'
import { NewsSkeleton } from '../../../lists/skeleton/skeletons'
import { Strings } from '../../../localization/Strings'
import type { Answer } from '../../../network/request'
import type { PostRecord } from '../../../records/PostRecord'
import { useAppSelector } from '../../../store/AppStore'
import type { AppThunk } from '../../../store/actions'
import { FeedPostCard } from '../card/FeedPostCard'
import type { PostActions } from '../card/postCard'
import { type getPost, openPost } from '../NewsFeedActions'
import { postRows } from '../postRows'
import { useShapedRows } from '../useShapedRows'

const show = (feed: PostRecord | null) => openPost({ feed, index: 0 })

/**
 * The post that a screen is about, asked for with one of the two requests for it. `card` draws it above its
 * comments; `missing` stands in for all of them when it is gone or could not be loaded.
 */
export const usePostDetail = (id: string, ask: typeof getPost, actions: PostActions) => {
  const selected = useAppSelector(state => state.Newsfeeds.selectedFeedDetail)
  const { own, isBack } = useOwnPlace(selected, show)
  const load = useCallback(
    (): AppThunk<Promise<Answer>> => async dispatch => {
      const answer = await dispatch(ask({ id, skip: 0, requestType: 1 }))
      // Asking again would not bring it back.
      return answer.outcome === 'refused' ? { ...answer, outcome: 'end' } : answer
    },
    [ask, id],
  )
  const held = useMemo(() => (own ? [own] : []), [own])
  const { rows, refresh, reload, ...paging } = usePagedList(load, held, { isWhole: true, isBack })

  const shaped = useShapedRows(useMemo(() => postRows(rows), [rows]))
  const post = shaped.rows[0]?.post
  return {
    card: post ? (
      <FeedPostCard feed={post} index={0} screen="FeedDetail" actions={actions} />
    ) : (
      <NewsSkeleton />
    ),
    missing: !rows.length && !paging.loading && (
      <PagedList {...paging} rows={rows} renderRow={() => null} emptyTitle={Strings.postGone} />
    ),
    refresh,
    reload,
    isLoading: !post,
  }
}

/** The comments below it wait for it: it would push them down, under the finger. */
export const useBelowPost = <Comments extends Pick<Paging, 'loading'>>(
  comments: Comments,
  isPostLoading: boolean,
) => (useTurn(comments.loading, isPostLoading) ? { ...comments, rows: [], loading: true } : comments)
