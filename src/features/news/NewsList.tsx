import { type ComponentProps, useCallback, useRef, useState } from 'react'
import { Screen } from '../../components/screen/Screen'
import { ChipList } from '../../lists/ChipList'
import { type PageRequest, usePagedList } from '../../lists/paging/usePagedList'
import { nothingFor, useHeardSearch } from '../../lists/useHeardSearch'
import { Strings } from '../../localization/Strings'
import { type Answer, request, silent } from '../../network/request'
import type { PageNewsItem, RssNewsItem } from '../../records/NewsRecord'
import type { MediaPageKind } from '../../records/pageKinds'
import type { WebsiteCategory } from '../../records/SourceRecord'
import { AppStore, useAppSelector } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import { useAppEvent } from '../../utils/hooks'
import { appPictures } from '../../utils/pictures/pictures'
import { PageNewsCard, PageNewsFeedCard } from './NewsCard'
import { getNewsRssFeed } from './newsOfTheWeb'
import { WebsiteActions } from './sourceActions'
import { useNewsActions } from './useNewsActions'

interface ListProps<Item extends PageNewsItem> extends ComponentProps<typeof ChipList<Item>> {
  searched?: string
}

/** News by category. */
const NewsList = <Item extends PageNewsItem>({ searched, ...list }: ListProps<Item>) => (
  <ChipList
    {...list}
    skeleton="news"
    onEndReachedThreshold={2}
    drawDistance={600}
    emptyPicture={appPictures.noPosts}
    emptyTitle={searched ? nothingFor(searched) : Strings.OhhhMy}
    empty={searched ? undefined : Strings.noPostsInCategory}
  />
)

const loadCategories = (keep: (names: string[]) => void) =>
  request('getRssCategory', {
    ...silent,
    via: 'get',
    loader: 'none',
    latest: true,
    ok: ({ response }) => keep([...new Set<string>(response.categoryArray)]),
  })

/** The web's news, of all categories or of one. */
const WebNews = () => {
  const [categories, setCategories] = useState<string[]>([])
  const hasCategories = useRef(false)
  const [category, setCategory] = useState('')
  const held = useAppSelector(state => state.OtherReducer.rssFeeds)
  const load = useCallback(
    (page: PageRequest): AppThunk<Promise<Answer>> =>
      dispatch => {
        // News that opened offline get them with the first refresh that succeeds.
        if (!hasCategories.current)
          dispatch(
            loadCategories(names => {
              hasCategories.current = true
              setCategories(names)
            }),
          )
        return dispatch(getNewsRssFeed({ ...page, category, search: '' }))
      },
    [category],
  )
  const { reload, ...list } = usePagedList(load, held, { showsHeld: true })
  useAppEvent('reloadRSSFeeds', reload)
  const actions = useNewsActions(reload)
  const renderRow = useCallback(
    (item: RssNewsItem, index: number) => <PageNewsCard item={item} index={index} actions={actions} />,
    [actions],
  )
  return (
    <NewsList
      {...list}
      chips={['', ...categories].map(id => ({ id, label: id || Strings.allNews }))}
      current={category}
      open={setCategory}
      renderRow={renderRow}
    />
  )
}

/** The place of the news among the tabs of a page's media. */
const newsTab = 1

/** The news of the open page. The first category is open until another one is chosen. */
export const PageNewsFeedList = () => {
  const categories = useAppSelector((state): WebsiteCategory[] => state.websiteReducer.categoriesWithNews)
  const held = useAppSelector((state): PageNewsItem[] => state.websiteReducer.rssFeeds)
  const [page] = useState(() => {
    const { objectType, objectId } = AppStore().store.getState().websiteReducer
    return { pageType: objectType as MediaPageKind, pageForId: objectId }
  })
  const [chosen, setChosen] = useState('')
  const { categoryId = '', categoryName = '' } =
    categories.find(category => category.categoryId === chosen) ?? categories[0] ?? {}

  const term = useAppSelector(state => state.pageMediaReducer.searchTerm)
  // The videos beside it are searched with the same words.
  const isShown = useAppSelector(state => state.pageMediaTabReducer.index === newsTab)
  const searched = useRef(term)
  if (isShown) searched.current = term
  const search = searched.current

  const load = useCallback(
    (asked: PageRequest): AppThunk<Promise<Answer>> =>
      async (dispatch, getState) => {
        if (!categoryId) {
          const answer = await dispatch(WebsiteActions.getPageCategories(page))
          // The first of them is then open, which asks for its news.
          if (getState().websiteReducer.categoriesWithNews.length) return answer
        }
        return dispatch(
          WebsiteActions.getPageNewsFeed({ ...asked, category: categoryName, categoryId, search, ...page }),
        )
      },
    [page, categoryId, categoryName, search],
  )
  const { reload, ...list } = usePagedList(load, held)
  useAppEvent('reloadPageFeeds', reload)
  useHeardSearch(isShown ? search : '', [list])
  const renderRow = useCallback(
    (item: PageNewsItem) => <PageNewsFeedCard item={item} category={categoryName} />,
    [categoryName],
  )
  return (
    <NewsList
      {...list}
      chips={categories.map(({ categoryId: id, categoryName: label = '' }) => ({ id, label }))}
      current={categoryId}
      open={setChosen}
      renderRow={renderRow}
      searched={search}
    />
  )
}

export const NewsfeedNews = () => (
  <Screen title={Strings.newsFeed}>
    <WebNews />
  </Screen>
)
