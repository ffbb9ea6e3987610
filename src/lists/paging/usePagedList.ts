import { useEffect, useMemo, useReducer, useRef } from 'react'
import { getConnectivityStatus } from '../../device/online'
import { type Answer, toastMessage } from '../../network/request'
import { inUse } from '../../platform/inUse'
import { idOf } from '../../records/recordChange'
import { useAppDispatch } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import { showNewerReactions } from '../../store/sendReaction'
import { useAppEvent } from '../../utils/hooks'
import { useInFront } from '../../utils/useInFront'
import { type Kind, nextOf, pageOf, paging, signsOf, start } from './paging'

export interface PageRequest {
  skip: number
  limit: number
}

/** `isQuiet`: nobody has asked for the rows, and whoever reads them stays where they are. */
type Load = (page: PageRequest, isQuiet: boolean) => AppThunk<Promise<Answer>>

export interface PagingOptions {
  limit?: number
  /** Gives the rows held from the start: for a list whose place in the store is never filled by another. */
  showsHeld?: boolean
  /** Comes in one reply, and is never asked for more. */
  isWhole?: boolean
  /** The screen has returned, and others have filled the list's place in the store: its own rows are asked for anew. */
  isBack?: boolean
}

const noRows: never[] = []

/** Pages overlap when the order has changed between them. A row that comes twice stands where it came first. */
const onceEach = <Row extends object>(rows: Row[]) => {
  const seen = new Set<unknown>()
  const first = rows.filter(row => {
    const id = row && idOf(row)
    if (id === undefined || id === null) return true
    return !seen.has(id) && seen.add(id)
  })
  return first.length === rows.length ? rows : first
}

/**
 * Pages through a list whose rows the store holds: the first page when the screen opens, the next one when the end is
 * near, all anew on a pull. A list ends when the server says so, or after two pages in a row without a new row; a short
 * page tells nothing. Give `load` to `useCallback` when it depends on something: another one starts over, and gives no
 * rows until its own have come.
 */
export const usePagedList = <Row extends object>(
  load: Load,
  held: Row[],
  { limit = 10, showsHeld = false, isWhole = false, isBack = false }: PagingOptions = {},
) => {
  const dispatch = useAppDispatch()
  const isInFront = useInFront()
  const [state, tell] = useReducer(paging, start(load, isWhole, showsHeld ? held.length : 0))
  if (state.load !== load) tell({ type: 'start', load })

  const loaded: Row[] = state.isFilled ? held : noRows
  const rows = useMemo(() => onceEach(loaded), [loaded])
  const count = rows.length
  if (state.come) tell({ type: 'count', count })
  const signs = signsOf(state, count)
  const want = (kind: Kind) => tell({ type: 'want', kind })

  const next = isInFront ? nextOf(state) : undefined
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each thing wanted
  useEffect(() => {
    if (!next) return
    const page = pageOf(next.kind, state.place, count, limit, isBack)
    const asked = { ...next, ...page, held: count }
    tell({ type: 'ask', asked })
    const since = Date.now()
    dispatch(load(page, next.kind === 'again')).then(answer => {
      dispatch(showNewerReactions(since))
      tell({ type: 'answer', asked, answer })
    })
  }, [next])
  useAppEvent('recordChanged', ({ changes }) => {
    // A block takes rows out of every list, and brings them back when it is lifted.
    if ('blockStatus' in changes) want('again')
  })

  const { failure } = state
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each failure
  useEffect(() => {
    // The end of the list, where a failure stands, is not in sight of whoever pulls at its top.
    if (failure?.kind === 'refresh' && !signs.failed && failure.outcome !== 'late')
      toastMessage({ msg: failure.refusal })
  }, [failure])
  // What has happened is told only once: without another try the rows would stay as they were before, or as the device
  // has kept them.
  const isOld = count > 0 && !!state.isOld
  useAppEvent(isOld ? 'cameOnline' : undefined, () => want('again'))
  /** Doubles each time, up to a minute: a server that is down would hear from every open list all the while. */
  const pause = useRef(0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each failure
  useEffect(() => {
    // The next page gets lost together with the rows, which is no other time.
    const growth = failure?.kind === 'more' ? 1 : 2
    pause.current = isOld ? Math.min(growth * pause.current || 5000, 60_000) : 0
    if (!isOld || !getConnectivityStatus()) return
    const ask = () => {
      want('again')
      // Whoever waits at the end gets the next page behind it.
      if (signs.failed) want('more')
    }
    const later = setTimeout(ask, pause.current)
    const stop = inUse.watch(() => inUse.isNow() && ask())
    return () => {
      clearTimeout(later)
      stop()
    }
  }, [failure, isOld])
  // biome-ignore lint/correctness/useExhaustiveDependencies: only on coming back
  useEffect(() => {
    if (isInFront && signs.failed && !count) want('first')
  }, [isInFront])

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each return
  useEffect(() => {
    if (isBack) want('again')
  }, [isBack])

  return {
    ...signs,
    rows,
    refresh: () => want('refresh'),
    /** Asks quietly for the rows held, so that the reader stays where he is. */
    reload: () => want('again'),
    loadMore: () => {
      if (isInFront && signs.hasMore) want('more')
    },
    retry: () => {
      // The next page follows.
      if (isOld) want('again')
      want(count ? 'more' : 'first')
    },
  }
}

export type Paging = ReturnType<typeof usePagedList>
