import { useCallback, useId } from 'react'
import type { ApiKey } from '../../network/ApiEndpoints'
import { type Request, request, silent } from '../../network/request'
import type { ServerReply } from '../../types'
import { useLiveRows } from './useLiveRows'
import { type PageRequest, type PagingOptions, usePagedList } from './usePagedList'

interface Asking<Row> extends Request {
  rowsOf: (reply: ServerReply) => Row[]
  /** Its last rows come with code 225. */
  endsWithRows?: true
}

/**
 * Pages through a list that only its screen shows. `ask` tells what to request for a page and where the reply
 * keeps its rows; give it to `useCallback`, for another one starts over. `first` shows until the first page is
 * there.
 */
export const useOwnList = <Row extends object>(
  endpoint: ApiKey,
  ask: (page: PageRequest) => Asking<Row>,
  { first, ...options }: Omit<PagingOptions, 'showsHeld'> & { first?: Row[] } = {},
) => {
  const [rows, setRows] = useLiveRows(first)
  const list = useId()
  const load = useCallback(
    (page: PageRequest) => {
      const { rowsOf, endsWithRows, ok, end, ...asking } = ask(page)
      const take = (found: Row[]) => {
        // What is no list fails here, where the page then counts as lost.
        const arrived = [...found]
        setRows(held => (page.skip ? [...held, ...arrived] : arrived))
      }
      return request(endpoint, {
        // The list itself tells of a failure.
        ...silent,
        ...asking,
        // Another screen may ask for the same of somebody else.
        latest: list,
        ok: (...answer) => {
          take(rowsOf(answer[0]))
          return ok?.(...answer)
        },
        end: (...answer) => {
          take(endsWithRows ? rowsOf(answer[0]) : [])
          return end?.(...answer)
        },
      })
    },
    [endpoint, ask, list, setRows],
  )
  return usePagedList(load, rows, { ...options, showsHeld: !!first })
}
