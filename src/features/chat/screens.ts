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
    /** Picks friends to talk to: one, or several for a group. */
    StartChat: { chatRoomId?: string; groupName?: string }
    ChatInvite: { pageUrl: string }
  }
}

export const chatScreens: ScreenTable = {
  Chat: from('Chat', () => import('./inbox/Chat')),
  ...several(
    ['ChatConnect', 'ChatGroup', 'ChatBusinessInbox', 'ChatMatchInbox', 'ChatGuidanceInbox'],
    async () => (await import('./inbox/inboxes')).inboxScreens,
  ),
  ...several(
    ['ChatPage', 'ChatBusinessPage', 'ChatMatchPage', 'ChatPageGuidence'],
    () => import('./room/rooms'),
  ),
}
