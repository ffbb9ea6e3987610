import type { CardButton } from '../../../components/CardButtons'
import { coordinates } from '../../../device/position'
import type { ShareLinkData } from '../../../device/ShareLinkHelper'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { BusinessRecord } from '../../../records/BusinessRecord'
import type { EventRecord } from '../../../records/EventRecord'
import type { GroupRecord } from '../../../records/GroupRecord'
import type { ParishRecord } from '../../../records/ParishRecord'
import { type AnyPage, isByInvitation, joinStatusOf, type PageKind } from '../../../records/pageKinds'
import { isMe } from '../../../session/AppSingleToken'
import { isPrivateBusinessShow, isPrivateGroupShow } from '../../../session/rights'
import type { RootState } from '../../../store/reducers'
import { capitalize, countText } from '../../../utils/texts'
import { joinEvent, leaveEvent } from '../EventActions'
import { whenText } from '../event/whenText'
import { followPage } from '../follow/followPage'
import { joinStatus } from '../follow/followState'
import { leaveQuestion } from '../follow/leaveQuestion'
import { endorsePage } from './endorsePage'

type Joining = Omit<CardButton, 'icon' | 'open'> & Partial<Pick<CardButton, 'icon'>>

/** Where the user stands to the page. Without `send` it only tells. */
const joinButton = (join: Joining): CardButton => ({
  icon: 'person-add-outline',
  isMain: !!join.send,
  ...join,
})
/** Only what invites is loud. */
const leaving = { icon: 'person-remove-outline', isMain: false } as const
const waiting = { icon: 'time-outline' } as const
const closed = { icon: 'lock-closed-outline' } as const

const endorseButton = (kind: PageKind, id: string, isEndorsed: boolean): CardButton => ({
  icon: isEndorsed ? 'ribbon' : 'ribbon-outline',
  text: isEndorsed ? Strings.endorsed : Strings.endorse,
  send: () => endorsePage(kind, id, isEndorsed),
})

export interface Header {
  name: string
  category: string
  /** The day and the time, for what has one. */
  when?: string
  /** More lines below the name. */
  lines?: string[]
  buttons: CardButton[]
  isEndorsed: boolean
  corner?: 'settings' | 'report' | 'delete'
  /** How many there are, with the word for them. */
  followers: string
  /** The user belongs to the page. */
  isFollowed: boolean
  endorsements?: number
  hasLinkedGroups?: boolean
  hasTiles: boolean
}

const runs = ({ adminStatus, coAdminStatus }: { adminStatus?: number; coAdminStatus?: number }) =>
  Number(adminStatus) === 2 || Number(coAdminStatus) === 2

const followers = (number = 0) =>
  `${countText(number)} ${number === 1 ? Strings._follower : Strings.follower}`
const wantsTo = (...words: string[]) => `${words.join(' ')}?`

/** The card at the top of a group's page. */
export const GroupHeaderCard = (group: GroupRecord) => {
  const { _id: id, groupName, privacyType: joinType, endorsedStatus: isEndorsed = false } = group
  const isCreator = isMe(group.groupCreatedById)
  const isMember = !!(group.groupStatus ?? group.groupMemberStatus)
  const join = (): Joining => {
    if (isMember)
      return {
        ...leaving,
        text: Strings.unfollow,
        question: leaveQuestion(
          'group',
          group,
          wantsTo(Strings.aruSureWantTo, Strings.unfollow.toLowerCase(), Strings.theGroup, `"${groupName}"`),
        ),
        send: () => followPage('group', group, false),
      }
    if (isByInvitation(group)) return { ...closed, text: Strings.inviteOnly }
    if (joinStatus('group', group) === 1) return { ...waiting, text: Strings.reqSent }
    return {
      text: joinType === 3 ? Strings.reqToJoin : Strings.follow,
      send: () => followPage('group', group, true),
    }
  }
  const mayReport = isMember || joinType !== 2 || !!Number(group.adminStatus) || !!Number(group.coAdminStatus)
  return {
    name: groupName?.trim() || Strings.groupName,
    category: group.categoryName ?? '',
    isEndorsed,
    buttons: isCreator
      ? []
      : [
          ...(isPrivateGroupShow(group) ? [] : [endorseButton('group', id, isEndorsed)]),
          // The invitation stands above, with its answers.
          ...(group.inviteStatus ? [] : [joinButton(join())]),
        ],
    corner: isCreator || runs(group) ? 'settings' : mayReport ? 'report' : undefined,
    followers: followers(group.totalGroupMember ?? group.groupMember?.length),
    isFollowed: isMember,
    hasLinkedGroups: Number(group.isLinkedGroup) === 1,
    hasTiles: true,
  } satisfies Header
}

/** The same of a business. */
export const BusinessHeaderCard = (business: BusinessRecord): Header => {
  const { _id: id, businessName = '', privacyType, endorsedStatus: isEndorsed = false } = business
  const isCreator = isMe(business.businessCreatedById)
  const name = `"${businessName}"`
  const asks = (what: string) => wantsTo(Strings.sureWantTo, what.toLowerCase(), Strings.theBusiness, name)
  const join = (): Joining => {
    const status = joinStatus('business', business)
    if (status === 1) return { ...waiting, text: Strings.reqSent }
    if (status === 2)
      return {
        ...leaving,
        text: Strings.unfollow,
        question: leaveQuestion('business', business, asks(Strings.remove)),
        send: () => followPage('business', business, false),
      }
    if (status === 3 || isByInvitation(business)) return { ...closed, text: Strings.inviteOnly }
    return {
      text: Number(privacyType) === 3 ? Strings.reqToJoin : Strings.follow,
      question: asks(Strings.save),
      send: () => followPage('business', business, true),
    }
  }
  return {
    name: businessName,
    category: business.categoryName || Strings.business,
    isEndorsed,
    buttons: isCreator
      ? []
      : [
          ...(isPrivateBusinessShow(business) ? [] : [endorseButton('business', id, isEndorsed)]),
          ...(business.inviteStatus ? [] : [joinButton(join())]),
        ],
    corner: runs(business) || isCreator ? 'settings' : 'report',
    followers: followers(business.noOfuser),
    isFollowed: joinStatusOf(business.savedBusinessStatus) === 2,
    hasTiles: true,
  }
}

