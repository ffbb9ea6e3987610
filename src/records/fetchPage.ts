import { type Answer, type Handler, request, silent } from '../network/request'
import { type AppThunk, put } from '../store/actions'
import type { RootState } from '../store/reducers'
import type { GroupRecord } from './GroupRecord'
import type { ParishDetail } from './ParishRecord'
import { type PageKind, type PageRecords, pageKinds } from './pageKinds'

declare module '../store/Payloads' {
  interface Payloads {
    GROUP_DETAIL: { response: GroupRecord }
    PARISH_DETAIL_VIEW: ParishDetail
  }
}

/** What the detail of a page of each kind changes in the store. */
export const pageArrived: Record<PageKind, Handler> = {
  group: ({ response }) => put('GROUP_DETAIL', { response }),
  business: ({ response }) => put('SELECTED_BUSINESS_DETAILS', response),
  parish: ({ response }) =>
    put('PARISH_DETAIL_VIEW', { ...response, parishUserList: response.users, parishFeeds: response.feeds }),
  event: ({ response }) => put('GET_EVENT_DETAILS', response),
}

/** The page of a kind that is open, by its id. */
export const openIdOf = (state: RootState, kind: PageKind): string | undefined => {
  const { slice, selected } = pageKinds[kind].store
  return (state[slice] as Record<string, any>)[selected]
}

/**
 * Asks the server for a page, which becomes the open one of its kind, unless the user has opened another one since.
 * A failure is for the caller to tell.
 */
export const loadPage =
  (kind: PageKind, id: string): AppThunk<Promise<Answer>> =>
  (dispatch, getState) => {
    const open = openIdOf(getState(), kind)
    return dispatch(
      request(pageKinds[kind].endpoints.detail, {
        body: { id },
        ok: (...reply) => (openIdOf(getState(), kind) === open ? pageArrived[kind](...reply) : undefined),
        ...silent,
      }),
    )
  }

/** The open page of a kind, as the store holds it. */
export const openPageOf = <Kind extends PageKind>(state: RootState, kind: Kind): PageRecords[Kind] | null => {
  const { slice, record } = pageKinds[kind].store
  const page = (state[slice] as Record<string, any>)[record]
  if (kind !== 'parish') return page
  const { adminStatus, coAdminStatus } = state.parishReducer
  return page && { ...page, adminStatus, coAdminStatus }
}

/** Asks the server for a page and gives its record, or nothing when it did not come. */
export const fetchPage =
  <Kind extends PageKind>(kind: Kind, id: string): AppThunk<Promise<PageRecords[Kind] | undefined>> =>
  async (dispatch, getState) => {
    const { outcome } = await dispatch(loadPage(kind, id))
    const page = openPageOf(getState(), kind)
    return outcome === 'ok' && page?._id === id ? page : undefined
  }
