import type { ServerRecord } from '../types'

/** The `friendRequestStatus` of a person after what the user did. */
export const friendStatusAfter: Record<string, number | undefined> = {
  send: 2,
  accept: 3,
  reject: 0,
  ignore: 0,
}

/** The status in a group or business after joining it: a request where somebody has to approve it. */
export const joinedStatus = ({ privacyType }: ServerRecord) => (privacyType === 3 ? 1 : 2)
