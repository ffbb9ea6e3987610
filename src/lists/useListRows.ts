import { useCallback, useId } from 'react'
import { useAppSelector } from '../store/AppStore'
import { useAppEvent, useAppEvents, useSettled } from '../utils/hooks'
import { holds } from '../utils/texts'
import { type Listed, type ListForm, noMore } from './listForm'
import { useLiveRows } from './paging/useLiveRows'
import { useOwnPlace } from './paging/useOwnPlace'
import { type PageRequest, usePagedList } from './paging/usePagedList'
import { useHeardSearch } from './useHeardSearch'

/** Nothing belongs to a page or person that is not known. */
const isKnown = (about: unknown) => !(about instanceof Object && 'id' in about) || !!about.id

/** The rows of a list, searched where the list says. */
export const useListRows = <Row extends Listed, About>(
  form: Omit<ListForm<Row, About>, 'title'>,
  about: About,
  typed = '',
  tab = '',
) => {
  const { searchIn, search = searchIn ? 3 : Number.POSITIVE_INFINITY } = form
  const [kept, setKept] = useLiveRows<Row>([], form.showsBlocked)
  const stored = useAppSelector(state => form.held?.(state, about))
  const shared = useOwnPlace(stored ?? kept)
  // What the screen keeps by itself, nobody else fills.
  const { own, isBack } = stored ? shared : { own: kept, isBack: false }
  const settled = useSettled(typed.trim())
  const asked = !searchIn && settled.length >= search ? settled : ''
  const list = useId()
  const load = useCallback(
    (page: PageRequest) =>
      isKnown(about)
        ? form.load({ ...page, search: asked, tab, about, list }, rows =>
            setKept(before => (page.skip ? [...before, ...rows] : rows)),
          )
        : noMore,
    [form, asked, tab, about, list, setKept],
  )
  const { rows, loadMore, ...paging } = usePagedList(load, own, { isWhole: form.isWhole, isBack })
  useAppEvents(form.reloads, paging.reload)
  useAppEvent('positionChanged', paging.reload)
  const isSearched = typed.trim().length >= search
  const shown = searchIn && isSearched ? rows.filter(row => holds(typed, ...searchIn(row))) : rows
  useHeardSearch(isSearched ? typed.trim() : '', [{ ...paging, rows: shown }])
  return {
    ...paging,
    loadMore: form.isWhole ? undefined : loadMore,
    /** Also those that the search hides. */
    all: rows,
    rows: shown,
    /** For rows that the store does not keep. What the user has just written stands first. */
    add: (row: Row) => setKept(before => [row, ...before]),
    /** The same; `null` takes one out. */
    change: (id: string, changes: Partial<Row> | null) =>
      setKept(before =>
        changes
          ? before.map(row => (row._id === id ? { ...row, ...changes } : row))
          : before.filter(row => row._id !== id),
      ),
  }
}
