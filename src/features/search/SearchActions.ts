import { request, silent } from '../../network/request'
import { put } from '../../store/actions'

/** The kinds of results, and where the store takes them. */
const results = {
  all: 'SEARCH_ALL',
  people: 'SEARCH_PEOPLE',
  groups: 'SEARCH_GROUPS',
  events: 'SEARCH_EVENTS',
  business: 'SEARCH_BUSINESS',
  parishes: 'SEARCH_PARISH',
} as const

interface SearchRequest {
  /** Empty for the suggestions that show before anything is typed. */
  search: string
  type: keyof typeof results
  /** As text: "[longitude,latitude]", or "[]". */
  coordinates: string
  skip: number
  limit: number
}

export const searchAPI = (body: SearchRequest) =>
  request('globalSearch', {
    body,
    ok: ({ response }) => put(results[body.type], { ...response, pg: body.skip }),
    end: () => (body.skip ? put('IS_LAST', true) : undefined),
    ...silent,
  })
