import { useCallback, useEffect, useState } from 'react'
import { AddButton, underButton } from '../../../components/AddButton'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { tellMoved } from '../../../components/meantPress'
import { Screen } from '../../../components/screen/Screen'
import { RoundTextButton } from '../../../components/TextButton'
import { type Pill, PillBar } from '../../../components/tabs/PillBar'
import { coordinates } from '../../../device/position'
import { SectionHead } from '../../../lists/PreviewSection'
import { PagedList } from '../../../lists/paging/PagedList'
import { RowBoundary } from '../../../lists/paging/RowBoundary'
import { useOwnList } from '../../../lists/paging/useOwnList'
import { type PageRequest, usePagedList } from '../../../lists/paging/usePagedList'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { openEntity } from '../../../navigation/openEntity'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { openPageOf } from '../../../network/openPage'
import type { EventRecord } from '../../../records/EventRecord'
import type { AnyPage } from '../../../records/pageKinds'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { access, accessTo } from '../../../session/rights'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import type { RootState } from '../../../store/reducers'
import type { ServerReply } from '../../../types'
import { ask } from '../../../utils/ask'
import { useAppEvent } from '../../../utils/hooks'
import { appPictures } from '../../../utils/pictures/pictures'
import { acceptEventInvite, eventDispatches, getEvents, getMyEvents, joinEvent } from '../EventActions'
import { EventCard } from './EventCard'

const open = (event: EventRecord) => openEntity('event', event, 'discoverEvent')

/** What the user can do with an event of a list. */
const EventControl = ({ event }: { event: EventRecord }) => {
  const dispatch = useAppDispatch()
  const isJoining = useAppSelector(state => state.eventsReducer.currentlyJoiningEventIds.includes(event._id))
  const { _id: id, eventAttendStatus, eventInviteStatus } = event
  const isGoing = !!eventAttendStatus
  const attendance = { id, attendStatus: true } as const
  if (event.eventCreatedBy === AppSingleToken._id)
    return (
      <IconButton
        icon="create-outline"
        label={`${Strings.edit} ${event.eventName}`}
        color={AppColors.appTheme}
        onPress={() => edit(event)}
      />
    )
  // The server goes on to call those invited who go by now.
  if (eventInviteStatus && !isGoing)
    return (
      <RoundTextButton
        btnText={Strings.accept.toUpperCase()}
        label={`${Strings.accept} ${event.eventName}`}
        isBusy={isJoining}
        onPress={() => dispatch(acceptEventInvite(attendance))}
      />
    )
  return (
    <IconButton
      icon={isGoing ? 'checkmark-circle' : 'add-circle'}
      label={`${isGoing ? Strings.going : Strings.join} ${event.eventName}`}
      color={isGoing ? AppColors.appMintGreen : AppColors.appTheme}
      size={28}
      isBusy={isJoining}
      disabled={isGoing}
      onPress={() => ask(Strings.AreyouWantToJoinEvent, () => dispatch(joinEvent(attendance)))}
    />
  )
}
const edit = (event: EventRecord) =>
  NavigationService.navigate('CreateEvent', {
    isEditEvent: true,
    fromPage: 'eventPage',
    eventDetailData: event,
  })

const row = (event: EventRecord, index: number) => (
  <EventCard event={event} index={index} detailAction={open}>
    <EventControl event={event} />
  </EventCard>
)
const look = {
  emptyPicture: appPictures.noEvents,
  skeleton: 'events',
  ...underButton,
  renderRow: row,
} as const

/** What there is to discover: near by, or all over the world. */
const Discover = () => {
  const dispatch = useAppDispatch()
  const { events, showInternational, sortFilter } = useAppSelector(state => state.eventsReducer)
  const load = useCallback(
    (page: PageRequest) =>
      getEvents({
        ...page,
        coordinates: coordinates(),
        internationalEvent: showInternational,
        action: sortFilter,
      }),
    [showInternational, sortFilter],
  )
  const list = usePagedList(load, events)
  useAppEvent('reloadDiscoverEvent', list.reload)
  useAppEvent('positionChanged', list.reload)
  const choice = (label: string, icon: Pill['icon'], isWorld: boolean): Pill => ({
    label,
    icon,
    isCurrent: showInternational === isWorld,
    onPress: () => dispatch(eventDispatches.showInternationalEventsDispatch(isWorld)),
  })
  const order = (filter: typeof sortFilter) => dispatch(eventDispatches.changeEventFilterDispatch(filter))
  const head =
    sortFilter === 'nearby' ? (
      <SectionHead title={Strings.near} link={Strings.sortByMostPopular} onPress={() => order('popular')} />
    ) : (
      <SectionHead
        title={Strings.mostPopular}
        link={Strings.sortByDistance}
        onPress={() => order('nearby')}
      />
    )
  return (
    <>
      <PillBar
        pills={[
          choice(Strings.localEvents, 'location-outline', false),
          choice(Strings.internationalEvents, 'globe-outline', true),
        ]}
      />
      <PagedList {...list} {...look} header={head} empty={Strings.noAnyEvent} />
    </>
  )
}

