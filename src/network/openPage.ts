import type { GroupRecord } from '../records/GroupRecord'
import type { ParishDetail } from '../records/ParishRecord'
import { type PageKind, type PageRecords, pageKinds } from '../records/pageKinds'
import { tellGone } from '../records/recordChange'
import { type AppThunk, put } from '../store/actions'
import type { RootState } from '../store/reducers'
import { type Answer, type Handler, type Request, request, silent } from './request'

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

interface Place<Slice extends keyof RootState> {
  slice: Slice
  record: keyof RootState[Slice] & string
  /** The id of the open page, before its record has come as well. */
  selected: keyof RootState[Slice] & string
}

/** Where the store keeps the open page of each kind. */
const places: Record<PageKind, { [Slice in keyof RootState]: Place<Slice> }[keyof RootState]> = {
  group: { slice: 'GroupReducer', record: 'groupData', selected: 'group_id' },
  business: { slice: 'businessReducer', record: 'businessObj', selected: 'selectedBusiness' },
  parish: { slice: 'parishReducer', record: 'parishDetail', selected: 'parishId' },
  event: { slice: 'eventsReducer', record: 'eventDetails', selected: 'openEventId' },
}

/** The page of a kind that is open, by its id. */
export const openIdOf = (state: RootState, kind: PageKind): string | undefined => {
  const { slice, selected } = places[kind]
  return (state[slice] as Record<string, any>)[selected]
}

/** Asks for a page or a person. One that is refused has gone, for this user at least, and leaves every list. */
export const askAbout =
  (id: string, ask: AppThunk<Promise<Answer>>): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const answer = await dispatch(ask)
    if (answer.outcome === 'refused') tellGone(id)
    return answer
  }

/**
 * Asks the server for a page, which becomes the open one of its kind, unless the user has opened another one since.
 * A failure is for the caller to tell, or for `failing`.
 */
export const loadPage =
  (kind: PageKind, id: string, failing: Request = silent): AppThunk<Promise<Answer>> =>
  (dispatch, getState) => {
    const open = openIdOf(getState(), kind)
    return dispatch(
      askAbout(
        id,
        request(pageKinds[kind].endpoints.detail, {
          body: { id },
          ok: (...reply) => (openIdOf(getState(), kind) === open ? pageArrived[kind](...reply) : undefined),
          ...failing,
        }),
      ),
    )
  }

/** Its record alone, which stays the same object until it changes. */
export const heldPage = (state: RootState, kind: PageKind) => {
  const { slice, record } = places[kind]
  return (state[slice] as Record<string, any>)[record]
}

/** The open page of a kind, as the store holds it. */
export const openPageOf = <Kind extends PageKind>(state: RootState, kind: Kind): PageRecords[Kind] | null => {
  const page = heldPage(state, kind)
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

/** Tells that the server has a page no longer. */
export const isPageGone =
  (kind: PageKind, id = ''): AppThunk<Promise<boolean>> =>
  async dispatch =>
    (await dispatch(loadPage(kind, id, { ...silent, patience: 4000 }))).outcome === 'refused'
