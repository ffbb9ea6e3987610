import type { UserRecord } from '../../records/UserRecord'

/** Something that somebody asks others to pray for. */
export interface PrayerRequest {
  _id: string
  prayerDescription?: string
  /** The name is hidden. */
  isNameShow?: boolean
  userId?: string
  userName?: string
  createdAt?: string
  /** How many pray for it, and whether the user does. */
  prayerCount?: number
  likeStatus?: boolean
}

/** How the user stands to a director. Whatever else the server says means `accepted`. */
export const DirectorRequestStatus = { none: 0, requested: 1, accepted: 2 } as const

export interface SpiritualDirectorRecord extends UserRecord {
  supportStatus?: number
}
