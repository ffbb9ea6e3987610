/*
 * Holds the results of a search by kind, the token of the running search and the parishes with a
 * request on its way. Searching for everything and searching for one kind share the same paging
 * cases, so a list behaves alike in both. Joining, leaving or saving elsewhere in the app patches
 * the matching rows, which keeps shown results current without a new search.
 */
import type { BusinessRecord } from '../../records/BusinessRecord'
import type { EventRecord } from '../../records/EventRecord'
import type { GroupRecord } from '../../records/GroupRecord'
import type { ParishRecord } from '../../records/ParishRecord'
import type { UserRecord } from '../../records/UserRecord'
import { friendshipAfter, joinedStatus } from '../moves/statuses'
import type { PayloadOf } from '../Payloads'
import { type Case, firstPage, noRows, slice } from '../slice'

const initial = {
  userData: noRows as UserRecord[],
  groupData: noRows as GroupRecord[],
  eventData: noRows as EventRecord[],
  businessData: noRows as BusinessRecord[],
  parishData: noRows as ParishRecord[],
  /** The running search. */
  cancelToken: null as { cancel: () => void } | null,
  /** Ids of parishes with a follow or unfollow request on its way. */
  selectedJoiningParishIds: [] as string[],

  // Kept for the names alone: nothing reads what follows.
  isLast: false,
}
type State = typeof initial

/**
 * Cancelling is a side effect inside the reducer, and it has to come before the token is dropped,
 * because afterwards nothing here could reach the search. With no token held, the call is skipped.
 */
const forget: Case<State, unknown> = state => {
  state.cancelToken?.cancel()
  return { ...state, cancelToken: null }
}

/**
 * Payloads differ in where the group's id stands: `data.groupId` when `data._id` is that of a
 * membership, otherwise `data._id` itself. Both are tried, and missing data matches no group that
 * has an `_id`.
 */
const isJoined = ({ _id }: GroupRecord, { data }: PayloadOf<'DISCOVERY_JOIN_GROUP'>) =>
  _id === data?.groupId || _id === data?._id

export const searchReducer = slice(initial, ({ all, fix, page, patchRows, set, toggleId }) => {
  // The list's name serves as both the state field and the payload key, so the two must stay
  // equal. Rows with pg 0 replace the list, and those of a later page are appended.
  const results = (list: keyof State) => page(list, { rows: list, first: firstPage.pageIsZero })
  const people = results('userData')
  const groups = results('groupData')
  const events = results('eventData')
  const businesses = results('businessData')
  const parishes = results('parishData')
  // The three follow actions name their decision differently, so each passes a function that reads
  // it; the row then gets 2 or 0. Ids are compared strictly, so a numeric directory id never
  // matches a text `_id` here.
  const followed = <Payload extends { id: string | number }>(follows: (payload: Payload) => boolean) =>
    patchRows<Payload, 'parishData'>(
      'parishData',
      ({ _id }, { id }) => _id === id,
      (_parish, payload) => ({ parishjoinstatus: follows(payload) ? 2 : 0 }),
    )

  // SEARCH_ALL also ends the spinners and drops the token without calling cancel, unlike
  // SEARCH_TOKEN_CLEAR. A search of one kind does neither. For groups and businesses the status is
  // worked out from the row itself, which is why the row is handed to joinedStatus.
  return {
    SEARCH_TOKEN_SET: set('cancelToken'),
    SEARCH_TOKEN_CLEAR: forget,
    SEARCH_ALL: all(
      people,
      groups,
      events,
      businesses,
      parishes,
      fix({ selectedJoiningParishIds: [], cancelToken: null, isLast: false }),
    ),
    SEARCH_PEOPLE: people,
    SEARCH_GROUPS: groups,
    SEARCH_EVENTS: events,
    SEARCH_BUSINESS: businesses,
    SEARCH_PARISH: parishes,
    IS_LAST: set('isLast'),

    SEARCH_ADD_FRIEND: patchRows('userData', 'id', (_user, { action }) => friendshipAfter(action)),
    DISCOVERY_JOIN_GROUP: patchRows('groupData', isJoined, group => ({
      groupJoinStatus: joinedStatus(group),
    })),
    GROUP_LEAVED_IN_SEARCH_REDUCER: patchRows('groupData', 'id', () => ({ groupJoinStatus: 0 })),
    JOIN_EVENT: patchRows('eventData', '', () => ({ eventAttendStatus: true })),
    CANCEL_EVENT: patchRows('eventData', '', () => ({ eventAttendStatus: false })),
    SAVE_BUSINESS: patchRows('businessData', '', business => ({
      savedBusinessStatus: joinedStatus(business),
    })),
    LEAVE_BUSINESS: patchRows('businessData', '', () => ({ savedBusinessStatus: 0 })),
    SEARCH_FOLLOW_PARISH: followed(({ follow }) => follow),
    PARISH_JOIN: followed(({ joinOrLeave }) => joinOrLeave),
    PARISH_LEAVE: followed(() => false),
    SELECTED_JOINING_PARISH: toggleId('selectedJoiningParishIds'),
  }
})
