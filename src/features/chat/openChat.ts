import { NavigationService } from '../../navigation/NavigationService'
import type { UserRecord } from '../../records/UserRecord'
import { fullName } from '../../utils/people'
import { roomIds } from './roomIds'

/** Opens the conversation with one person, from wherever that person is shown. */
export const openChat = (person: UserRecord, params: { status?: 'pending' | '' } = {}) => {
  const id = person.userId ?? person._id
  NavigationService.navigateToStackAction('ChatPage', {
    reciever: {
      _id: id,
      name: fullName(person),
      image_thumb: person.profilePic ?? '',
      chatRoomId: roomIds.direct(id),
      isGroup: false,
    },
    chatType: 'chatConnect',
    prevRouteName: NavigationService.current()?.name,
    ...params,
  })
}
