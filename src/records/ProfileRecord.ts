import type { ServerRecord } from '../types'
import type { LinkButton } from './PageRecord'
import type { UserRecord } from './UserRecord'

/** Somebody's whole profile, as far as the viewer may see it. Any field but the id may be missing. */
export interface ProfileRecord extends UserRecord {
  totalEndorsed?: number
  totalFriend?: number
  /** The viewer endorses them, or has blocked them. */
  endorsedStatus?: boolean
  blockStatus?: boolean
  aboutMe?: string
  job?: string
  university?: string
  dob?: string
  buttons?: LinkButton[] | null
  photos?: string[] | null
  parish?: { name?: string; default?: boolean | number }[] | null
  /** 1 single, 2 taken, where it is told. */
  relationStatus?: number
  showBusinessProfile?: boolean
  showEventProfile?: boolean
  showGroupProfile?: boolean
  /** They have linked their Instagram account. */
  hasInstagram?: boolean
}

/**
 * A profile without the token of its Instagram account, which is nobody else's business. What the server has as null
 * is missing.
 */
export const profileFrom = ({ instagramId, ...profile }: ServerRecord) => {
  const told = Object.entries(profile).filter(([, value]) => value !== null)
  return {
    ...Object.fromEntries(told),
    hasInstagram: !!(instagramId || profile.instagramName),
  } as ProfileRecord
}
