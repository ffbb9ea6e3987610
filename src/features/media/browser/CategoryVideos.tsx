import { useCallback, useEffect, useState } from 'react'
import { SearchBox } from '../../../forms/inputs/SearchBox'
import { ChipList } from '../../../lists/ChipList'
import { type PageRequest, usePagedList } from '../../../lists/paging/usePagedList'
import { nothingFor, useHeardSearch } from '../../../lists/useHeardSearch'
import { Strings } from '../../../localization/Strings'
import type { MediaCategory, MediaVideo } from '../../../records/MediaRecord'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import { useAppEvent, useSettled } from '../../../utils/hooks'
import { appPictures } from '../../../utils/pictures/pictures'
import { holds } from '../../../utils/texts'
import { useInFront } from '../../../utils/useInFront'
import { MainMediaActions, PageMediaVideoActions } from './browserActions'
import { MediaCard } from './MediaCard'
import { MediaScrollActions, useScrollReports } from './tabActions'
import { useVideoActions } from './useVideoActions'

/** What the browsers of videos show: the media of the whole community, or those of the open page. */
const sources = {
  main: { slice: 'mainMediaReducer', search: MainMediaActions.searchMainMedia, ...MainMediaActions },
  page: {
    slice: 'pageMediaReducer',
    search: PageMediaVideoActions.searchPageMedia,
    ...PageMediaVideoActions,
  },
} as const
type VideoSource = keyof typeof sources

/** Searches a browser, once the typing rests. */
export const MediaSearch = ({ source }: { source: VideoSource }) => {
  const dispatch = useAppDispatch()
  const { slice, search } = sources[source]
  const isInFront = useInFront()
  const searched = useAppSelector(state => state[slice].searchTerm)
  const [typed, setTyped] = useState(searched)
  const settled = useSettled(typed.trim())
  // The browser may have started anew since.
  useEffect(() => {
    if (isInFront && settled !== searched) dispatch(search(settled))
  }, [dispatch, search, isInFront, settled, searched])
  // On a page it searches the news, too.
  const hint = source === 'page' ? Strings.search : Strings.searchVideos
  return <SearchBox value={typed} onChange={setTyped} placeholder={hint} />
}

interface Props {
  source: VideoSource
  /** Shows the category that is open, without a way to another one. */
  isDetail?: boolean
  /** Has a search field of its own. */
  hasSearch?: boolean
}

/** A row of categories, and the videos of the open one. */
export const CategoryVideos = ({ source, isDetail, hasSearch }: Props) => {
  const dispatch = useAppDispatch()
  const { slice, getMainMediaCategories, selectMainMediaCategory, getMainMediaVideos } = sources[source]
  const categories = useAppSelector((state): MediaCategory[] => state[slice].categories)
  const category = useAppSelector(state => state[slice].selectedCategory)
  const searchTerm = useAppSelector(state => state[slice].searchTerm)
  // The server searches the community's videos, and the screen those of a page.
  const isSearchedHere = source === 'page'
  const asked = isSearchedHere || !category ? '' : searchTerm
  const held = useAppSelector((state): MediaVideo[] => state[slice].videos)
  const load = useCallback(
    (page: PageRequest) =>
      category
        ? getMainMediaVideos({ ...page, category, searchTerm: asked, ...(isDetail && { sortByCategory: 1 }) })
        : // The first of them is then open, which asks for its videos.
          getMainMediaCategories(),
    [getMainMediaCategories, getMainMediaVideos, category, asked, isDetail],
  )
  const { reload, rows, ...paging } = usePagedList(load, held)
  const found = isSearchedHere ? rows.filter(({ videoTitle }) => holds(searchTerm, videoTitle ?? '')) : rows
  const list = { ...paging, rows: found }
  useAppEvent('videoFeedCommentList', reload)
  useHeardSearch(searchTerm, [list])
  const actions = useVideoActions(
    reload,
    source === 'main' ? categories.find(({ _id }) => _id === category) : undefined,
  )
  const report = useScrollReports()
  const renderRow = useCallback(
    (video: MediaVideo, index: number) => <MediaCard video={video} index={index} actions={actions} />,
    [actions],
  )
  return (
    <ChipList
      {...list}
      chips={isDetail ? undefined : categories.map(({ _id: id, name: label = '' }) => ({ id, label }))}
      current={category ?? undefined}
      open={id => {
        dispatch(selectMainMediaCategory(categories.findIndex(({ _id }) => _id === id)))
        dispatch(MediaScrollActions.scrollValueUpdate(0))
      }}
      renderRow={renderRow}
      header={hasSearch ? <MediaSearch source={source} /> : undefined}
      skeleton="news"
      onEndReachedThreshold={2}
      drawDistance={600}
      emptyPicture={appPictures.noMedia}
      emptyTitle={searchTerm ? nothingFor(searchTerm) : Strings.OhhhMy}
      empty={searchTerm ? undefined : Strings.noMediaFound}
      onScroll={source === 'main' ? report : undefined}
    />
  )
}
