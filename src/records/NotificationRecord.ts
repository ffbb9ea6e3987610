/** A row of the notification list. Any field but the id may be missing. */
export interface NotificationRecord {
  _id: string
  /** Tells what happened, and so what a tap opens. */
  type?: number
  /** The post, event, person or page that it is about. */
  ObjectId?: string
  /** Whose action caused it. */
  sender?: string
  notificationTitle?: string
  /** May hold tags of a web page. */
  notificationMessage?: string
  prefix?: string
  suffix?: string
  profilePic?: string
  badge?: number
  /** 1 once it has been read. */
  readStatus?: number
  created_at?: string
  /** The page that the user is invited to help run. */
  groupCoAdminInviteId?: string
  businessCoAdminInviteId?: string
  parishCoAdminInviteId?: string
}
