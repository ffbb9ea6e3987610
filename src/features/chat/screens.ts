import type { ScreenTable } from '../../navigation/screenTables'

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    ChatPage: {
      reciever: { _id: string; name: string; image_thumb?: string; chatRoomId: string; isGroup?: boolean }
      chatType: 'chatConnect'
      /** The screen that opened the conversation. */
      key?: string
      prevRouteName?: string
      status?: 'pending' | ''
    }
    ChatInvite: { pageUrl: string }
  }
}

export const chatScreens: ScreenTable = {}
