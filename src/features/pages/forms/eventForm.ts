import { Strings } from '../../../localization/Strings'
import { request } from '../../../network/request'
import { AppStateStore } from '../../../store/AppStateStore'
import { ObservableStores } from '../../../store/ObservableStores'
import type { ServerRecord } from '../../../types'
import { AppEventBus } from '../../../utils/AppEventBus'
import { calendarDay, dayFromText, dayText, timeFromText } from '../../../utils/dates'
import { coordinates } from '../../../utils/device/position'
import { showDialog, toast, toastError } from '../../../utils/notices'
import { getMyEvents, updateMyEvent } from '../EventActions'
import type { FormKind, Values } from './formKind'
import { locOf, missing, pageValues, placeOf, whereIAm } from './shared'

/** How an event repeats: the server's word, and the field that its reply has for it. */
const repeats: [word: string, field: string][] = [
  ['Weekly', 'weeklyEvent'],
  ['Bi-Monthly', 'biMonthlyEvent'],
  ['Monthly', 'monthlyEvent'],
  ['Yearly', 'yearlyEvent'],
]
const repeatOf = (event?: ServerRecord) =>
  repeats.findLast(([, field]) => Number(event?.[field]) === 1)?.[0] ?? ''

const dayOf = (text?: string) => {
  const day = calendarDay(text)
  return day ? dayText(day) : ''
}
const minute = 60_000
/** The moment of a day and a time, as the forms write them. */
const moment = (day: string, time: string) => (day ? timeFromText(time, dayFromText(day)) : undefined)

/** Whether an event starts late enough from now: nearly two hours, for the form takes a while. */
export const isStartTooSoon = ({ startDay, startTime }: Values, now = Date.now()) => {
  const start = moment(startDay, startTime)
  return !!start && start.getTime() < now + 119 * minute
}
const isEndTooSoon = ({ startDay, startTime, endDay, endTime }: Values) => {
  const start = moment(startDay, startTime)
  const end = moment(endDay, endTime)
  return !start || !end || end.getTime() - start.getTime() < 60 * minute
}

/** What depends on a start that has moved is chosen anew. */
const settle = (held: Values, changes: Partial<Values>): Partial<Values> => {
  const next = { ...held, ...changes }
  // A picker that is closed without a choice gives back what it had.
  const hasNew = (name: string) => name in changes && changes[name] !== held[name]
  const refuse = (message: string, without: Partial<Values>) => {
    toastError(message, 'long')
    return without
  }
  if (hasNew('startDay')) return { endDay: '', endTime: '' }
  if (hasNew('startTime'))
    return isStartTooSoon(next)
      ? refuse(Strings.eventStartTime, { startTime: '', endTime: '' })
      : { endTime: '' }
  if (hasNew('endDay')) {
    const [start, end] = [dayFromText(next.startDay), dayFromText(next.endDay)]
    return start && end && start <= end
      ? { endTime: '' }
      : refuse(Strings.eventStartDate, { endDay: '', endTime: '' })
  }
  return hasNew('endTime') && isEndTooSoon(next) ? refuse(Strings.eventEndTime, { endTime: '' }) : {}
}

/** The page that the event belongs to, by the flags of whoever opens the form. */
const forPage = ({ isGroupSelected, isParishSelected, isBusinessSelected, ...ids }: ServerRecord) => {
  const kind = isGroupSelected ? 'group' : isParishSelected ? 'parish' : isBusinessSelected ? 'business' : ''
  return kind ? { eventFor: kind, eventForId: ids[`${kind}Id`] ?? '' } : {}
}

const loadMine = () =>
  getMyEvents({
    coordinates: coordinates(),
    skip: 0,
    limit: 10,
    internationalEvent: false,
    action: 'myevents',
  })
const emit = (...names: ('reloadFeed' | 'reloadDiscoverEvent' | 'reloadMyEvent' | 'EventReload')[]) => {
  for (const name of names) AppEventBus.emit(name)
}

