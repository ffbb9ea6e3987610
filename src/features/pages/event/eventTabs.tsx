import { useCallback, useMemo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Screen } from '../../../components/screen/Screen'
import { RoundTextButton } from '../../../components/TextButton'
import { text } from '../../../components/textStyles'
import { EntityListCard } from '../../../lists/cards/EntityListCard'
import { PagedList } from '../../../lists/paging/PagedList'
import { useOwnList } from '../../../lists/paging/useOwnList'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { openEntity } from '../../../navigation/openEntity'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { loadPage } from '../../../network/openPage'
import type { UserRecord } from '../../../records/UserRecord'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import type { ServerReply } from '../../../types'
import { useAppEvent, useAppEvents } from '../../../utils/hooks'
import { appPictures } from '../../../utils/pictures/pictures'
import { aboutTab } from '../home/aboutTab'
import type { HomeTab } from '../home/homeTab'

declare module '../../../utils/AppEventBus' {
  interface AppEvents {
    /** An event or a group has other sponsors. */
    reloadSponsor: undefined
    GroupDetailSponser: undefined
  }
}

/** One reply with several lists of people or pages, each under its own heading. */
interface Sections {
  endpoint: ApiKey
  /** The reply's lists in their order, with what stands above them. */
  lists: () => [field: string, heading: string][]
  empty: () => string
  more?: object
}
/** Somebody, or who sponsors the event: a person or a business. */
interface Entity extends UserRecord {
  sponsorById?: string
}
type Row = { heading: string; entity?: undefined } | { heading?: undefined; entity: Entity }

const guests: Sections = {
  endpoint: 'guestList',
  // All that the server gives at once: nothing asks for more.
  more: { skip: 0, limit: 1000 },
  lists: () => [
    ['friendGoing', Strings.friendsWhoGo],
    ['otherGoing', Strings.othersGoing],
    ['invitedGoing', Strings.InvitedSmall],
  ],
  empty: () => Strings.noPeopleAsoThisEvent,
}
/** Who is a friend stands apart, and who was blocked nowhere. */
const reloadGuests = ['EventReload', 'reloadUserList'] as const
const sponsors: Sections = {
  endpoint: 'sponsorList',
  lists: () => [
    ['mysponsor', Strings.mySponsor],
    ['business', Strings.business],
    ['people', Strings.people],
  ],
  empty: () => Strings.NoSponsorsForThisEvent,
}

/** Loads the sections of an event as the rows of one list. */
const useSections = ({ endpoint, lists, more }: Sections, id: string) => {
  const ask = useCallback(
    () => ({
      body: { id, ...more },
      rowsOf: ({ response }: ServerReply): Row[] =>
        lists().flatMap(([field, heading]) => {
          const rows: Entity[] = response[field] ?? []
          return rows.length ? [{ heading }, ...rows.map(entity => ({ entity }))] : []
        }),
    }),
    [id, lists, more],
  )
  return useOwnList(endpoint, ask, { isWhole: true })
}
const keyOf = (row: Partial<Row>, index: number) => row.heading ?? row.entity?._id ?? String(index)

type Props = Parameters<HomeTab['Body']>[0]

const People = ({ id, list: frame }: Props) => {
  const dispatch = useAppDispatch()
  const list = useSections(guests, id)
  useAppEvents(reloadGuests, list.reload)
  return (
    <PagedList
      {...list}
      {...frame}
      refresh={() => {
        list.refresh()
        // Its card tells how many go.
        dispatch(loadPage('event', id))
      }}
      keyOf={keyOf}
      empty={guests.empty()}
      emptyPicture={appPictures.noPeople}
      renderRow={({ heading, entity }) =>
        !entity ? (
          <Heading text={heading} />
        ) : (
          <EntityListCard
            data={{ item: entity }}
            type="user"
            details=""
            tapAction={({ userId, _id }) => openEntity('user', userId ?? _id)}
          />
        )
      }
    />
  )
}

const Heading = ({ text: words }: { text: string }) => (
  <Text accessibilityRole="header" style={styles.heading}>
    {words}
  </Text>
)

/** Who backs an event, whose maker adds more, or a group. */
export const Sponsors = ({
  id,
  page,
  list: frame,
  empty = sponsors.empty(),
}: Omit<Props, 'list'> & Partial<Props> & { empty?: string }) => {
  const list = useSections(sponsors, id)
  useAppEvent('reloadSponsor', list.reload)
  const own = useMemo(() => {
    const end = list.rows.findIndex(({ heading }) => heading && heading !== Strings.mySponsor)
    return list.rows.slice(0, end < 0 ? undefined : end).flatMap(({ entity }) => entity ?? [])
  }, [list.rows])
  const add = () =>
    NavigationService.navigate('AddSponsor', {
      sponsorForId: id,
      sponsorPage: 'sponsorPage',
      mysponsor: own,
      callback: list.reload,
    })
  return (
    <PagedList
      {...list}
      {...frame}
      keyOf={keyOf}
      empty={empty}
      emptyPicture={appPictures.noSponsors}
      header={
        <>
          {frame?.header}
          {page.eventCreatedBy === AppSingleToken._id && (
            <View style={styles.add}>
              <RoundTextButton btnText={Strings.addSponsor} onPress={add} />
            </View>
          )}
        </>
      }
      renderRow={({ heading, entity }) =>
        !entity ? (
          <Heading text={heading} />
        ) : (
          <EntityListCard
            data={{ item: { ...entity, businessName: entity.name, businessImage: entity.profilePic } }}
            type={entity.userType === 1 ? 'user' : 'business'}
            tapAction={({ sponsorById, userType }) =>
              sponsorById && openEntity(userType === 1 ? 'user' : 'business', sponsorById)
            }
          />
        )
      }
    />
  )
}

/** The sponsors of the open event, on a screen of their own. */
export const Sponsor = () => {
  const event = useAppSelector(state => state.eventsReducer.eventDetails)
  return <Screen title={Strings.sponsor}>{event && <Sponsors id={event._id} page={event} />}</Screen>
}

export const eventTabs = [
  { icon: 'people-outline', title: 'people', Body: People },
  { icon: 'information-circle-outline', title: 'information', Body: aboutTab('event') },
  { icon: 'heart-outline', title: 'sponsor', Body: Sponsors },
] as const

const styles = StyleSheet.create({
  heading: { ...text.title, paddingTop: 18, paddingHorizontal: 16 },
  add: { alignItems: 'center', paddingTop: 16 },
})
