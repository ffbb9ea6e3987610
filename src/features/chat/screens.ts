import { from, type ScreenTable, several } from '../../navigation/screenTables'
import type { BusinessConversation, ChatRoomParams } from './core/records'

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    ChatPage: ChatRoomParams
    ChatMatchPage: ChatRoomParams
    ChatPageGuidence: ChatRoomParams
    /** A notice names only the room. */
    ChatBusinessPage: { business?: BusinessConversation; chatRoomId?: string }
    ChatGroupDetails: { chatRoomId: string; groupName: string }
    ChatMembersView: { chatRoomId: string; groupName: string }
    /** `groupMember` are the ids of those who are in already. */
    AddChat: { chatRoomId: string; groupMember: string[] }
    StartChat: { chatRoomId?: string; groupMember?: string[] }
    RemoveChat: { chatRoomId: string }
    ChatInvite: { pageUrl: string }
  }
}

export const chatScreens: ScreenTable = {
  Chat: from('Chat', () => import('./inbox/Chat')),
  ...several(
    ['ChatConnect', 'ChatGroup', 'ChatBusinessInbox'],
    async () => (await import('./inbox/inboxes')).inboxScreens,
  ),
  ...several(
    ['ChatPage', 'ChatBusinessPage', 'ChatMatchPage', 'ChatPageGuidence'],
    () => import('./room/rooms'),
  ),
  ...several(
    ['ChatSearch', 'AddChat', 'RemoveChat', 'ChatMembersView', 'StartGuidenceChat'],
    async () => (await import('./people/lists')).chatPeople,
  ),
  StartChat: from('StartChat', () => import('./people/StartChat')),
  ChatInvite: from('ChatInvite', () => import('./people/ChatInvite')),
  ChatGroupDetails: from('ChatGroupDetails', () => import('./people/ChatGroupDetails')),
}