export const eventForm: FormKind = {
  kind: 'event',
  title: isEdit => (isEdit ? Strings.editEvent : Strings.createEvent),
  submit: isEdit => (isEdit ? Strings.update : Strings.create),
  hasPictures: 'picture',
  hasLinks: true,
  userNameWarning: 'changeEventUsernameWarning',
  subject: ({ isEditEvent, eventId, eventDetailData }) =>
    isEditEvent ? (eventId ?? eventDetailData?._id) : undefined,
  start: event => ({
    ...pageValues(event, { name: 'eventName', description: 'eventDescription', picture: 'eventImage' }),
    place: placeOf(event, 'eventAddress'),
    startDay: dayOf(event?.eventStartDate),
    endDay: dayOf(event?.eventEndDate),
    startTime: event?.eventStartTime ?? '',
    endTime: event?.eventEndTime ?? '',
    coHosts: event?.eventCoHost ?? [],
    isPublic: event ? Number(event.publicEvent) === 1 : true,
    everyoneCanPublish: !!event?.everyoneCanPublish,
    isInternational: !!event?.internationalEvent,
    isRecurring: !!event?.recurringEvent,
    recurringType: repeatOf(event),
  }),
  settle,
  fields: (values, _isEdit, { fromEvent }) => [
    { type: 'text', name: 'name', label: Strings.eventName, isRequired: true, maxLength: 60 },
    { type: 'userName', label: Strings.eventUserName, isRequired: true },
    {
      type: 'date',
      name: 'startDay',
      label: Strings.startDateAndEndDate,
      hint: Strings.selectStartDate,
      isRequired: true,
    },
    { type: 'time', name: 'startTime', label: '', hint: Strings.selectStartTime },
    { type: 'date', name: 'endDay', label: '', hint: Strings.selectEndDate },
    { type: 'time', name: 'endTime', label: '', hint: Strings.selectEndTime },
    { type: 'switch', name: 'isRecurring', label: Strings.isRecurringEvent },
    ...(values.isRecurring
      ? [
          {
            type: 'choice' as const,
            name: 'recurringType',
            label: Strings.recurringType,
            options: repeats.map(([word]): [string, string] => [word, word]),
          },
        ]
      : []),
    { type: 'place', label: Strings.location, isRequired: true },
    {
      type: 'text',
      name: 'description',
      label: Strings.description,
      hint: Strings.aboutEvent,
      isRequired: true,
      maxLength: 160,
      multiline: true,
    },
    ...(fromEvent ? [{ type: 'people' as const, name: 'coHosts', label: Strings.coHost }] : []),
    { type: 'switch', name: 'everyoneCanPublish', label: Strings.everyoneCan },
    { type: 'switch', name: 'isPublic', label: Strings.publicEvent },
    { type: 'switch', name: 'isInternational', label: Strings.internationEvent },
  ],
  rules: values => [
    missing(values.name, Strings.eventName),
    missing(values.userName, Strings.eventUserName),
    [!values.startDay, Strings.SelectStartDate_],
    [!values.startTime, Strings.SelectStartTime_],
    [!values.endDay, Strings.SelectEndDate_],
    [!values.endTime, Strings.SelectEndTime_],
    [values.isRecurring && !values.recurringType, Strings.recurringType],
    missing(values.place.address, Strings.EventLocation),
    missing(values.description, Strings.EventDescription),
    [!values.picture, Strings.selectProfilePicErr],
  ],
  save:
    ({ values, record, params, close }) =>
    async dispatch => {
      const answer = await dispatch(
        request('addEvent', {
          body: {
            ...(record && { id: record._id }),
            eventName: values.name.trim(),
            userName: values.userName,
            eventStartDate: values.startDay,
            eventEndDate: values.endDay,
            eventStartTime: values.startTime,
            eventEndTime: values.endTime,
            eventDescription: values.description.trim(),
            eventAddress: values.place.address,
            eventImage: values.picture,
            eventCoHost: values.coHosts,
            publicEvent: values.isPublic,
            everyoneCanPublish: values.everyoneCanPublish,
            internationalEvent: values.isInternational,
            recurringEvent: values.isRecurring,
            recurringType: values.isRecurring ? values.recurringType : '',
            loc: locOf(values),
            buttons: values.buttons,
            ...(!record && { coordinates: whereIAm(), postOnType: 'Event' }),
            ...forPage(params),
          },
        }),
      )
      if (answer.outcome !== 'ok') return answer
      if (record) {
        const saved = answer.reply.response
        ObservableStores.eventDetailStore.updateEventList(saved)
        params.editEvent?.(saved, params.position)
        dispatch(updateMyEvent(saved))
        toast(Strings.EventupdatedSuccessfully)
        emit('reloadDiscoverEvent', 'reloadMyEvent', 'EventReload')
        close()
      } else {
        dispatch(loadMine())
        emit('reloadFeed', 'reloadDiscoverEvent', 'reloadMyEvent')
        showDialog({ text: Strings.NewEventSaved, buttons: [{ text: Strings.ok, onPress: () => close() }] })
      }
      return answer
    },
  remove: {
    question: () => `${Strings.sureWantTo} ${Strings.delete} ${Strings.theEvent}?`,
    send: ({ record, params, close }) =>
      request('deleteEvent', {
        method: 'DELETE',
        body: { id: record?._id },
        ok: () => {
          AppStateStore.func()
          emit('reloadDiscoverEvent', 'reloadMyEvent')
          // The page of the event lies below its form, unless a list of events opened that.
          close(params.fromPage === 'eventPage' ? 1 : 2)
          return loadMine()
        },
      }),
  },
}
