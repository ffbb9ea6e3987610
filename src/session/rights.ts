import type { PageFields } from '../records/PageRecord'
import { type AnyPage, isByInvitation, joinStatusOf, type PageKind, pageKinds } from '../records/pageKinds'
import { AppSingleToken, isMe } from './AppSingleToken'

/** What tells that the signed-in user belongs to a page, beside his status. The guests of an event read it at once. */
const memberFields: Partial<Record<PageKind, (keyof AnyPage)[]>> = {
  group: ['groupMemberStatus', 'groupStatus', 'groupAdmin'],
  event: ['eventAttendStatus', 'eventInviteStatus'],
}

/** Whether the signed-in user may not look into a page: it is by invitation, and he has nothing to do with it. */
export const isClosedToMe = (kind: PageKind, page?: Partial<AnyPage> | null) =>
  !!page &&
  isByInvitation(page) &&
  accessTo(kind, page) === access.none &&
  joinStatusOf(page[pageKinds[kind].fields.joined]) !== 2 &&
  !memberFields[kind]?.some(field => page[field])

export const isPrivateGroupShow = (group?: Partial<AnyPage> | null) => isClosedToMe('group', group)
export const isPrivateBusinessShow = (business?: Partial<AnyPage> | null) =>
  isClosedToMe('business', business)

/** 1 everybody, 2 verified users. */
const byFeedType = ({ feedType, verifyStatus }: Partial<AnyPage>) =>
  Number(feedType) === 1 || (Number(feedType) === 2 && !!Number(verifyStatus))

/** Who of its readers may post beside those who run the page. */
const rules: Record<PageKind, (page: Partial<AnyPage>) => boolean> = {
  group: byFeedType,
  business: byFeedType,
  /** 3 everyone, 4 verified users, 5 the administrators. */
  parish: ({ newsFeedSetting, verifyStatus }) =>
    Number(newsFeedSetting) === 3 || (Number(newsFeedSetting) === 4 && !!Number(verifyStatus)),
  event: ({ everyoneCanPublish }) => !!everyoneCanPublish,
}

/** Whether the signed-in user may post on a page: asked by the post buttons, the composers and their targets. */
export const canPostOn = (kind: PageKind, page: PageFields) =>
  accessTo(kind, page) !== access.none || (!isClosedToMe(kind, page) && rules[kind](page))

/** The same for a row of a list. One that does not tell who may post there is left to the server. */
export const mayChoose = (kind: PageKind, page: PageFields) =>
  !['feedType', 'newsFeedSetting', 'everyoneCanPublish'].some(field => field in page) || canPostOn(kind, page)

/** Whether a post of the user on the page starts out as one of the page's own. */
export const speaksForPage = (kind: PageKind, page: Partial<AnyPage>) => {
  if (kind === 'group')
    return isMe(page.groupCreatedById) || page.isGroupAdmin === true || !!Number(page.adminStatus ?? 0)
  return kind === 'parish' ? !!page.admins?.includes(AppSingleToken._id) : isMe(page.businessCreatedById)
}

/** What somebody may do for a page: an administrator all, a co-administrator most of it. */
export const access = { none: 0, coAdmin: 2, admin: 3 } as const
export type Access = (typeof access)[keyof typeof access]

const runs: Record<PageKind, (page: Partial<AnyPage>) => boolean> = {
  group: ({ groupCreatedById, isGroupAdmin }) => isMe(groupCreatedById) || isGroupAdmin === true,
  business: ({ businessCreatedById, isBusinessAdmin }) =>
    isMe(businessCreatedById) || isBusinessAdmin === true,
  parish: ({ createdBy, admins }) => isMe(createdBy) || !!admins?.includes(AppSingleToken._id),
  event: ({ eventCreatedBy }) => isMe(eventCreatedBy),
}
export const accessTo = (kind: PageKind, page: Partial<AnyPage>): Access =>
  runs[kind](page) ? access.admin : Number(page.coAdminStatus) === 2 ? access.coAdmin : access.none
