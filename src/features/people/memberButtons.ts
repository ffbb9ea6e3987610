import type { CardButton } from '../../components/CardButtons'
import { Strings } from '../../localization/Strings'
import type { ProfileRecord } from '../../records/ProfileRecord'
import { FriendRequestStatus, type UserRecord } from '../../records/UserRecord'
import { fullName } from '../../utils/people'
import { capitalize } from '../../utils/texts'
import { openChat } from '../chat/openChat'
import { endorseUser, type FriendRequestAction, sendFriendRequest } from './friendActions'

/** Asks for friendship, answers, takes the own request back, or writes to a friend. */
export const friendButton = (person: ProfileRecord, chat = () => openChat(person)): CardButton => {
  const send = (status: FriendRequestAction) => () => sendFriendRequest({ id: person._id, status })
  const look = { icon: 'person-add-outline', isMain: true } as const
  if (person.friendStatus)
    return { icon: 'chatbubble-ellipses-outline', isMain: true, text: Strings.chat, open: chat }
  switch (person.friendRequestStatus) {
    case FriendRequestStatus.asksViewer:
      return { ...look, text: capitalize(Strings.accept), send: send('accept') }
    case FriendRequestStatus.isAsked:
      return {
        icon: 'person-remove-outline',
        text: Strings.ignore,
        question: Strings.SureToWantCancelFriendRequest,
        send: send('ignore'),
      }
    default:
      return { ...look, text: Strings.add, send: send('send') }
  }
}

export const unfriendButton = (person: UserRecord): CardButton => ({
  icon: 'person-remove-outline',
  text: Strings.unfriend,
  question: `${Strings.AreYouSureToUnfriend} ${fullName(person, 'post')}?`,
  send: () => sendFriendRequest({ id: person.userId ?? person._id, status: 'unfriend' }),
})

/** Endorses a member, or takes that back. */
export const endorseButton = (person: ProfileRecord): CardButton => {
  const { endorsedStatus } = person
  const what = endorsedStatus ? Strings.unendorse : Strings.endorse
  return {
    icon: endorsedStatus ? 'ribbon' : 'ribbon-outline',
    text: endorsedStatus ? Strings.endorsed : Strings.endorse,
    question: `${Strings.sureWantTo} ${what.toLowerCase()} ${fullName(person, 'post')}?`,
    send: () => endorseUser(person),
  }
}
