import type { JoinStatus, PageFields } from './PageRecord'
import type { UserRecord } from './UserRecord'

/** A group as lists and its own page give it. */
export interface GroupRecord extends PageFields {
  groupName?: string
  groupImage?: string
  groupBanner?: string
  groupDescription?: string
  groupCreatedById?: string
  groupJoinStatus?: JoinStatus
  groupMemberStatus?: boolean
  /** The same on the group's own page. */
  groupStatus?: boolean | number
  isGroupAdmin?: boolean
  groupAdmin?: boolean | number
  /** In invitations only: what the viewer is invited to be. */
  invite_type?: number
  categoryName?: string
  categoryId?: string
  location?: string
  groupWebsite?: string
  groupPhoneNumber?: string
  groupEmail?: string
  everyoneCanPublish?: boolean
  publicGroup?: boolean
  isLinkedGroup?: boolean
  /** On the group's own page. */
  groupMember?: UserRecord[]
  totalGroupMember?: number
  isFeatured?: boolean
  featuredFor?: string[]
}
