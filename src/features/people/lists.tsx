import { coordinates } from '../../device/position'
import { ageAndMiles, categoryAndMiles, nameForMe } from '../../lists/cards/details'
import { ListScreen } from '../../lists/ListScreen'
import { type Asked, type ListForm, query, rowsFrom } from '../../lists/listForm'
import type { PageRequest } from '../../lists/paging/usePagedList'
import { screensOf } from '../../lists/screensOf'
import { Strings } from '../../localization/Strings'
import type { ParamsOf } from '../../navigation/RouteParams'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { ApiKey } from '../../network/ApiEndpoints'
import type { PageFields } from '../../records/PageRecord'
import { type PageKind, pageKinds } from '../../records/pageKinds'
import type { UserRecord } from '../../records/UserRecord'
import { AppSingleToken, isMe } from '../../session/AppSingleToken'
import type { RootState } from '../../store/reducers'
import { getEndorsements } from '../../utils/texts'
import { eventRow } from '../pages/event/EventCard'
import { FriendButton } from './FriendButton'
import { getFriendRequests, getPeopleNearby, getRecommendedPeople, type PeopleQuery } from './UserListActions'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    reloadEndorsedList: undefined
  }
}

const controls = (person: UserRecord) => <FriendButton person={person} />

const followers: Record<string, ApiKey> = {
  parish: 'parishJoinee',
  business: 'businessFollowers',
  groups: 'groupMemberList',
}
/** The people around a profile or a page: friends, followers, members, endorsers, and those who go to an event. */
const around: ListForm<UserRecord, ParamsOf<'EndorsedList'>> = {
  title: ({ title = 'endorsements' }) => Strings[title],
  load: rowsFrom(
    ({ title = 'endorsements', type = 'userProfile' }) =>
      title === 'endorsements'
        ? 'endorsedList'
        : title === 'goingMembers'
          ? 'eventGoingUserList'
          : (followers[type] ?? 'friendList'),
    asked => ({
      ...query(asked),
      ...(asked.about.type === 'userProfile' ? { action: 'all' } : { verifyStatus: false }),
    }),
  ),
  empty: ({ title = 'endorsements', id }) =>
    title === 'endorsements'
      ? Strings.noEndorsements
      : title === 'friends' && isMe(id)
        ? Strings.YouHaveNoFriends
        : Strings.noUserFound,
  controls,
}

/** People whom the user may want to meet. */
const others = (
  title: 'friendRequest' | 'recommended' | 'near',
  load: (query: PeopleQuery & PageRequest) => ReturnType<ListForm['load']>,
  held: (state: RootState) => UserRecord[],
): ListForm<UserRecord> => ({
  title: () => Strings[title],
  load: ({ skip, limit }) => load({ skip, limit, coordinates: coordinates() }),
  held,
  reloads: ['reloadDiscoverUser'],
  empty: () => Strings.noUserSuggestion,
  controls,
})
export const strangers = {
  friendRequest: others('friendRequest', getFriendRequests, state => state.connectReducer.friendDataList),
  recommended: others('recommended', getRecommendedPeople, state => state.connectReducer.recommendedDataList),
  near: others('near', getPeopleNearby, state => state.connectReducer.nearDataList),
}

const UsersList = (props: ScreenProps<'UsersList'>) => {
  const { title = 'endorsements' } = props.route.params
  return title in strangers ? (
    <ListScreen form={strangers[title as keyof typeof strangers]} {...props} />
  ) : (
    <ListScreen form={around} {...props} />
  )
}

type Belongings = ListForm<
  PageFields & { categoryName?: string; totalEndorsed?: number },
  ParamsOf<'UserBusinessList'>
>
/** What a member belongs to. */
const pagesOf = (entity: PageKind, endpoint: ApiKey, more: Partial<Belongings> = {}): Belongings => ({
  title: ({ headTitle }) => headTitle,
  load: rowsFrom(endpoint, ({ skip, limit, about }) => ({ skip, limit, id: about.userId })),
  entity,
  details: categoryAndMiles,
  empty: () =>
    `${Strings.No} ${String(Strings[pageKinds[entity].texts.several]).toLowerCase()} ${Strings.found}`,
  ...more,
})
const belongings = {
  businesses: pagesOf('business', 'userBusinessList'),
  groups: pagesOf('group', 'userGroupList'),
  events: pagesOf('event', 'userEventList', {
    reloads: ['reloadEventList'],
    draw: eventRow,
  }),
}
const UserBusinessList = (props: ScreenProps<'UserBusinessList'>) => (
  <ListScreen form={belongings[props.route.params.dataType] ?? belongings.groups} {...props} />
)

export const peopleLists = {
  UsersList,
  UserBusinessList,
  ...screensOf({
    EndorsedList: { ...around, reloads: ['reloadEndorsedList'] },
    /** Who follows a parish: the signed-in one, unless another is named. */
    ParishFollowerList: {
      title: () => Strings.follower,
      load: rowsFrom('parishJoinee', ({ about, ...asked }: Asked<ParamsOf<'ParishFollowerList'>>) =>
        query({ ...asked, about: { id: about.userId ?? AppSingleToken._id } }),
      ),
      name: nameForMe,
      details: person =>
        [ageAndMiles(person), person.endorsedCount && getEndorsements(person)].filter(Boolean).join(' · '),
      controls,
    } satisfies ListForm<UserRecord, ParamsOf<'ParishFollowerList'>>,
    /** The user's own friends. */
    GroupFollowers: {
      title: ({ title = 'friends' }) => String(Strings[title]),
      tabs: () => ({ all: Strings.allFriend, nearby: Strings.friendNear }),
      load: rowsFrom('friendList', ({ about, tab: action, ...asked }) => ({
        ...query({ ...asked, tab: action, about: { id: AppSingleToken._id } }),
        action,
      })),
      reloads: ['reloadFriendList'],
      empty: () => Strings.YouHaveNoFriends,
      controls,
    } satisfies ListForm<UserRecord, ParamsOf<'GroupFollowers'>>,
  }),
}
