import { coordinates } from '../../../device/position'
import type { Field, Rule } from '../../../forms/fields'
import { Strings } from '../../../localization/Strings'
import { request } from '../../../network/request'
import type { AnyPage } from '../../../records/pageKinds'
import { ObservableStores } from '../../../store/ObservableStores'
import type { ServerRecord } from '../../../types'
import { AppEventBus } from '../../../utils/AppEventBus'
import { calendarDay, dayFromText, dayText, timeFromText } from '../../../utils/dates'
import { toast } from '../../../utils/notices'
import { deleteEvent, getMyEvents, updateMyEvent } from '../EventActions'
import { formKind } from './formKind'
import { openSaved } from './openSaved'
import {
  commonValues,
  linksField,
  locOf,
  pictureOf,
  placeOf,
  textsOf,
  userNameField,
  whereIAm,
} from './shared'

/** How an event repeats: the server's word, and the field that its reply has for it. */
const repeats: [word: string, field: keyof AnyPage][] = [
  ['Weekly', 'weeklyEvent'],
  ['Bi-Monthly', 'biMonthlyEvent'],
  ['Monthly', 'monthlyEvent'],
  ['Yearly', 'yearlyEvent'],
]
const repeatOf = (event?: Partial<AnyPage>) =>
  repeats.findLast(([, field]) => Number(event?.[field]) === 1)?.[0] ?? ''

const dayOf = (text?: string) => {
  const day = calendarDay(text)
  return day ? dayText(day) : ''
}

const start = (event?: Partial<AnyPage>) => ({
  ...commonValues(event),
  ...textsOf(event, {
    name: 'eventName',
    description: 'eventDescription',
    startTime: 'eventStartTime',
    endTime: 'eventEndTime',
  }),
  picture: pictureOf(event?.eventImage),
  place: placeOf(event, 'eventAddress'),
  startDay: dayOf(event?.eventStartDate),
  endDay: dayOf(event?.eventEndDate),
  coHosts: (event?.eventCoHost ?? []) as string[],
  isPublic: event ? Number(event.publicEvent) === 1 : true,
  everyoneCanPublish: !!event?.everyoneCanPublish,
  isInternational: !!event?.internationalEvent,
  isRecurring: !!event?.recurringEvent,
  recurringType: repeatOf(event),
})
type Values = ReturnType<typeof start>

const minute = 60_000
/** The moment of a day and a time, as the forms write them. */
const moment = (day: string, time: string) =>
  day && time ? timeFromText(time, dayFromText(day))?.getTime() : undefined

/** When an event may take place. One that has begun can still be changed, but not be moved into the past. */
export const timeRules = (values: Values, before: Values, now = Date.now()): Rule<Values>[] => {
  const [begins, ends] = [moment(values.startDay, values.startTime), moment(values.endDay, values.endTime)]
  const isMoved = begins !== moment(before.startDay, before.startTime)
  const [first, last] = [dayFromText(values.startDay), dayFromText(values.endDay)]
  return [
    // Nearly two hours, for the form takes a while.
    ['startTime', isMoved && !!begins && begins < now + 119 * minute, Strings.eventStartTime],
    ['endDay', !!first && !!last && last < first, Strings.eventStartDate],
    ['endTime', !!begins && !!ends && ends - begins < 60 * minute, Strings.eventEndTime],
  ]
}

