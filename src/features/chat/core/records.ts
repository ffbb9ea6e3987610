/** What the chat database holds, and how conversations go from screen to screen. Times are the database's own. */

export type ChatType = 'chatConnect' | 'chatMatch' | 'chatGuidence' | 'chatBusiness'
/** Where members have their lists of conversations. */
export type InboxNode = 'inbox' | 'findMatchInbox' | 'guidenceinbox' | 'businessinbox'
/** The lists of conversations in which something can be marked as read. */
export type ChatInboxKind = 'inbox' | 'guidenceInbox' | 'matchInbox'
/** What a push message is about: 1 a person, 2 a group, 3 guidance, 4 a business. */
export type ChatPushType = 1 | 2 | 3 | 4

export interface ChatUserRecord {
  name: string
  email: string
  userImg: string
  deviceType: string
  deviceToken: string
}

export interface ChatMessage {
  _id: number
  createdAt: number
  text: string
  user_id: string
  /** Groups and the app's own lines tell no name. */
  name?: string
  avtar?: string
  /** Written by the app: a group has a new member, a request was accepted. */
  isSystemMessage: boolean
}

export interface MessageRequest {
  _id: number
  createdAt: number
  chatRoomId: string
  requestorId: string
  requestorName: string
  status: 'pending' | 'accepted' | 'declined'
}

export interface ChatMember {
  id: string
  name: string
}
export interface GroupChatMembers {
  memberList?: ChatMember[]
  /** Who opened the group, and runs it. */
  admin?: ChatMember
}

/** What one customer and one business have to do with each other. */
export interface BusinessConversation {
  businessId: string
  businessName: string
  businessImage: string
  /** The owner, who answers for the business. */
  businessCreatedById: string
  /** The customer. */
  user_id: string
  user_name: string
  user_image: string
}

/** The newest state of a conversation, as lists of conversations and notices read it. */
export interface ChatInboxEntry {
  _id: string
  chatRoomId: string
  /** The other side: a person, or a group whose room it is. */
  name: string
  /** The other side's; in a group that of who did something there last. */
  user_id: string
  profilePic: string
  isGroup: boolean
  /** The last message, and when it came. */
  text: string
  time: number
  chatType: ChatType
  isRead: boolean
  /** False until the user has been told of the last message; groups do not tell. */
  isNotify?: boolean
  /** Set when the conversation has gone. */
  type: '' | 'inboxeDelete'
  businessId?: string
  businessName?: string
  businessImage?: string
  businessCreatedById?: string
}

/** The other side of a conversation, as screens hand it on. */
export interface ChatReceiver {
  /** Nobody's when it is a group. */
  _id?: string
  name: string
  image_thumb?: string
  chatRoomId: string
  isGroup?: boolean
}

/** What a room is opened with. */
export interface ChatRoomParams {
  reciever: ChatReceiver
  chatType: ChatType
  /** "pending" when the first message asks a stranger for a chat. */
  status?: 'pending' | ''
}
