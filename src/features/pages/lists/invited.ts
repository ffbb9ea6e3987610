import { type Asked, type ListForm, own, query, type RowButton } from '../../../lists/listForm'
import { Strings } from '../../../localization/Strings'
import { request, toastMessage } from '../../../network/request'
import type { GroupRecord } from '../../../records/GroupRecord'
import type { ServerRecord } from '../../../types'
import { getEndorsements, getMiles } from '../../../utils/texts'
import { businessCoAdminInvite, businessMemberAdd, getUsersForBusinessInvite } from '../BusinessAdminActions'
import {
  groupCommonApiForList,
  groupInviteMember,
  groupListForLinkGroups,
  grouplink,
  groupMemberAdd,
} from '../GroupActions'

const inviting = (isInvited: boolean, more: Omit<RowButton, 'text' | 'isMain'>): RowButton[] => [
  { text: isInvited ? Strings.INVITED : Strings.invite.toUpperCase(), isMain: !isInvited, ...more },
]
const inviteQuery = (asked: Asked, isVerified?: boolean) => ({
  ...query(asked),
  search: asked.search,
  ...(isVerified === undefined ? {} : { isVerified }),
})

/** The groups that a group has linked to itself. */
const linked = (kind: 'RecommdedGroup' | 'SubGroup', form: Pick<ListForm, 'held' | 'empty'>): ListForm => ({
  ...form,
  of: 'group',
  title: () => Strings.LINKED_GROUPS,
  entity: 'group',
  load: ({ skip, limit, search, about }) => {
    const { coordinates } = query({ skip, limit, search, about })
    return groupCommonApiForList(
      'linkedGroupList',
      { skip, limit, groupId: about.id, coordinates, searchKey: search },
      kind,
    )
  },
  search: 2,
  searchHint: () => Strings.SEARCH_GROUP,
  details: ({ distance, totalEndorsed }: ServerRecord) =>
    [
      distance && getMiles({ distance }, 2),
      totalEndorsed && getEndorsements({ endorsedCount: totalEndorsed }),
    ]
      .filter(Boolean)
      .join(' · '),
  open: null,
})

/** Whom a page invites, and what it links to itself. */
export const invited = {
  InviteUsers: {
    of: 'group',
    title: () => Strings.invitePeople,
    entity: 'user',
    load: asked => groupInviteMember(inviteQuery(asked)),
    held: state => state.GroupReducer.inviteMemberList,
    search: 3,
    empty: () => Strings.noUserFound,
    buttons: ({ _id, inviteStatus }, { id }) =>
      inviting(inviteStatus === true, {
        send: () => groupMemberAdd({ id, userArray: [_id], inviteStatus: !inviteStatus }),
      }),
  },
  InviteCoAdmins: {
    of: 'group',
    title: () => Strings.InviCoAdmin,
    entity: 'user',
    load: own('userListForInviteGroup', asked => inviteQuery(asked, true), 'nearby'),
    search: 3,
    empty: () => Strings.noUserFound,
    buttons: ({ _id: receiverId, coAdminStatus }, { id: groupId }) =>
      coAdminStatus === 2
        ? [{ text: Strings.ACCEPTED }]
        : inviting(coAdminStatus === 1, {
            send: () =>
              request('inviteGroupCoAdmin', {
                body: { groupId, receiverId, action: !coAdminStatus },
                ok: toastMessage,
              }),
            changes: { coAdminStatus: coAdminStatus ? 0 : 1 },
          }),
  },

  InviteUsersBusiness: {
    of: 'business',
    title: () => Strings.invitePeople,
    entity: 'user',
    load: asked => getUsersForBusinessInvite(inviteQuery(asked, false)),
    held: state => state.businessSettingReducer.inviteUsers,
    search: 1,
    empty: () => Strings.noUserFound,
    buttons: ({ _id, inviteStatus }, { id }) =>
      inviting(inviteStatus === true, {
        send: () => businessMemberAdd({ id, userArray: [_id], inviteStatus: !inviteStatus }),
      }),
  },
  InviteCoAdminBusiness: {
    of: 'business',
    title: () => Strings.InviCoAdmin,
    entity: 'user',
    load: asked => getUsersForBusinessInvite(inviteQuery(asked, true)),
    held: state => state.businessSettingReducer.inviteCoAdminUsers,
    search: 1,
    empty: () => Strings.noUserFound,
    buttons: ({ _id: receiverId, coAdminStatus }, { id: businessId }) =>
      inviting(!!coAdminStatus, {
        send: () => businessCoAdminInvite({ businessId, receiverId, action: !coAdminStatus }),
      }),
  },

  LinkGroup: linked('RecommdedGroup', {
    held: state => state.GroupReducer.recommdedList,
    empty: () => Strings.NoRecomThisGroup,
  }),
  SubGroupLinkTab: linked('SubGroup', {
    held: state => state.GroupReducer.subGroupList,
    empty: () => Strings.NoSubGroup,
  }),
  AddSub_Group: {
    of: 'group',
    title: () => Strings.groups,
    entity: 'group',
    load: ({ about, ...asked }) => {
      const { skip, limit, coordinates } = query({ about, ...asked })
      return groupListForLinkGroups({ groupId: about.id, coordinates, skip, limit })
    },
    held: state => state.GroupReducer.groupLinkList,
    search: ['groupName'],
    empty: () => Strings.nodata,
    details: ({ groupUsername }) => groupUsername ?? '',
    open: null,
    buttons: (group, { id }) =>
      ([1, 2] as const).map(linkedType => ({
        text: linkedType === 1 ? Strings.recommended : Strings.SUB_GROUP,
        isMain: linkedType === 1,
        send: () => grouplink({ groupId: group._id, id, linkedType }, group as GroupRecord, linkedType),
      })),
  },
} satisfies Record<string, ListForm>
