import { useCallback } from 'react'
import type { ApiKey } from '../network/ApiEndpoints'
import { type Request, request } from '../network/request'
import type { ServerRecord, ServerReply } from '../types'
import { useHeldRows } from './useHeldRows'
import { type PageRequest, type PagingOptions, usePagedList } from './usePagedList'

/**
 * Pages through a list that only its screen shows. `ask` tells what to request for a page and where the
 * reply keeps its rows; give it to `useCallback`, for another one starts over.
 */
export const useOwnPages = (
  endpoint: ApiKey,
  ask: (page: PageRequest) => Request & { rowsOf: (reply: ServerReply) => ServerRecord[] },
  options?: PagingOptions,
) => {
  const [rows, setRows] = useHeldRows()
  const load = useCallback(
    (page: PageRequest) => {
      const { rowsOf, ...options } = ask(page)
      const take = (found: ServerRecord[]) => {
        // What is no list fails here, where the page then counts as lost.
        const arrived = [...found]
        setRows(held => (page.skip ? [...held, ...arrived] : arrived))
      }
      return request(endpoint, {
        ...options,
        latest: true,
        ok: reply => take(rowsOf(reply)),
        end: () => take([]),
      })
    },
    [endpoint, ask, setRows],
  )
  return usePagedList(load, rows, options)
}
