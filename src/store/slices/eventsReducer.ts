import type { EventRecord } from '../../records/EventRecord'
import type { PostRecord } from '../../records/PostRecord'
import { plus } from '../moves/fields'
import { postCases } from '../moves/postCases'
import { type Case, firstPage, lastPageBy, noRecord, noRows, slice } from '../slice'

/** The page of the open event: selecting an event empties it. */
const openPage = {
  eventDetails: noRecord as EventRecord | null,
  eventFeeds: noRows as PostRecord[],
  isLastEventFeedsPage: false,
}

const initial = {
  openEventId: '',
  ...openPage,
  /** The discover list, with its filter. */
  events: noRows as EventRecord[],
  showInternational: false,
  sortFilter: 'popular' as 'popular' | 'nearby',
  myEvents: noRows as EventRecord[],
  invitesEvents: noRows as EventRecord[],
  /** Events with a join or leave request on its way. */
  currentlyJoiningEventIds: [] as string[],

  // Kept for the names alone: nothing reads what follows.
  skip: undefined as number | undefined,
  isLastPageForEvent: false,
  isLastMyEventsPage: false,
  selectedEvent: noRecord as EventRecord | null,
  selectedEventIndex: -1,
}

type State = typeof initial

export const eventsReducer = slice(
  initial,
  ({ all, dropRows, page, patchRows, set, toggleId, upsert }, initial) => {
    const eventsPage = (isFirst: boolean) =>
      page('events', {
        rows: 'response.events',
        first: () => isFirst,
        last: { isLastPageForEvent: lastPageBy.limit },
        also: { skip: 'skip' },
      })
    /** Puts an event that the user now attends in front of the user's own. */
    const attend =
      (from: 'events' | 'invitesEvents'): Case<State, string> =>
      (state, id, action) => {
        const event = state[from].find(({ _id }) => _id === id)
        return event
          ? upsert('myEvents', () => ({ ...event, eventAttendStatus: true }))(state, id, action)
          : state
      }
    const endorse = (endorsedStatus: boolean, change: number) =>
      patchRows(
        'eventDetails',
        () => true,
        ({ totalEndorsed = 0 }) => ({ endorsedStatus, totalEndorsed: totalEndorsed + change }),
      )
    const attendance = (joined: boolean) =>
      all(
        patchRows('events', '', () => ({ eventAttendStatus: joined, eventInviteStatus: false })),
        patchRows('eventDetails', '', ({ attendingCount }) => ({
          eventInviteStatus: joined,
          eventAttendStatus: joined,
          attendingCount: plus(attendingCount, joined ? 1 : -1),
        })),
      )

    return {
      ...postCases('eventFeeds'),
      SELECT_EVENT: (state, openEventId) => ({ ...state, ...openPage, openEventId }),
      EVENT_FEEDS: page('eventFeeds', {
        rows: 'data',
        first: firstPage.skipBelowLimit,
        last: { isLastEventFeedsPage: lastPageBy.limit },
      }),
      GET_EVENTS: eventsPage(true),
      LOAD_MORE_EVENTS: eventsPage(false),
      GET_MY_EVENTS: page('myEvents', {
        rows: 'response.events',
        first: firstPage.skipBelowLimit,
        last: { isLastMyEventsPage: lastPageBy.ten },
        also: {
          invitesEvents: (payload, { invitesEvents }) =>
            firstPage.skipBelowLimit(payload) ? payload.response.invitesEvents : invitesEvents,
        },
      }),
      SHOW_INTERNATIONAL_EVENTS: set('showInternational'),
      CHANGE_EVENT_FILTER: set('sortFilter'),
      JOIN_EVENT: all(attend('events'), dropRows('invitesEvents', ''), attendance(true)),
      CANCEL_EVENT: attendance(false),
      ACCEPT_EVENT_INVITE: all(
        attend('invitesEvents'),
        dropRows('invitesEvents', ''),
        patchRows('events', '', () => ({ eventAttendStatus: true, eventInviteStatus: false })),
        patchRows('eventDetails', '', () => ({ eventAttendStatus: true })),
      ),
      UPDATE_MY_EVENT: patchRows('myEvents', '_id', (_event, changed) => changed),
      GET_EVENT_DETAILS: set('eventDetails'),
      ENDORSE_EVENT: endorse(true, 1),
      UNENDORSE_EVENT: endorse(false, -1),
      CURRENTLY_JOINING_EVENTS: toggleId('currentlyJoiningEventIds'),
      CLEAN_EVENT_OBJECT: () => initial,
    }
  },
)
