import { useFocusEffect } from '@react-navigation/native'
import type { ViewToken } from '@shopify/flash-list'
import { type ReactElement, useCallback, useMemo } from 'react'
import { PagedList } from '../../components/PagedList'
import { currentlyVideoPlayingInstance, videoStartPage } from '../../network/CommonActions'
import { useAppDispatch } from '../../store/AppStore'
import type { ServerRecord } from '../../types'
import { appPictures } from '../../utils/pictures'
import type { Paging } from '../../utils/usePagedList'
import { FeedPostCard } from './FeedPostCard'
import { updataFeedListVisiableIndex } from './NewsFeedActions'
import type { PostRecord } from './PostRecord'
import type { PostActions, PostScreen } from './postCard'

/** When a post counts as visible, and which of the visible ones may play its video. */
interface View {
  percent: number
  milliseconds: number
  /** The place among three. Of two the first plays, of more the last. */
  ofThree: 0 | 1
  /** Told when none is visible. */
  none: 0 | ''
}
const home: View = { percent: 100, milliseconds: 500, ofThree: 0, none: '' }
const page: View = { percent: 50, milliseconds: 1, ofThree: 1, none: 0 }
const views: { [Screen in PostScreen]?: View } = {
  Newsfeed: home,
  Recommendations: { percent: 70, milliseconds: 500, ofThree: 0, none: 0 },
}

export const rowInView = (rows: number[], { ofThree, none }: Pick<View, 'ofThree' | 'none'>) =>
  rows.length === 0 ? none : rows.length > 3 ? rows[rows.length - 1] : rows[rows.length === 3 ? ofThree : 0]

/** What stands in the list beside the posts, at a post's place. */
export type Beside = (index: number) => { above?: ReactElement; below?: ReactElement }

interface Row {
  _id: string
  post?: PostRecord
  index: number
  other?: ReactElement
}

/** Pages overlap when something was posted meanwhile: a post that comes twice is shown once. */
const rowsOf = (posts: readonly ServerRecord[], beside?: Beside) => {
  const seen = new Set<string>()
  return posts.flatMap((post, index): Row[] => {
    if (seen.has(post._id)) return []
    seen.add(post._id)
    const { above, below } = beside?.(index) ?? {}
    return [
      ...(above ? [{ _id: `above ${post._id}`, index, other: above }] : []),
      { _id: post._id, index, post: post as PostRecord },
      ...(below ? [{ _id: `below ${post._id}`, index, other: below }] : []),
    ]
  })
}

/** Cards that look alike take over each other's place on the screen. */
const lookOf = ({ post, other }: Row) =>
  other ? 'other' : post?.isRepost ? 'share' : post?.link ? 'video' : post?.postImage ? 'picture' : 'text'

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
  const rows = useMemo(() => rowsOf(posts, beside), [posts, beside])
  const renderRow = useCallback(
    ({ post, index, other }: Row) =>
      post ? <FeedPostCard feed={post} index={index} screen={screen} actions={actions} /> : (other ?? null),
    [screen, actions],
  )

  const view = views[screen] ?? page
  const viewability = useMemo(
    () => ({ itemVisiblePercentThreshold: view.percent, minimumViewTime: view.milliseconds }),
    [view],
  )
  const onView = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken<Row>[] }) => {
      const visible = viewableItems.filter(({ item }) => item.post).map(({ item }) => item.index)
      dispatch(updataFeedListVisiableIndex(rowInView(visible, view)))
    },
    [dispatch, view],
  )
  return (
    <PagedList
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

const styles = { posts: { paddingTop: 8, paddingBottom: 30 } }
