/** How somebody stands to the viewer. */
export const FriendRequestStatus = { none: 0, asksViewer: 1, isAsked: 2, friend: 3 } as const

/** Somebody in a list of people, and as much as others may see of a profile. Any field but the id may be missing. */
export interface UserRecord {
  _id: string
  /** The same id, in lists that keep one of their own for each row. */
  userId?: string
  /** The full name, or else its parts. */
  name?: string
  firstName?: string
  lastName?: string
  prefix?: string
  suffix?: string
  username?: string
  email?: string
  profilePic?: string
  badge?: number
  /** 1 laity, 2 religious. */
  userType?: number
  age?: number
  /** In miles. */
  distance?: number
  endorsedCount?: number
  categoryName?: string
  friendRequestStatus?: number
  friendStatus?: boolean
  /** In the lists of a page: whether it has verified them, by either name. */
  verified?: boolean
  verifiedUser?: boolean
  /** In the lists of those whom a page may ask: it has invited them, or asked them to help run it. */
  inviteStatus?: boolean
  coAdminStatus?: number
}
