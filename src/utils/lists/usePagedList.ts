import { useCallback, useEffect, useRef, useState } from 'react'
import type { Answer } from '../../network/request'
import { useAppDispatch } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import type { ServerRecord } from '../../types'

export interface PageRequest {
  skip: number
  limit: number
}

type Kind = 'first' | 'refresh' | 'more' | 'again'

interface Options {
  limit?: number
  /** Loads the first page when the screen opens; the list waits for `refresh` otherwise. */
  atOnce?: boolean
}

/** The longest page that the server gives. */
const mostRows = 100

/**
 * Pages through a list whose rows the store holds: the first page when the screen opens, the next one when
 * the end is near, all anew on a pull. The next page starts behind the rows held, so a page that got lost is
 * asked for again. Give `load` to `useCallback` when it depends on something: another `load` starts over.
 */
export const usePagedList = (
  load: (page: PageRequest) => AppThunk<Promise<Answer>>,
  rows: ServerRecord[],
  { limit = 10, atOnce = true }: Options = {},
) => {
  const dispatch = useAppDispatch()
  const [running, setRunning] = useState<Kind | undefined>(atOnce ? 'first' : undefined)
  const [failed, setFailed] = useState(false)
  /** How many rows there were when no more came. Another list on the same rows may since have cut them. */
  const [end, setEnd] = useState(Number.POSITIVE_INFINITY)
  const held = useRef(0)
  held.current = rows.length
  const turn = useRef(0)

  const run = useCallback(
    async (kind: Kind) => {
      const mine = ++turn.current
      setRunning(kind)
      const skip = kind === 'more' ? held.current : 0
      const asked = kind === 'again' ? Math.min(Math.max(held.current, limit), mostRows) : limit
      const { outcome } = await dispatch(load({ skip, limit: asked }))
      if (mine !== turn.current) return
      setRunning(undefined)
      if (kind !== 'again') setFailed(outcome === 'lost' || outcome === 'refused' || outcome === 'expired')
      if (outcome === 'end') setEnd(held.current)
      if (outcome === 'ok') setEnd(Number.POSITIVE_INFINITY)
    },
    [dispatch, load, limit],
  )

  useEffect(() => {
    if (atOnce) run('first')
    return () => {
      turn.current++
    }
  }, [run, atOnce])

  return {
    loading: running === 'first',
    refreshing: running === 'refresh',
    loadingMore: running === 'more',
    failed,
    refresh: useCallback(() => run('refresh'), [run]),
    /** Asks quietly for the rows held, so that the reader stays where he is. */
    reload: useCallback(() => run('again'), [run]),
    loadMore: () => {
      if (!running && !failed && held.current >= limit && held.current < end) run('more')
    },
    retry: () => run(held.current ? 'more' : 'first'),
  }
}

export type Paging = ReturnType<typeof usePagedList>
