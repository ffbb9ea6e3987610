import { useFocusEffect } from '@react-navigation/native'
import type { ViewToken } from '@shopify/flash-list'
import { type ReactElement, useCallback, useMemo } from 'react'
import { PagedList } from '../components/lists/PagedList'
import { currentlyVideoPlayingInstance, videoStartPage } from '../network/CommonActions'
import { useAppDispatch } from '../store/AppStore'
import type { ServerRecord } from '../types'
import type { Paging } from '../utils/lists/usePagedList'
import { appPictures } from '../utils/pictures/pictures'
import { FeedPostCard } from './card/FeedPostCard'
import type { PostActions, PostScreen } from './card/postCard'
import { updataFeedListVisiableIndex } from './NewsFeedActions'
import { postInView, viewOf } from './postInView'
import { type Beside, lookOf, type PostRow, postRows } from './postRows'
import { useSteadyPlace } from './useSteadyPlace'

/** The videos of a list play while its screen is in front. */
const useVideosOf = (screen: PostScreen) => {
  const dispatch = useAppDispatch()
  useFocusEffect(
    useCallback(() => {
      dispatch(videoStartPage(screen))
      return () => {
        dispatch(currentlyVideoPlayingInstance({ id: '', videoInstance: null }))
        dispatch(videoStartPage(''))
      }
    }, [dispatch, screen]),
  )
}

interface Props extends Partial<Pick<Paging, 'loading' | 'refreshing' | 'loadingMore' | 'failed' | 'retry'>> {
  screen: PostScreen
  posts: readonly ServerRecord[]
  /** From `usePostActions`. */
  actions: PostActions
  refresh?: () => void
  loadMore?: () => void
  beside?: Beside
  empty?: string
  header?: ReactElement | null
}

/** Every list of posts: its pages, its cards, and which of its videos plays. */
export function PostList({ screen, posts, actions, beside, ...list }: Props) {
  const dispatch = useAppDispatch()
  useVideosOf(screen)
  const rows = useMemo(() => postRows(posts, beside), [posts, beside])
  const steady = useSteadyPlace(rows)
  const renderRow = useCallback(
    ({ post, index, other }: PostRow) =>
      post ? <FeedPostCard feed={post} index={index} screen={screen} actions={actions} /> : (other ?? null),
    [screen, actions],
  )

  const view = viewOf(screen)
  const viewability = useMemo(
    () => ({ itemVisiblePercentThreshold: view.percent, minimumViewTime: view.milliseconds }),
    [view],
  )
  const onView = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken<PostRow>[] }) => {
      const visible = viewableItems.filter(({ item }) => item.post).map(({ item }) => item.index)
      dispatch(updataFeedListVisiableIndex(postInView(visible, view)))
    },
    [dispatch, view],
  )
  return (
    <PagedList
      ref={steady}
      maintainVisibleContentPosition={keepsPlace}
      rows={rows}
      renderRow={renderRow}
      getItemType={lookOf}
      viewabilityConfig={viewability}
      onViewableItemsChanged={onView}
      onEndReachedThreshold={0.01}
      drawDistance={600}
      skeleton="news"
      emptyPicture={appPictures.noPosts}
      contentContainerStyle={styles.posts}
      {...list}
    />
  )
}

const keepsPlace = { disabled: false }
const styles = { posts: { paddingTop: 8, paddingBottom: 30 } }
