import { ageAndMiles } from '../../../lists/cards/details'
import {
  type Asked,
  type ListForm,
  type PickForm,
  type RowButton,
  rowsFrom,
  whole,
} from '../../../lists/listForm'
import { screensOf } from '../../../lists/screensOf'
import { Strings } from '../../../localization/Strings'
import type { ParamsOf } from '../../../navigation/RouteParams'
import { request } from '../../../network/request'
import type { UserRecord } from '../../../records/UserRecord'
import { AppSingleToken, isMe } from '../../../session/AppSingleToken'
import { showDialog } from '../../../utils/notices'
import { fullName } from '../../../utils/people'
import { ChatButton } from '../ChatButton'
import { addMembers, removeMembers } from '../core/groups'
import { openChat, openGuidance } from '../openChat'
import { areReached, asRequest } from './asked'
import { category, connected, isFriend, people } from './findPeople'
import { type AboutRoom, members } from './members'

const tellRemoved = ([first, ...others]: UserRecord[]) =>
  showDialog({
    text: (others.length ? Strings.youRemovedMore : Strings.youRemoved)
      .replace('{name}', () => fullName(first))
      .replace('{count}', String(others.length)),
  })

const pending = rowsFrom<UserRecord, unknown>('spritualPendingFriendRequest', ({ skip, limit }) => ({
  skip,
  limit,
}))
const contacts = whole(
  rowsFrom<UserRecord, unknown>(
    'guidanceContactList',
    ({ search }) => ({ id: AppSingleToken._id, searchKey: search }),
    'all',
  ),
)

export const chatPeople = screensOf({
  ChatSearch: {
    ...people,
    title: () => Strings.chat,
    isSearch: true,
    details: connected,
    isClosed: true,
    // Strangers are asked first.
    controls: person => (
      <ChatButton
        name={fullName(person)}
        onPress={() => openChat(person, { status: isFriend(person) ? '' : 'pending' })}
      />
    ),
  } satisfies ListForm<UserRecord, unknown>,
  AddChat: {
    ...people,
    title: () => Strings.members,
    details: category,
    isTaken: ({ _id }, { groupMember }) => groupMember.includes(_id),
    button: () => Strings.addMembers,
    take: (chosen, { chatRoomId }) =>
      asRequest(async () => (await areReached(chosen)) && (await addMembers(chatRoomId, chosen))),
  } satisfies PickForm<UserRecord, ParamsOf<'AddChat'>>,
  RemoveChat: {
    ...members,
    load: (asked, keep) => members.load(asked, rows => keep(rows.filter(({ _id }) => !isMe(_id)))),
    searchIn: person => [fullName(person)],
    button: () => Strings.removeMembers,
    take: (chosen, { chatRoomId }) =>
      asRequest(async () => {
        await removeMembers(
          chatRoomId,
          chosen.map(({ _id }) => _id),
        )
        tellRemoved(chosen)
      }),
  } satisfies PickForm<UserRecord, AboutRoom>,
  ChatMembersView: {
    ...members,
    title: ({ groupName }) => groupName,
    searchIn: person => [fullName(person)],
  } satisfies ListForm<UserRecord & { isAdmin: boolean }, ParamsOf<'ChatMembersView'>>,
  /** Those who ask the user for guidance. */
  StartGuidenceChat: {
    title: () => Strings.guidanceRequests,
    search: 3,
    searchHint: () => Strings.searchFriend,
    load: (asked: Asked<unknown>, keep) => (asked.search ? contacts : pending)(asked, keep),
    empty: () => Strings.noContactAddes,
    details: ageAndMiles,
    isClosed: true,
    controls: person =>
      person.friendRequestStatus === 2 && (
        <ChatButton name={fullName(person)} onPress={() => openGuidance(person)} />
      ),
    buttons: ({ _id: id, friendRequestStatus }): RowButton<UserRecord>[] =>
      friendRequestStatus === 2
        ? []
        : [
            {
              text: Strings.accept.toUpperCase(),
              isMain: true,
              send: () =>
                request('requestSpiritualSupport', { body: { id, status: 'accept' }, loader: 'none' }),
              changes: { friendRequestStatus: 2 },
            },
          ],
  } satisfies ListForm<UserRecord, unknown>,
})
