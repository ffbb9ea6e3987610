import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list'
import { type ReactElement, type RefObject, useCallback, useEffect, useRef } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { EmptyListUI } from '../../components/CommonViews'
import { clippedAside } from '../../components/clipped'
import type { LoaderType } from '../../components/StyleHelpers'
import { belowTyping } from '../../components/screen/belowTyping'
import { appPictures } from '../../utils/pictures/pictures'
import { useInFront } from '../../utils/useInFront'
import { SkeletonList } from '../skeleton/SkeletonList'
import { Lost } from './Lost'
import { PullToRefresh } from './PullToRefresh'
import { RowBoundary } from './RowBoundary'
import { RowFrame } from './RowFrame'
import type { Paging } from './usePagedList'
import { useSteadyPlace } from './useSteadyPlace'

type Passed =
  | 'extraData'
  | 'numColumns'
  | 'onScroll'
  | 'onContentSizeChange'
  | 'getItemType'
  | 'contentContainerStyle'
  | 'overrideProps'
  | 'onEndReachedThreshold'
  | 'onStartReached'
  | 'drawDistance'
  | 'viewabilityConfig'
  | 'onViewableItemsChanged'
  | 'maintainVisibleContentPosition'

type States = Partial<
  Pick<Paging, 'loading' | 'refreshing' | 'loadingMore' | 'failed' | 'refusal' | 'hasMore'>
>
type Moves = Partial<Record<'refresh' | 'loadMore' | 'retry', () => void>>

interface Props<Row> extends States, Moves, Pick<FlashListProps<Row>, Passed> {
  ref?: RefObject<FlashListRef<Row> | null>
  rows: readonly Row[]
  /** Rows are drawn anew when this function changes: give one that stays to a list with heavy rows. */
  renderRow: (row: Row, index: number) => ReactElement | null
  keyOf?: (row: Row, index: number) => string
  /** What an empty list says, below a title where there is one, and the picture above it. */
  empty?: string
  emptyTitle?: string
  emptyPicture?: number
  /** Stands in for both, where a list has little room. */
  whenEmpty?: ReactElement
  /** The placeholder that stands in for rows while the first page loads. */
  skeleton?: LoaderType
  /** What scrolls with the rows, above and below them. */
  header?: ReactElement | null
  footer?: ReactElement | null
}

const idOf = (row: { _id?: string } | null, index: number) => String(row?._id ?? index)

/**
 * The list tells only once that its end is near, be it while the rows that brought it there are still being
 * taken in. What could not be loaded then is loaded when the list is free again, and in front.
 */
const useEndReached = (rows: unknown, isLoading: boolean, loadMore?: () => void) => {
  const isBusy = !useInFront() || isLoading
  const missed = useRef<unknown>(undefined)
  useEffect(() => {
    if (isBusy || missed.current !== rows) return
    missed.current = undefined
    loadMore?.()
  })
  return () => {
    if (isBusy) missed.current = rows
    else loadMore?.()
  }
}

/** Every list that pages, from its skeleton to its last row. Takes what `usePagedList` gives. */
export const PagedList = <Row extends object>({
  ref,
  rows,
  renderRow,
  keyOf = idOf,
  empty,
  emptyTitle,
  emptyPicture = appPictures.notFound,
  header,
  whenEmpty = (
    <EmptyListUI
      image={emptyPicture}
      title={emptyTitle ?? empty}
      subtitle={emptyTitle ? empty : undefined}
      customStyle={header && styles.belowHeader}
      customImageStyle={header && styles.smallPicture}
    />
  ),
  skeleton = 'user',
  footer,
  loading = false,
  refreshing = false,
  loadingMore = false,
  hasMore = false,
  failed = false,
  refusal,
  refresh,
  loadMore,
  retry,
  maintainVisibleContentPosition,
  contentContainerStyle,
  ...passed
}: Props<Row>) => {
  const own = useRef<FlashListRef<Row>>(null)
  const list = ref ?? own
  useSteadyPlace(rows, keyOf, list, !maintainVisibleContentPosition)
  const renderItem = useCallback(
    ({ item, index }: { item: Row; index: number }) => (
      <RowBoundary row={item} draw={() => renderRow(item, index)} />
    ),
    [renderRow],
  )
  const isEmpty = rows.length === 0
  const isSearching = isEmpty && hasMore && !!loadMore
  // An empty list never comes to its end, and the first row that is to be shown may be pages away.
  useEffect(() => {
    if (isSearching && !loading) loadMore()
  })
  const hasLoadedMore = useRef(false)
  hasLoadedMore.current ||= loadingMore
  const endReached = useEndReached(rows, loading || refreshing || loadingMore, loadMore)
  return (
    <FlashList
      ref={list}
      data={rows}
      renderItem={renderItem}
      keyExtractor={keyOf}
      CellRendererComponent={RowFrame}
      onEndReached={endReached}
      maintainVisibleContentPosition={maintainVisibleContentPosition}
      showsVerticalScrollIndicator={false}
      // Every second frame will do: rows are drawn well before they come into sight.
      scrollEventThrottle={32}
      {...belowTyping}
      refreshControl={refresh && <PullToRefresh refreshing={refreshing} onRefresh={refresh} />}
      ListHeaderComponent={header}
      ListEmptyComponent={
        loading || isSearching || (refreshing && failed) ? (
          <SkeletonList loaderType={skeleton} number={7} scrollEnabled={false} />
        ) : failed ? (
          <Lost retry={retry} refusal={refusal} alone />
        ) : (
          whenEmpty
        )
      }
      ListFooterComponent={
        <>
          {/* Its room stays: without it, the rows would move under whoever reads the last ones. */}
          {hasLoadedMore.current && !isEmpty && (
            <View style={styles.more}>{loadingMore && <ActivityIndicator color={AppColors.appTheme} />}</View>
          )}
          {failed && !isEmpty && !refreshing && <Lost retry={retry} refusal={refusal} />}
          {footer}
        </>
      }
      contentContainerStyle={[clippedAside, contentContainerStyle]}
      {...passed}
    />
  )
}

const styles = StyleSheet.create({
  more: { height: 52, justifyContent: 'center' },
  /** In sight at once, rather than in the middle of a screen that the header fills. */
  belowHeader: { height: 'auto', paddingVertical: 24 },
  smallPicture: { height: 120, marginBottom: 12 },
})
