import type { FlashListRef, ViewToken } from '@shopify/flash-list'
import { type ComponentProps, type ReactElement, type RefObject, useCallback, useMemo, useRef } from 'react'
import type { ViewStyle } from 'react-native'
import { PagedList } from '../../lists/paging/PagedList'
import type { Paging } from '../../lists/paging/usePagedList'
import { firstPostSeen } from '../../navigation/openingSteps'
import type { PostRecord } from '../../records/PostRecord'
import { useAppDispatch } from '../../store/AppStore'
import { appPictures } from '../../utils/pictures/pictures'
import { FeedPostCard } from './card/FeedPostCard'
import type { PostActions, PostScreen } from './card/postCard'
import { setVisiblePost } from './NewsFeedActions'
import { postInView, viewOf } from './postInView'
import { type Beside, lookOf, type PostRow, postRows } from './postRows'
import { useNewPostInSight } from './useNewPostInSight'
import { useShapedRows } from './useShapedRows'
import { useVideosInFront } from './useVideosInFront'

/**
 * The videos of a list play while its screen is in front. There it tells which post is in view, and tells it
 * again whenever it comes back: other lists have told theirs meanwhile.
 */
const useVideosOf = (screen: PostScreen, list: RefObject<FlashListRef<PostRow> | null>) => {
  const dispatch = useAppDispatch()
  const isInFront = useVideosInFront(screen, () => list.current?.recomputeViewableItems())
  return useMemo(() => {
    const view = viewOf(screen)
    return {
      viewabilityConfig: { itemVisiblePercentThreshold: view.percent, minimumViewTime: view.milliseconds },
      onViewableItemsChanged: ({ viewableItems }: { viewableItems: ViewToken<PostRow>[] }) => {
        firstPostSeen.happened()
        if (!isInFront.current) return
        const visible = viewableItems.filter(({ item }) => item.post).map(({ item }) => item.index)
        dispatch(setVisiblePost(postInView(visible, view)))
      },
    }
  }, [dispatch, screen, isInFront])
}

type States = 'loading' | 'refreshing' | 'loadingMore' | 'failed' | 'refusal' | 'hasMore' | 'retry'

interface Props extends Partial<Pick<Paging, States>> {
  screen: PostScreen
  posts: readonly PostRecord[]
  /** From `usePostActions`. */
  actions: PostActions
  refresh?: () => void
  loadMore?: () => void
  beside?: Beside
  empty?: string
  emptyTitle?: string
  header?: ReactElement | null
  onScroll?: ComponentProps<typeof PagedList>['onScroll']
  contentContainerStyle?: ViewStyle
}

/** Every list of posts: its pages, its cards, and which of its videos plays. */
export function PostList({ screen, posts, actions, beside, loading, loadingMore, ...list }: Props) {
  const all = useMemo(() => postRows(posts, beside), [posts, beside])
  const { rows, isWaiting } = useShapedRows(all)
  const place = useRef<FlashListRef<PostRow>>(null)
  useNewPostInSight(rows, place, !!list.header)
  const videos = useVideosOf(screen, place)
  const renderRow = useCallback(
    ({ post, index, other }: PostRow) =>
      post ? <FeedPostCard feed={post} index={index} screen={screen} actions={actions} /> : (other ?? null),
    [screen, actions],
  )

  return (
    <PagedList
      ref={place}
      rows={rows}
      renderRow={renderRow}
      getItemType={lookOf}
      // Two screens ahead: the reader should not come to the end of a page before the next one is there.
      onEndReachedThreshold={2}
      drawDistance={600}
      skeleton="news"
      emptyPicture={appPictures.noPosts}
      contentContainerStyle={styles.posts}
      overrideProps={list.header ? betweenBars : undefined}
      loading={loading || isWaiting}
      loadingMore={loadingMore || (isWaiting && rows.length > 0)}
      {...videos}
      {...list}
    />
  )
}

/** On a page, what the keyboard leads to comes to rest below the bar and above the round button. */
const betweenBars = { style: { scrollPaddingTop: 84, scrollPaddingBottom: 80 } }
const styles = { posts: { paddingTop: 8, paddingBottom: 30 } }