const loadMine = (page: PageRequest) =>
  getMyEvents({ ...page, coordinates: coordinates(), internationalEvent: false, action: 'myevents' })

/** The user's own events, below those that wait for an answer. */
const Mine = () => {
  const { myEvents, invitesEvents } = useAppSelector(state => state.eventsReducer)
  const list = usePagedList(loadMine, myEvents)
  useAppEvent('reloadMyEvent', list.reload)
  // An answered invitation goes, and others come to lie below the finger.
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever there are more or fewer
  useEffect(() => tellMoved(() => true), [invitesEvents.length])
  return (
    <PagedList
      {...list}
      {...look}
      empty={Strings.planYourEvent}
      header={
        invitesEvents.length && !list.loading ? (
          <>
            <SectionHead title={Strings.invites} />
            {invitesEvents.map((event, index) => (
              <RowBoundary
                key={event._id}
                row={event}
                draw={() => row({ ...event, eventInviteStatus: true }, index)}
              />
            ))}
            <SectionHead title={Strings.myEvents} />
          </>
        ) : null
      }
    />
  )
}

interface OfPage {
  eventFor: 'group' | 'business' | 'parish'
  eventForId: string
}
/** The events of one page. */
const PageEvents = ({ eventFor, eventForId }: OfPage) => {
  const load = useCallback(
    (page: PageRequest) => ({
      body: { ...page, coordinates: coordinates(), action: 'object', eventFor, eventForId },
      rowsOf: ({ response }: ServerReply): EventRecord[] => response.events ?? [],
    }),
    [eventFor, eventForId],
  )
  const list = useOwnList('eventList', load)
  useAppEvent('reloadDiscoverEvent', list.reload)
  return <PagedList {...list} {...look} empty={Strings.noAnyEvent} />
}

/** Some pages let only those who run them add events. */
const mayAddTo = (state: RootState, { eventFor, eventForId }: Partial<OfPage>) => {
  const page: Partial<AnyPage> | null = eventFor ? openPageOf(state, eventFor) : null
  return (
    !eventFor ||
    page?._id !== eventForId ||
    Number(page?.eventSetting) !== 2 ||
    accessTo(eventFor, page ?? {}) > access.none
  )
}

/** Events: those of a page when it is named, else what there is to discover and the user's own. */
export const EventsMain = ({ navigation, route }: ScreenProps<'EventsMain'>) => {
  const { eventFor, eventForId } = route.params
  const [isMine, setIsMine] = useState(false)
  const mayAdd = useAppSelector(state => mayAddTo(state, { eventFor, eventForId }))
  const add = () => {
    // The new one then stands in sight.
    setIsMine(true)
    navigation.navigate(
      'CreateEvent',
      eventFor && {
        [`is${eventFor.charAt(0).toUpperCase()}${eventFor.slice(1)}Selected`]: true,
        [`${eventFor}Id`]: eventForId,
      },
    )
  }
  return (
    <Screen title={Strings.Events}>
      {eventFor && eventForId ? (
        <PageEvents eventFor={eventFor} eventForId={eventForId} />
      ) : (
        <>
          <PillBar
            pills={[
              { label: Strings.discover, isCurrent: !isMine, onPress: () => setIsMine(false) },
              { label: Strings.myEvents, isCurrent: isMine, onPress: () => setIsMine(true) },
            ]}
          />
          {isMine ? <Mine /> : <Discover />}
        </>
      )}
      {mayAdd && <AddButton label={Strings.create} onPress={add} />}
    </Screen>
  )
}
