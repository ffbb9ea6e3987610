import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { ParamsOf } from '../../navigation/RouteParams'
import type { BusinessRecord } from '../../records/BusinessRecord'
import type { UserRecord } from '../../records/UserRecord'
import { AppSingleToken } from '../../session/AppSingleToken'
import type { ServerRecord } from '../../types'
import { toast } from '../../utils/notices'
import { fullName } from '../../utils/people'
import { businessRoom, myName } from './core/kinds'
import { roomIds } from './core/roomIds'

type RoomRoute = 'ChatPage' | 'ChatMatchPage' | 'ChatPageGuidence' | 'ChatBusinessPage'
const roomIn = ({ reciever, business, chatRoomId }: ServerRecord) =>
  reciever?.chatRoomId ?? chatRoomId ?? businessRoom(business).chatRoomId

/** Opens a room on a card of its own. A second tap, or a notice of the room that is in front, does nothing. */
export const openCard = <Key extends RoomRoute>(key: Key, params: ParamsOf<Key>) => {
  const { name, params: held } = NavigationService.current() ?? {}
  if (name === key && roomIn(held ?? {}) === roomIn(params)) return
  NavigationService.navigateToStackAction(key as RoomRoute, params as ParamsOf<RoomRoute>)
}

export const recieverOf = (person: UserRecord, room: 'direct' | 'guidance') => {
  const id = person.userId ?? person._id
  return {
    _id: id,
    name: fullName(person),
    image_thumb: person.profilePic ?? '',
    chatRoomId: roomIds[room](id, AppSingleToken._id),
    isGroup: false,
  }
}

/** Opens the conversation with one person, from wherever that person is shown. */
export const openChat = (person: UserRecord, params: { status?: 'pending' | '' } = {}) =>
  openCard('ChatPage', {
    reciever: recieverOf(person, 'direct'),
    chatType: 'chatConnect',
    ...params,
  })

/** The same with the user's spiritual director, or with somebody whom the user guides. */
export const openGuidance = (person: UserRecord) =>
  openCard('ChatPageGuidence', {
    reciever: recieverOf(person, 'guidance'),
    chatType: 'chatGuidence',
  })

/** Opens the signed-in user's conversation with a business, which its owner answers. */
export const openBusinessChat = ({
  _id: businessId,
  businessName = '',
  businessImage = '',
  businessCreatedById,
}: BusinessRecord) => {
  // Nobody would read what is said to a business without an owner.
  if (!businessCreatedById) return toast(Strings.businessWithoutChat)
  const { _id: user_id, profilePic } = AppSingleToken
  openCard('ChatBusinessPage', {
    business: {
      businessId,
      businessName,
      businessImage,
      businessCreatedById,
      user_id,
      user_name: myName(),
      user_image: profilePic ?? '',
    },
  })
}
