import { coordinates } from '../device/position'
import type { BusinessRecord } from '../records/BusinessRecord'
import type { EventRecord } from '../records/EventRecord'
import type { GroupRecord } from '../records/GroupRecord'
import type { ParishRecord } from '../records/ParishRecord'
import type { UserRecord } from '../records/UserRecord'
import { type AppThunk, put } from '../store/actions'
import { type Answer, request, silent } from './request'

declare module '../store/Payloads' {
  interface Payloads {
    SEARCH_ALL: SearchResults
    SEARCH_PEOPLE: SearchResults
    SEARCH_GROUPS: SearchResults
    SEARCH_EVENTS: SearchResults
    SEARCH_BUSINESS: SearchResults
    SEARCH_PARISH: SearchResults
    /** The running search, which can be given up. */
    SEARCH_TOKEN_SET: { cancel: () => void }
    SEARCH_TOKEN_CLEAR: undefined
    SEARCH_FOLLOW_PARISH: { id: string; follow: boolean }
    IS_LAST: boolean
  }
}

/** A page of results; kinds that were not asked for are missing. */
export interface SearchResults {
  pg: number
  userData?: UserRecord[]
  groupData?: GroupRecord[]
  eventData?: EventRecord[]
  businessData?: BusinessRecord[]
  parishData?: ParishRecord[]
}

/** The kinds of results, and where the store takes them. */
const results = {
  all: 'SEARCH_ALL',
  people: 'SEARCH_PEOPLE',
  groups: 'SEARCH_GROUPS',
  events: 'SEARCH_EVENTS',
  business: 'SEARCH_BUSINESS',
  parishes: 'SEARCH_PARISH',
} as const

export type SearchType = keyof typeof results

interface SearchRequest {
  /** Empty for the suggestions that show before anything is typed. */
  search: string
  type: SearchType
  /** As text: "[longitude,latitude]", or "[]". */
  coordinates: string
  skip: number
  limit: number
}

/** Searches for what the store keeps. Until the reply is there, the search can be given up. */
export const searchAPI =
  (body: SearchRequest): AppThunk<Promise<Answer>> =>
  dispatch => {
    let isGivenUp = false
    const cancel = () => {
      isGivenUp = true
    }
    dispatch(put('SEARCH_TOKEN_SET', { cancel }))
    return dispatch(
      request('globalSearch', {
        body,
        ok: ({ response }) =>
          isGivenUp ? undefined : put(results[body.type], { ...response, pg: body.skip }),
        end: () => (body.skip && !isGivenUp ? put('IS_LAST', true) : undefined),
        ...silent,
      }),
    )
  }

/** Asks anew for what the search shows before anything is typed. */
export const refreshSuggestions = () =>
  searchAPI({ search: '', type: 'all', skip: 0, limit: 10, coordinates: coordinates() })
