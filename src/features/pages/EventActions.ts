import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { isPageGone } from '../../network/openPage'
import { type Handler, quietly, request, silent } from '../../network/request'
import type { EventRecord } from '../../records/EventRecord'
import type { PostRecord } from '../../records/PostRecord'
import { type AppThunk, creators, put } from '../../store/actions'
import type { AppAction } from '../../store/Payloads'
import { AppEventBus } from '../../utils/AppEventBus'
import { toast } from '../../utils/notices'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    /** The user's own events have changed. */
    reloadMyEvent: undefined
    /** The open event has changed. */
    EventReload: undefined
  }
}

declare module '../../store/Payloads' {
  interface Payloads {
    GET_EVENTS: EventPage
    LOAD_MORE_EVENTS: EventPage
    GET_MY_EVENTS: EventPage
    LOAD_MORE_MY_EVENTS: EventPage
    /** These carry nothing. */
    ENDORSE_EVENT: undefined
    UNENDORSE_EVENT: undefined
    CLEAN_EVENT_OBJECT: undefined
    GET_EVENT_DETAILS: EventRecord
    SELECT_EVENT: string
    EVENT_FEEDS: { data: PostRecord[]; skip: number; limit: number }
    UPDATE_MY_EVENT: EventRecord
    JOIN_EVENT: string
    CANCEL_EVENT: string
    ACCEPT_EVENT_INVITE: string
    DELETE_EVENT: string
    CURRENTLY_JOINING_EVENTS: { id: string; action: boolean }
    SHOW_INTERNATIONAL_EVENTS: boolean
    CHANGE_EVENT_FILTER: 'popular' | 'nearby'
  }
}

interface EventPage {
  response: { events: EventRecord[]; invitesEvents?: EventRecord[] }
  skip: number
  limit: number
}

/** What goes into the store, by name. */
export const eventDispatches = creators({
  getEventsDispatch: 'GET_EVENTS',
  loadMoreEventsDispatch: 'LOAD_MORE_EVENTS',
  getMyEventsDispatch: 'GET_MY_EVENTS',
  loadMoreMyEventsDispatch: 'LOAD_MORE_MY_EVENTS',
  showInternationalEventsDispatch: 'SHOW_INTERNATIONAL_EVENTS',
  changeEventFilterDispatch: 'CHANGE_EVENT_FILTER',
  joinEventDispatch: 'JOIN_EVENT',
  currentJoiningEventIdsDispatch: 'CURRENTLY_JOINING_EVENTS',
  cancelEventDispatch: 'CANCEL_EVENT',
  deleteEventDispatch: 'DELETE_EVENT',
  acceptEventDispatch: 'ACCEPT_EVENT_INVITE',
  getEventDetailDispatch: 'GET_EVENT_DETAILS',
  eventUnendorseDispatch: 'UNENDORSE_EVENT',
  eventEndorseDispatch: 'ENDORSE_EVENT',
  updateMyEventDispatch: 'UPDATE_MY_EVENT',
})
const to = eventDispatches

export interface EventListRequest {
  coordinates: string
  skip: number
  limit: number
  internationalEvent?: boolean
  /** `object` lists the events of one page. */
  action: 'popular' | 'nearby' | 'myevents' | 'object'
  eventFor?: string
  eventForId?: string
}

const noEvents = { events: [], invitesEvents: [] }

export const getEvents = (body: EventListRequest) => {
  const { skip, limit } = body
  const store = skip ? to.loadMoreEventsDispatch : to.getEventsDispatch
  return request('eventListNew', {
    body,
    latest: 'events',
    ok: ({ response }) => store({ response, skip, limit }),
    end: () => store({ response: noEvents, skip, limit }),
    lost: quietly,
  })
}
export const getMyEvents = (body: EventListRequest) => {
  const { skip, limit } = body
  return request('eventList', {
    ...silent,
    body,
    latest: 'my events',
    ok: ({ response }) => to.getMyEventsDispatch({ response, skip, limit }),
    end: () => to.getMyEventsDispatch({ response: noEvents, skip, limit }),
  })
}

/** The open event, and every list that holds it, hear whether the user goes. */
const tellAttendance = (id: string, eventAttendStatus: boolean) => {
  AppEventBus.emit('EventReload')
  AppEventBus.emit('recordChanged', { id, changes: { eventAttendStatus, eventInviteStatus: false } })
}

