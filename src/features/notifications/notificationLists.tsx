import { StyleSheet, View } from 'react-native'
import { Screen } from '../../components/screen/Screen'
import { ListBody, ListRows } from '../../lists/ListScreen'
import { type ListForm, rowsFrom } from '../../lists/listForm'
import { PreviewSection, SectionHead } from '../../lists/PreviewSection'
import { useTurn } from '../../lists/Sections'
import { screensOf } from '../../lists/screensOf'
import { useListRows } from '../../lists/useListRows'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { NotificationRecord } from '../../records/NotificationRecord'
import type { UserRecord } from '../../records/UserRecord'
import { AppSingleToken } from '../../session/AppSingleToken'
import { AppStore, useAppDispatch } from '../../store/AppStore'
import { showWorking } from '../../utils/notices'
import { fullName } from '../../utils/people'
import { HomeHeader } from '../shell/HomeHeader'
import { clearNotificationList, getNotificationList, readNotice } from './NotificationActions'
import { NotificationCard } from './NotificationCard'
import { NotificationTypeCodes } from './NotificationTypeCodes'
import { openNotification, openRequest } from './openNotification'

const nothing = {}
/** Who answers anywhere, on a profile or on the page that invites, is asked no more. */
const reloads = ['reloadFriendRequests'] as const

const drawRequest = (notice: NotificationRecord) => (
  <NotificationCard notice={notice} isRequest onPress={() => openRequest(notice)} />
)

/** Somebody who asks for friendship, as a request among others. */
const friendRequest = (person: UserRecord): NotificationRecord => {
  const sender = person.userId ?? person._id
  const { profilePic, badge } = person
  return {
    _id: sender,
    type: 106,
    sender,
    notificationTitle: fullName(person),
    profilePic,
    badge: Number(badge),
  }
}

const requests = {
  /** All that waits for the user's answer. */
  FriendRequests: {
    title: () => Strings.Requests,
    load: rowsFrom('notificationList', ({ skip, limit }) => ({
      skip,
      limit,
      action: 'friendrequest',
      id: AppSingleToken._id,
    })),
    reloads,
    empty: () => Strings.YouhaveNoRequests,
    emptyPicture: 'noNotifications',
    draw: drawRequest,
  } satisfies ListForm<NotificationRecord>,
  FriendRequest: {
    title: () => Strings.friendRequest,
    load: rowsFrom('friendRequestList', () => ({})),
    isWhole: true,
    reloads,
    empty: () => Strings.noFriendRequests,
    emptyPicture: 'noNotifications',
    draw: person => drawRequest(friendRequest(person)),
  } satisfies ListForm<UserRecord>,
}
export const requestScreens = screensOf(requests)
export const RequestRows = () => <ListRows form={requests.FriendRequests} about={nothing} />

/** The first of those who ask for friendship, and the bar of the notices where there are any. */
const Head = ({ people, isEmpty }: { people: readonly UserRecord[]; isEmpty: boolean }) => {
  const dispatch = useAppDispatch()
  return (
    <View style={styles.head}>
      {people.length > 0 && (
        <PreviewSection
          title={Strings.friendRequest}
          rows={people}
          renderRow={requests.FriendRequest.draw}
          onSeeAll={() => NavigationService.navigate('FriendRequest')}
        />
      )}
      {!isEmpty && (
        <SectionHead
          title={Strings.recentNotifications}
          link={Strings.clearAll}
          onPress={() => showWorking(dispatch(clearNotificationList({ action: 'Clear' })))}
        />
      )}
    </View>
  )
}

/** The list is asked for again once the server knows what has been read. */
const read = async (notice: NotificationRecord, reload: () => void) => {
  openNotification(notice)
  await AppStore().store.dispatch(readNotice({ notificationId: notice._id, status: 'Read' }))
  reload()
}

const notices: ListForm<NotificationRecord> = {
  title: () => Strings.notifications,
  load: ({ skip, limit }) =>
    getNotificationList({ skip, limit, id: AppSingleToken._id, isLoading: !skip, isLoadMore: !!skip }),
  held: state => state.loaderReducer.notificationList,
  reloads: [...reloads, 'notificationCountChanged'],
  empty: () => Strings.YouHaveNoNotifications,
  emptyPicture: 'noNotifications',
  draw: (notice, reload) => {
    const { hasButtons: isRequest = false, asks } = NotificationTypeCodes[notice.type ?? 0] ?? {}
    // Whoever asks to join is read of as all other news is; what is asked of the user waits for the answer.
    const isNews = !isRequest || asks === 'toLetIn'
    return (
      <NotificationCard
        notice={notice}
        isRequest={isRequest}
        onPress={() => (isNews ? read(notice, reload) : openNotification(notice))}
      />
    )
  },
}
export const NoticeRows = () => {
  const { rows: people, loading } = useListRows(requests.FriendRequest, nothing)
  const list = useListRows(notices, nothing)
  const shown = useTurn(list.loading, loading) ? { ...list, rows: [], loading: true } : list
  const above = () => <Head people={people} isEmpty={!shown.rows.length} />
  return <ListBody form={{ ...notices, above }} about={nothing} list={shown} />
}

/** What has happened to the user's posts, pages and friends. */
export const Notification = () => (
  <Screen header="none" inTab>
    <HomeHeader title={Strings.notifications} hasMenu={false} />
    <NoticeRows />
  </Screen>
)

const styles = StyleSheet.create({ head: { marginBottom: -4 } })
