import { NavigationService } from '../../navigation/NavigationService'
import type { ServerRecord } from '../../types'
import { isRoomId } from './core/database'
import { conversationOf } from './core/kinds'
import type { ChatInboxEntry, ChatRoomParams, ChatType } from './core/records'
import { openCard } from './openChat'

const routes = {
  chatConnect: 'ChatPage',
  chatMatch: 'ChatMatchPage',
  chatGuidence: 'ChatPageGuidence',
} as const

export const paramsOf = (entry: ChatInboxEntry): ChatRoomParams => {
  const { chatRoomId, chatType, user_id, name, profilePic, isGroup } = entry
  const _id = isGroup ? undefined : user_id
  return { reciever: { _id, name, image_thumb: profilePic, chatRoomId, isGroup }, chatType }
}

/** Opens a conversation of one's own list. */
export const openRoom = (entry: ChatInboxEntry) =>
  entry.chatType === 'chatBusiness'
    ? openCard('ChatBusinessPage', { business: conversationOf(entry) })
    : openCard(routes[entry.chatType], paramsOf(entry))

/** What the name of a room says of its kind. Those of a person and of a business look alike. */
const starts: [start: string, chatType: ChatType][] = [
  ['findMatch-', 'chatMatch'],
  ['guidence-', 'chatGuidence'],
]

/** Opens the room that a notice is about: one of the phone's own, or one that came from outside, in texts alone. */
export const openNotice = ({ chatRoomId, chatType, type, user_id, name, profilePic }: ServerRecord) => {
  if (!isRoomId(chatRoomId)) return NavigationService.navigate('Chat')
  if (chatType === 'chatBusiness' || String(type) === '4') return openCard('ChatBusinessPage', { chatRoomId })
  openRoom({
    chatRoomId,
    chatType: starts.find(([start]) => chatRoomId.startsWith(start))?.[1] ?? 'chatConnect',
    user_id,
    name,
    profilePic,
    isGroup: chatRoomId.startsWith('group-'),
  } as ChatInboxEntry)
}