const busyWith = (id: string) => (action: boolean) => to.currentJoiningEventIdsDispatch({ id, action })

export const joinEvent = (body: { id: string; attendStatus: true }) =>
  request('eventAttend', {
    body,
    busy: busyWith(body.id),
    ok: () => {
      toast(Strings.YouHaveJoinedEventSuccessfully)
      tellAttendance(body.id, true)
      return to.joinEventDispatch(body.id)
    },
  })
interface Leaving {
  id: string
  request: EventListRequest
  /** Whoever was only invited declines. */
  isGuest?: boolean
}
/** Leaves an event, and loads the lists again that may hold it. */
export const leaveEvent = ({ id, request: list, isGuest }: Leaving) =>
  request('eventAttend', {
    body: { id, attendStatus: false },
    busy: busyWith(id),
    ok: () => {
      toast(isGuest ? Strings.invitationDeclined : Strings.YouHaveLeftEventSuccessfully)
      tellAttendance(id, false)
      return [to.cancelEventDispatch(id), getEvents(list), getMyEvents({ ...list, action: 'myevents' })]
    },
  })
export const acceptEventInvite = (body: { id: string; attendStatus: true }) =>
  request('eventAccept', {
    body,
    busy: busyWith(body.id),
    ok: () => {
      tellAttendance(body.id, true)
      return to.acceptEventDispatch(body.id)
    },
  })

/** A page of the open event's posts. One that comes when another event is open is dropped. */
export const getEventFeeds = ({ id, skip, limit }: { id: string; skip: number; limit: number }) => {
  const store =
    (rowsOf: (response: any) => PostRecord[]): Handler =>
    ({ response }, _dispatch, getState) =>
      getState().eventsReducer.openEventId === id
        ? put('EVENT_FEEDS', { data: rowsOf(response), skip, limit })
        : undefined
  return request('eventFeeds', {
    ...silent,
    body: { id, skip, limit },
    latest: true,
    ok: store(({ data }) => data),
    end: store(() => []),
  })
}

interface EndorseRequest {
  id: string
  type: 'event'
  action?: 'delete'
}
/** The store marks the event that is open: by now it may be another one. */
const ifOpen =
  (id: string, action: () => AppAction): Handler =>
  (_reply, _dispatch, getState) =>
    getState().eventsReducer.eventDetails?._id === id ? action() : undefined
export const endorseEvent = (body: EndorseRequest) =>
  request('addEndorsed', { body, ok: ifOpen(body.id, to.eventEndorseDispatch) })
export const unendorseEvent = (body: EndorseRequest) =>
  request('addEndorsed', {
    body: { ...body, action: 'delete' },
    ok: ifOpen(body.id, to.eventUnendorseDispatch),
  })

/** Deletes an event, and leaves what stands on it. Every list that shows it hears. */
export const deleteEvent = (body: { id: string }, leave: () => void = NavigationService.back) =>
  request('deleteEvent', {
    method: 'DELETE',
    body,
    find: isPageGone('event', body.id),
    ok: () => {
      for (const event of ['reloadMyEvent', 'reloadDiscoverEvent', 'reloadEventList', 'reloadFeed'] as const)
        AppEventBus.emit(event)
      leave()
      return to.deleteEventDispatch(body.id)
    },
  })
export const { updateMyEventDispatch: updateMyEvent } = eventDispatches

// Kept for the names alone: nothing uses what follows.
export const getEventDetails = (body: { id: string }) =>
  request('eventDetail', {
    ...silent,
    body,
    latest: true,
    ok: ({ response }) => to.getEventDetailDispatch(response),
  })
export const showInternationalEvents =
  ({ body, show }: { body: EventListRequest; show: boolean }): AppThunk =>
  dispatch => {
    dispatch(to.showInternationalEventsDispatch(show))
    dispatch(getEvents(body))
  }
export const changeEventFilter =
  ({ body, filterType }: { body: EventListRequest; filterType: 'popular' | 'nearby' }): AppThunk =>
  dispatch => {
    dispatch(to.changeEventFilterDispatch(filterType))
    dispatch(getEvents(body))
  }
export const eventDetailObjectClean = () => put('CLEAN_EVENT_OBJECT')
