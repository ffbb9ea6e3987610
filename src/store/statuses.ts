import type { ServerRecord } from '../types'

/** The `friendRequestStatus` of a person after what the user did. */
const friendStatusAfter: Record<string, number | undefined> = { send: 2, accept: 3 }

/** How a person stands to the user after that, as every row keeps it. */
export const friendshipAfter = (action: string) => ({
  friendRequestStatus: friendStatusAfter[action] ?? 0,
  friendStatus: action === 'accept',
})

/** The status in a group or business after joining it: a request where somebody has to approve it. */
export const joinedStatus = ({ privacyType }: ServerRecord) => (privacyType === 3 ? 1 : 2)