/** The same of a parish, whose own account neither follows nor endorses it. */
export const ParishHeaderCard = (parish: ParishRecord, { parishReducer }: RootState): Header => {
  const { _id: id, name = '', parishJoinStatus: status = 0, createdBy } = parish
  const { isParishLogin, canEditParish, totalEndorsed, totalParishJoinee } = parishReducer
  const { endorsedStatus: isEndorsed } = parishReducer
  const isOwn = isParishLogin && canEditParish
  const follow = (follows: boolean) => () => followPage('parish', parish, follows)
  const join = (): Joining => {
    if (status === 0) return { text: Strings.follow, send: follow(true) }
    if (status === 1) return { ...waiting, text: Strings.Pending }
    return {
      ...leaving,
      text: Strings.unfollow,
      question: leaveQuestion(
        'parish',
        parish,
        wantsTo(Strings.aruSureWantTo, Strings.unfollow.toLowerCase(), name),
      ),
      send: follow(false),
    }
  }
  return {
    name,
    category: Strings.CATHOLICCHURCH,
    isEndorsed,
    buttons: isParishLogin ? [] : [endorseButton('parish', id, isEndorsed), joinButton(join())],
    corner: isOwn || isMe(createdBy) || runs(parishReducer) ? 'settings' : 'report',
    followers: followers(totalParishJoinee),
    isFollowed: status === 2,
    endorsements: totalEndorsed,
    hasTiles: !isOwn,
  }
}

/** The same of an event. */
export const EventHeaderCard = (event: EventRecord, { eventsReducer }: RootState): Header => {
  const { _id: id, eventName = '', eventCoHostTotal = 0, endorsedStatus: isEndorsed = false } = event
  const isCreator = isMe(event.eventCreatedBy)
  const isPublic = !!Number(event.publicEvent)
  const { showInternational: internationalEvent, sortFilter: action } = eventsReducer
  const lists = { coordinates: coordinates(), skip: 0, limit: 10, internationalEvent, action }
  const host = [
    isCreator ? Strings.hostedByYou : `${Strings.hostedBy} ${event.eventCreatedByName}`,
    ...(eventCoHostTotal > 0 ? [Strings.and, eventCoHostTotal, Strings.others] : []),
  ]
  const attend = (text: string): Joining => ({
    text,
    send: () => joinEvent({ id, attendStatus: true }),
  })
  const join = (): Joining | undefined => {
    if (event.eventAttendStatus)
      return {
        ...leaving,
        text: Strings.leave,
        question: Strings.RUSureYouWantToLeaveThisEvent,
        send: () => leaveEvent({ id, request: lists }),
      }
    if (event.eventInviteStatus) return attend(capitalize(Strings.accept))
    return isPublic ? attend(Strings.join) : undefined
  }
  const own: CardButton[] = [
    {
      icon: 'create-outline',
      text: Strings.edit,
      open: () =>
        NavigationService.navigate('CreateEvent', {
          isEditEvent: true,
          eventId: id,
          eventDetailData: event,
        }),
    },
    {
      icon: 'person-add-outline',
      text: Strings.invite,
      isMain: true,
      open: () => NavigationService.navigate('InvitationList', { eventId: id }),
    },
  ]
  const joining = join()
  const decline: CardButton = {
    icon: 'close-outline',
    text: capitalize(Strings.decline),
    question: `${Strings.declineInvitation} "${eventName}"?`,
    send: () => leaveEvent({ id, request: lists, isGuest: true }),
  }
  const isGuest = !!event.eventInviteStatus && !event.eventAttendStatus
  const endorse = endorseButton('event', id, isEndorsed)
  return {
    name: eventName,
    category: isPublic ? Strings.public : Strings.private,
    when: whenText(event),
    lines: [isCreator || event.eventCreatedByName ? host.join(' ') : '', event.eventAddress ?? ''],
    isEndorsed,
    buttons: isCreator ? own : joining ? [endorse, joinButton(joining), ...(isGuest ? [decline] : [])] : [],
    corner: isCreator ? 'delete' : 'report',
    followers: `${countText(event.attendingCount ?? 0)} ${Strings.going}`,
    isFollowed: !!event.eventAttendStatus,
    endorsements: event.totalEndorsed ?? 0,
    hasTiles: true,
  }
}

export const headers: Record<PageKind, (page: AnyPage, state: RootState) => Header> = {
  group: GroupHeaderCard,
  business: BusinessHeaderCard,
  parish: ParishHeaderCard,
  event: EventHeaderCard,
}

/** What links to a page of each kind are called. */
export const linkTypes: Record<PageKind, ShareLinkData['type']> = {
  group: 'group',
  business: 'business',
  parish: 'Parish',
  event: 'event',
}
