import { AppSingleToken } from '../session/AppSingleToken'
import type { ServerRecord } from '../types'

export const pageType = { Parish: 'PARISH', Business: 'BUSINESS', Group: 'GROUP' } as const

/** Whether a private page is closed to the signed-in user, who neither belongs to it nor made it. */
const isClosed = (memberFields: string[], creatorField: string) => (page?: ServerRecord | null) =>
  !!page &&
  Number(page.privacyType) === 2 &&
  !memberFields.some(field => page[field]) &&
  page[creatorField] !== AppSingleToken._id

export const isPrivateGroupShow = isClosed(
  ['groupMemberStatus', 'groupStatus', 'groupAdmin'],
  'groupCreatedById',
)
export const isPrivateBusinessShow = isClosed(
  ['savedBusinessStatus', 'isBusinessAdmin'],
  'businessCreatedById',
)
