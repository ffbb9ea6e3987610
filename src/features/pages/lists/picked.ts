import { coordinates } from '../../../device/position'
import { ageAndMiles } from '../../../lists/cards/details'
import { type PickForm, rowsFrom } from '../../../lists/listForm'
import { Strings } from '../../../localization/Strings'
import { request } from '../../../network/request'
import type { BusinessRecord } from '../../../records/BusinessRecord'
import type { UserRecord } from '../../../records/UserRecord'
import { AppSingleToken, isMe } from '../../../session/AppSingleToken'
import { AppStore } from '../../../store/AppStore'
import { ObservableStores } from '../../../store/ObservableStores'
import { AppEventBus } from '../../../utils/AppEventBus'
import { toast } from '../../../utils/notices'
import { fullName } from '../../../utils/people'
import { type AboutPage, ofPage } from './ofPage'

const friends = {
  searchIn: (person: UserRecord) => [fullName(person)],
  empty: () => Strings.YouHaveNoFriends,
  details: ageAndMiles,
} as const

/** Friends who are not in the group yet become its members. */
const addToGroup = (people: UserRecord[], { id }: AboutPage) =>
  request('addGroupMember', {
    body: { id, userArray: people.map(({ _id }) => _id) },
    ok: () => {
      const added = people.map(({ _id, name, prefix, profilePic, suffix, userType }) => ({
        _id,
        name,
        prefix,
        profilePic,
        suffix,
        userType,
      }))
      const { groupDetailStore: open } = ObservableStores
      const members = [...open.groupMemberList, ...added]
      open.setGroupMember(members)
      open.setGroupData({ ...open.groupDetailData, totalGroupMember: members.length })
    },
  })

interface Invitation {
  eventId: string
}
interface CoHosts {
  selectedEventCohost?: string[]
  coshostSelected?: (ids: string[]) => void
}
interface Sponsored {
  sponsorForId: string
  /** Whose page asks. */
  sponsorPage?: string
  mysponsor?: { sponsorById?: string }[]
  callback?: () => void
}

export const picked = {
  SelectGroupMember: {
    ...friends,
    of: ofPage('group'),
    title: () => Strings.addMember,
    load: rowsFrom('friendList', ({ skip, limit, about }) => ({
      id: AppSingleToken._id,
      groupId: about.id,
      action: 'groupMember',
      skip,
      limit,
    })),
    empty: () => Strings.nodata,
    button: () => Strings.add.toUpperCase(),
    take: addToGroup,
  } satisfies PickForm<UserRecord, AboutPage>,
  InvitationList: {
    ...friends,
    title: () => Strings.invitePeople,
    search: 1,
    searchHint: () => Strings.searchFriend,
    isWhole: true,
    // The account of a parish invites those who follow it.
    load: (asked, keep) => {
      const { isParishLogin, parishId } = AppStore().store.getState().parishReducer
      const more = { eventId: asked.about.eventId, action: 'invitedUser' }
      const load = isParishLogin
        ? rowsFrom<UserRecord, Invitation>('parishJoinee', () => ({
            id: parishId,
            coordinates: coordinates(),
            ...more,
          }))
        : rowsFrom<UserRecord, Invitation>('friendList', () => ({ id: AppSingleToken._id, ...more }))
      return load(asked, keep)
    },
    isTaken: ({ inviteStatus }) => inviteStatus === true,
    button: () => Strings.invite.toUpperCase(),
    take: (people, about) =>
      request('eventInvite', {
        body: { id: about.eventId, invitedUserId: people.map(({ _id }) => _id) },
        once: true,
        ok: () => {
          toast(Strings.invitationSendSuccess)
        },
      }),
  } satisfies PickForm<UserRecord & { inviteStatus?: boolean }, Invitation>,
  CohostSelection: {
    ...friends,
    title: () => Strings.coHost,
    searchHint: () => Strings.searchFriend,
    isWhole: true,
    load: rowsFrom('friendList', () => ({ id: AppSingleToken._id }), 'all'),
    start: about => about.selectedEventCohost ?? [],
    button: () => Strings.select.toUpperCase(),
    take: (people, about) => {
      about.coshostSelected?.(people.map(({ _id }) => _id))
      return undefined
    },
  } satisfies PickForm<UserRecord, CoHosts>,
  AddSponsor: {
    title: () => Strings.addSponsor,
    entity: 'business',
    details: () => '',
    empty: () => Strings.noSponsor,
    load: rowsFrom('myBusinessList', ({ skip, limit }) => ({ skip, limit })),
    first: () => [
      { _id: AppSingleToken._id, businessName: Strings.you, businessImage: AppSingleToken.profilePic },
    ],
    isTaken: ({ _id }, about) => !!about.mysponsor?.some(({ sponsorById }) => sponsorById === _id),
    button: () => Strings.toSponsor.toUpperCase(),
    take: (sponsors, about) => {
      // The member comes first, and is no business.
      const ids = sponsors.map(({ _id }) => _id).sort((one, other) => Number(isMe(other)) - Number(isMe(one)))
      return request('addSponsor', {
        body: { id: about.sponsorForId, type: isMe(ids[0]), sponsorById: JSON.stringify(ids) },
        ok: () => {
          if (about.sponsorPage === 'Event' || about.sponsorPage === 'Group')
            AppEventBus.emit('reloadSponsor')
          about.callback?.()
        },
      })
    },
  } satisfies PickForm<BusinessRecord, Sponsored>,
}