/** The end hangs on the start, and is chosen anew when that has moved. */
export const settle = (held: Values, changes: Partial<Values>): Partial<Values> => {
  // A picker that is closed without a choice gives back what it had.
  const hasNew = (name: 'startDay' | 'startTime' | 'endDay') =>
    changes[name] !== undefined && changes[name] !== held[name]
  if (hasNew('startDay')) return { endDay: '', endTime: '' }
  return hasNew('startTime') || hasNew('endDay') ? { endTime: '' } : {}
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

const recurring = (): Field<Values> => ({
  type: 'choice',
  name: 'recurringType',
  label: Strings.recurringType,
  isRequired: true,
  missing: Strings.recurringType,
  options: repeats.map(([word]) => [word, word]),
})

export const eventForm = formKind({
  kind: 'event',
  title: isEdit => (isEdit ? Strings.editEvent : Strings.createEvent),
  submit: isEdit => (isEdit ? Strings.update : Strings.create),
  subject: ({ isEditEvent, eventId, eventDetailData }) =>
    isEditEvent ? (eventId ?? eventDetailData?._id) : undefined,
  start,
  settle,
  rules: timeRules,
  fields: (values, _isEdit, { fromEvent }) => [
    {
      type: 'picture',
      name: 'picture',
      label: Strings.uploadProfile,
      standIn: 'event',
      isRequired: true,
      missing: Strings.selectProfilePicErr,
    },
    { type: 'text', name: 'name', label: Strings.eventName, isRequired: true, maxLength: 60 },
    userNameField(Strings.eventUserName, 'changeEventUsernameWarning'),
    {
      type: 'date',
      name: 'startDay',
      label: Strings.startDateAndEndDate,
      hint: Strings.selectStartDate,
      isRequired: true,
      missing: Strings.SelectStartDate_,
      earliest: new Date(),
    },
    {
      type: 'time',
      name: 'startTime',
      label: '',
      hint: Strings.selectStartTime,
      isRequired: true,
      missing: Strings.SelectStartTime_,
    },
    {
      type: 'date',
      name: 'endDay',
      label: '',
      hint: Strings.selectEndDate,
      isRequired: true,
      missing: Strings.SelectEndDate_,
      earliest: new Date(),
    },
    {
      type: 'time',
      name: 'endTime',
      label: '',
      hint: Strings.selectEndTime,
      isRequired: true,
      missing: Strings.SelectEndTime_,
    },
    { type: 'switch', name: 'isRecurring', label: Strings.isRecurringEvent },
    ...(values.isRecurring ? [recurring()] : []),
    {
      type: 'place',
      name: 'place',
      label: Strings.location,
      isRequired: true,
      missing: Strings.pleaseEnter + Strings.EventLocation,
    },
    {
      type: 'text',
      name: 'description',
      label: Strings.description,
      hint: Strings.aboutEvent,
      isRequired: true,
      missing: Strings.pleaseEnter + Strings.EventDescription,
      maxLength: 160,
      multiline: true,
    },
    ...(fromEvent ? [{ type: 'people', name: 'coHosts', label: Strings.coHost } as const] : []),
    { type: 'switch', name: 'everyoneCanPublish', label: Strings.everyoneCan },
    { type: 'switch', name: 'isPublic', label: Strings.publicEvent },
    { type: 'switch', name: 'isInternational', label: Strings.internationEvent },
    linksField(),
  ],
  save: ({ values, record, params }) =>
    request('addEvent', {
      once: !record,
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
      ok: ({ response }) => (record ? updateMyEvent(response) : loadMine()),
    }),
  onSaved: (answer, { record, params }, close) => {
    emit('reloadDiscoverEvent', 'reloadMyEvent')
    if (!record) {
      emit('reloadFeed')
      toast(Strings.NewEventSaved)
      return openSaved('event', answer, close)
    }
    const saved = answer.reply.response
    ObservableStores.eventDetailStore.updateEventList(saved)
    params.editEvent?.(saved, params.position)
    toast(Strings.EventupdatedSuccessfully)
    emit('EventReload')
    close()
  },
  remove: {
    question: () => `${Strings.sureWantTo} ${Strings.delete} ${Strings.theEvent}?`,
    send: ({ record, params, close }) =>
      // The page of the event lies below its form, unless a list of events opened that.
      deleteEvent({ id: record?._id ?? '' }, () => close(params.fromPage === 'eventPage' ? 1 : 2)),
  },
})
