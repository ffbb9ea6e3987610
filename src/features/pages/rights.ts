import type { PageFields } from '../../records/PageRecord'
import type { PageKind } from '../../records/pageKinds'
import { AppSingleToken, isMe } from '../../session/AppSingleToken'
import type { ServerRecord } from '../../types'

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

/** Groups and businesses: nobody on a closed page, else all (1) or verified users (2). */
const byFeedType =
  (isShut: (page: ServerRecord) => boolean) =>
  (page: ServerRecord): boolean =>
    !isShut(page) &&
    (Number(page.feedType) === 1 || (Number(page.feedType) === 2 && !!Number(page.verifyStatus)))

/** Who may post beside those who run the page. */
const rules: Record<PageKind, (page: ServerRecord) => boolean> = {
  group: byFeedType(isPrivateGroupShow),
  business: byFeedType(isPrivateBusinessShow),
  /** 3 everyone, 4 verified users, 5 the administrators, who may always. */
  parish: ({ newsFeedSetting, verifyStatus, admins }) =>
    Number(newsFeedSetting) === 3 ||
    !!admins?.includes(AppSingleToken._id) ||
    (Number(newsFeedSetting) === 4 && !!Number(verifyStatus)),
  event: ({ everyoneCanPublish }) => !!everyoneCanPublish,
}

/** Whether the signed-in user may post on a page: asked by the post buttons, the composers and their targets. */
export const canPostOn = (kind: PageKind, page: PageFields) =>
  accessTo(kind, page) !== access.none || rules[kind](page)

/** The same for a row of a list. One that does not tell who may post there is left to the server. */
export const mayChoose = (kind: PageKind, page: PageFields) =>
  !['feedType', 'newsFeedSetting', 'everyoneCanPublish'].some(field => field in page) || canPostOn(kind, page)

/** Whether a post of the user on the page starts out as one of the page's own. */
export const speaksForPage = (kind: PageKind, page: ServerRecord) => {
  if (kind === 'group')
    return isMe(page.groupCreatedById) || page.isGroupAdmin === true || !!Number(page.adminStatus ?? 0)
  return kind === 'parish' ? !!page.admins?.includes(AppSingleToken._id) : isMe(page.businessCreatedById)
}

/** What somebody may do for a page: an administrator all, a co-administrator most of it. */
export const access = { none: 0, coAdmin: 2, admin: 3 } as const
export type Access = (typeof access)[keyof typeof access]

const runs: Record<PageKind, (page: ServerRecord) => boolean> = {
  group: ({ groupCreatedById, isGroupAdmin }) => isMe(groupCreatedById) || isGroupAdmin === true,
  business: ({ businessCreatedById, isBusinessAdmin }) =>
    isMe(businessCreatedById) || isBusinessAdmin === true,
  parish: ({ createdBy }) => isMe(createdBy),
  event: ({ eventCreatedBy }) => isMe(eventCreatedBy),
}
export const accessTo = (kind: PageKind, page: ServerRecord): Access =>
  runs[kind](page) ? access.admin : Number(page.coAdminStatus) === 2 ? access.coAdmin : access.none
