import type { PageFields } from '../../records/PageRecord'
import { FriendRequestStatus } from '../../records/UserRecord'

const { none, isAsked, friend } = FriendRequestStatus
/** The `friendRequestStatus` of a person after what the user did. */
const friendStatusAfter: Record<string, number | undefined> = { send: isAsked, accept: friend }

/** How a person stands to the user after that, as every row keeps it. */
export const friendshipAfter = (action: string) => ({
  friendRequestStatus: friendStatusAfter[action] ?? none,
  friendStatus: action === 'accept',
})

/** The status in a group or business after joining it: a request where somebody has to approve it, unless invited. */
export const joinedStatus = ({ privacyType, inviteStatus }: Partial<PageFields>) =>
  privacyType === 3 && !inviteStatus ? 1 : 2
