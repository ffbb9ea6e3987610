import { type About, type ListForm, own } from '../../../lists/listForm'
import { Strings } from '../../../localization/Strings'
import { type Answer, request } from '../../../network/request'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { AppStore } from '../../../store/AppStore'
import type { AppThunk } from '../../../store/actions'
import { ObservableStores } from '../../../store/ObservableStores'
import type { ServerRecord } from '../../../types'
import { AppEventBus } from '../../../utils/AppEventBus'
import { coordinates } from '../../../utils/device/position'
import { toast } from '../../../utils/notices'
import { ageAndMiles } from '../../people/details'

/** A list of people to tick, and what becomes of those who are. */
export interface PickForm extends ListForm {
  button: () => string
  /** Those who are ticked from the start. */
  start?: (about: About) => string[]
  /** Has been asked already. */
  isTaken?: (row: ServerRecord, about: About) => boolean
  /** Rows that stand above those of the server. */
  first?: () => ServerRecord[]
  /** Takes the ticked ones, in the order of the list. The list closes after a success. */
  take: (people: ServerRecord[], about: About) => AppThunk<Promise<Answer>> | undefined
}

const friends = {
  entity: 'user',
  search: ['name'],
  empty: () => Strings.noFriend,
  details: ageAndMiles,
} as const

/** Friends who are not in the group yet become its members. */
const addToGroup = (people: ServerRecord[], { id }: About) =>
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

export const picked = {
  SelectGroupMember: {
    ...friends,
    of: 'group',
    title: () => Strings.addMember,
    load: own('friendList', ({ skip, limit, about }) => ({
      id: AppSingleToken._id,
      groupId: about.id,
      action: 'groupMember',
      skip,
      limit,
    })),
    empty: () => Strings.nodata,
    button: () => Strings.add.toUpperCase(),
    take: addToGroup,
  },
  InvitationList: {
    ...friends,
    title: () => Strings.invitePeople,
    searchHint: () => Strings.searchFriend,
    isWhole: true,
    // The account of a parish invites those who follow it.
    load: (asked, keep) => {
      const { isParishLogin, parishId } = AppStore().store.getState().parishReducer
      const more = { eventId: asked.about.params.eventId, action: 'invitedUser' }
      const load = isParishLogin
        ? own('parishJoinee', () => ({ id: parishId, coordinates: coordinates(), ...more }))
        : own('friendList', () => ({ id: AppSingleToken._id, ...more }))
      return load(asked, keep)
    },
    isTaken: ({ inviteStatus }) => inviteStatus === true,
    button: () => Strings.invite.toUpperCase(),
    take: (people, { params }) =>
      request('eventInvite', {
        body: { id: params.eventId, invitedUserId: people.map(({ _id }) => _id) },
        ok: () => {
          toast(Strings.invitationSendSuccess)
        },
      }),
  },
  CohostSelection: {
    ...friends,
    title: () => Strings.coHost,
    searchHint: () => Strings.searchFriend,
    isWhole: true,
    load: own('friendList', () => ({ id: AppSingleToken._id }), 'all'),
    start: ({ params }) => params.selectedEventCohost ?? [],
    button: () => Strings.select.toUpperCase(),
    take: (people, { params }) => {
      params.coshostSelected?.(people.map(({ _id }) => _id))
      return undefined
    },
  },
  AddSponsor: {
    ...friends,
    title: () => Strings.addSponsor,
    entity: 'business',
    search: undefined,
    details: () => '',
    empty: () => Strings.noSponsor,
    load: own('myBusinessList', ({ skip, limit }) => ({ skip, limit })),
    first: () => [
      { _id: AppSingleToken._id, businessName: Strings.you, businessImage: AppSingleToken.profilePic },
    ],
    isTaken: ({ _id }, { params }) =>
      !!params.mysponsor?.some(({ sponsorById }: ServerRecord) => sponsorById === _id),
    button: () => Strings.sponsor.toUpperCase(),
    take: (sponsors, { params }) =>
      request('addSponsor', {
        body: {
          id: params.sponsorForId,
          type: sponsors.some(({ _id }) => _id === AppSingleToken._id),
          sponsorById: JSON.stringify(sponsors.map(({ _id }) => _id)),
        },
        ok: () => {
          if (params.sponsorPage === 'Event' || params.sponsorPage === 'Group')
            AppEventBus.emit('reloadSponsor')
          params.callback?.()
        },
      }),
  },
} satisfies Record<string, PickForm>
