import { AppSingleToken } from '../../session/AppSingleToken'
import type { Examples } from '../dev/examples'
import { read } from './core/database'
import { readEntry } from './core/inbox'
import type { ChatInboxEntry, InboxNode } from './core/records'
import { paramsOf } from './openRoom'

/** The first of the own conversations that is of a kind. */
const entryIn = async (inbox: InboxNode, start = '') => {
  const rooms = await read<Record<string, ChatInboxEntry>>(`${inbox}/${AppSingleToken._id}`)
  const entry = await readEntry(inbox, Object.keys(rooms ?? {}).find(id => id.startsWith(start)) ?? 'none')
  if (!entry) throw new Error(`Nothing in ${inbox}`)
  return entry
}

const group = async () => {
  const { chatRoomId, name } = await entryIn('inbox', 'group-')
  return { chatRoomId, groupName: name }
}

export const examples: Examples = {
  ChatPage: async () => paramsOf(await entryIn('inbox', 'maria-claire')),
  ChatBusinessPage: async () => ({ chatRoomId: (await entryIn('businessinbox'))._id }),
  ChatMatchPage: {
    reciever: { _id: 'ben', name: 'Ben Whitaker', chatRoomId: 'findMatch-maria-ben' },
    chatType: 'chatMatch',
  },
  ChatPageGuidence: {
    reciever: { _id: 'agnes', name: 'Agnes Moreau', chatRoomId: 'guidence-maria-agnes' },
    chatType: 'chatGuidence',
  },
  ChatGroupDetails: group,
  ChatMembersView: group,
  RemoveChat: group,
  AddChat: async () => ({ ...(await group()), groupMember: ['grace'] }),
  ChatInvite: { pageUrl: 'https://pewfold.example/soup-kitchen' },
}
