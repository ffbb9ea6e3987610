/** What a message of the server carries, all of it text. */
export interface PushMessageData {
  /** The number of what has happened. */
  type?: string
  /** The post, event, person or page that it is about. */
  objectId?: string
  title?: string
  description?: string
  /** Messages of the chat name the room, and the other side. */
  chatRoomId?: string
  user_id?: string
  name?: string
  profilePic?: string
  isGroup?: string
}

/** What the messaging service writes on a message. */
export interface PushEnvelope {
  collapseKey?: string | null
  sender?: string | null
  messageType?: string | null
  sentTime?: number
}

/** Whether a message has come through the messaging service. */
export const notificationValidationCheck = (message?: PushEnvelope | null) =>
  !!message &&
  [message.collapseKey, message.sender, message.messageType].every(field => field != null) &&
  !!message.sentTime
