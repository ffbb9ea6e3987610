import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { type Answer, toastMessage } from '../../network/request'
import { useAppDispatch } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import type { ServerRecord } from '../../types'
import { useInFront } from './useInFront'
import { idOf } from './useLiveRows'

export interface PageRequest {
  skip: number
  limit: number
}

type Load = (page: PageRequest) => AppThunk<Promise<Answer>>
type Kind = 'first' | 'refresh' | 'more' | 'again'

export interface PagingOptions {
  limit?: number
  /** Gives the rows held from the start: for a list whose place in the store is never filled by another. */
  showsHeld?: boolean
}

/** The longest page that the server gives. */
const mostRows = 100
const noRows: never[] = []

/** Pages overlap when the order has changed between them. A row that comes twice stands where it came first. */
const onceEach = <Row extends ServerRecord>(rows: Row[]) => {
  const seen = new Set<unknown>()
  const first = rows.filter(row => {
    const id = row && idOf(row)
    if (id === undefined || id === null) return true
    return !seen.has(id) && seen.add(id)
  })
  return first.length === rows.length ? rows : first
}

/**
 * Pages through a list whose rows the store holds: the first page when the screen opens, the next one when
 * the end is near, all anew on a pull. The next page starts behind the rows held, so a page that got lost is
 * asked for again. Give `load` to `useCallback` when it depends on something: another `load` starts over, and
 * gives no rows until its own have come.
 */
export const usePagedList = <Row extends ServerRecord>(
  load: Load,
  held: Row[],
  { limit = 10, showsHeld = false }: PagingOptions = {},
) => {
  const dispatch = useAppDispatch()
  const isInFront = useInFront()
  /** What the rows held were loaded with, and what last loaded none. */
  const [source, setSource] = useState<Load | undefined>(() => (showsHeld && held.length ? load : undefined))
  const [failure, setFailure] = useState<{ load: Load; refusal?: string }>()
  const [running, setRunning] = useState<Kind | undefined>('first')
  /** How many rows there were when no more came. Another list on the same rows may since have cut them. */
  const [end, setEnd] = useState(Number.POSITIVE_INFINITY)

  const loaded: Row[] = source === load ? held : noRows
  const rows = useMemo(() => onceEach(loaded), [loaded])
  const failed = failure?.load === load
  /** Also those that came twice: the server counts them. */
  const count = useRef(0)
  count.current = loaded.length
  /** The request on its way: the reply of any other one comes too late. */
  const current = useRef<object>(undefined)
  /** What to ask for as soon as the list is in front. */
  const wanted = useRef<Kind>(undefined)

  const run = useCallback(
    async (kind: Kind) => {
      const mine = {}
      current.current = mine
      setRunning(kind)
      const skip = kind === 'more' ? count.current : 0
      const asked = kind === 'again' ? Math.min(Math.max(count.current, limit), mostRows) : limit
      const { outcome, reply } = await dispatch(load({ skip, limit: asked }))
      if (mine !== current.current) return
      current.current = undefined
      setRunning(undefined)
      const hasFailed = outcome !== 'ok' && outcome !== 'end'
      if (!hasFailed) setSource(() => load)
      // The end of the list, where a failure stands, is not in sight of whoever pulls at its top.
      const isPulled = kind === 'refresh' && count.current > 0
      if (hasFailed && isPulled && outcome !== 'late') toastMessage(reply)
      if (!hasFailed || (kind !== 'again' && !isPulled))
        setFailure(hasFailed ? { load, refusal: outcome === 'refused' ? reply.msg : undefined } : undefined)
      if (outcome === 'end') setEnd(count.current)
      // A page that adds nothing is the last one, also without being called so.
      if (outcome === 'ok') setEnd(kind === 'more' ? skip : Number.POSITIVE_INFINITY)
    },
    [dispatch, load, limit],
  )

  /** A quiet reload lets the page on its way arrive; all else starts over at once. */
  const start = () => {
    const kind = wanted.current
    if (!kind || !isInFront || (kind === 'again' && current.current)) return
    wanted.current = undefined
    run(kind)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: another way to load starts over
  useEffect(() => {
    wanted.current = 'first'
    return () => {
      current.current = undefined
    }
  }, [run])
  // biome-ignore lint/correctness/useExhaustiveDependencies: only on coming back
  useEffect(() => {
    if (isInFront && failed && !count.current) wanted.current = 'first'
  }, [isInFront])
  useEffect(start)

  const mayFollow = () => !failed && count.current >= limit && count.current !== end
  return {
    rows,
    loading: running === 'first' || (source !== load && !failed),
    refreshing: running === 'refresh',
    loadingMore: running === 'more',
    failed,
    /** Why the server gives no rows. Asking again would change nothing. */
    refusal: failed ? failure?.refusal : undefined,
    refresh: () => {
      wanted.current = 'refresh'
      start()
    },
    /** Asks quietly for the rows held, so that the reader stays where he is. */
    reload: () => {
      wanted.current ??= 'again'
      start()
    },
    loadMore: () => {
      if (isInFront && !current.current && mayFollow()) run('more')
    },
    /** Whether there may be further rows. */
    hasMore: mayFollow(),
    retry: () => run(count.current ? 'more' : 'first'),
  }
}

export type Paging = ReturnType<typeof usePagedList>
