import { coordinates } from '../../../device/position'
import { type Asked, query, type RowButton, rowsFrom } from '../../../lists/listForm'
import { Strings } from '../../../localization/Strings'
import { request, toastMessage } from '../../../network/request'
import type { GroupRecord } from '../../../records/GroupRecord'
import type { UserRecord } from '../../../records/UserRecord'
import { getEndorsements, getMiles } from '../../../utils/texts'
import { businessCoAdminInvite, getUsersForBusinessInvite, inviteToBusiness } from '../BusinessAdminActions'
import {
  getGroupsToLink,
  getLinkedGroups,
  getPeopleToInvite,
  inviteToGroup,
  linkGroup,
} from '../GroupMemberActions'
import { type AboutPage, ofPage, type PageListForm } from './ofPage'

interface LinkedGroup extends GroupRecord {
  totalEndorsed?: number
  groupUsername?: string
  /** 1 recommended, 2 a sub-group; neither when it is not linked. */
  linkedType?: number
}

const inviting = (
  isInvited: boolean,
  more: Omit<RowButton<UserRecord>, 'text' | 'isMain'>,
): RowButton<UserRecord>[] => [
  { text: isInvited ? Strings.INVITED : Strings.invite.toUpperCase(), isMain: !isInvited, ...more },
]
const inviteQuery = (asked: Asked<AboutPage>, isVerified?: boolean) => ({
  ...query(asked),
  search: asked.search,
  ...(isVerified === undefined ? {} : { isVerified }),
})

/** The groups that a group has linked to itself. */
const linked = (
  kind: 'RecommdedGroup' | 'SubGroup',
  form: Pick<PageListForm<LinkedGroup>, 'held' | 'empty'>,
): PageListForm<LinkedGroup> => ({
  ...form,
  of: ofPage('group'),
  title: () => Strings.LINKED_GROUPS,
  entity: 'group',
  load: ({ skip, limit, search, about }) =>
    getLinkedGroups(
      'linkedGroupList',
      { skip, limit, groupId: about.id, coordinates: coordinates(), searchKey: search },
      kind,
    ),
  search: 2,
  searchHint: () => Strings.SEARCH_GROUP,
  details: ({ distance, totalEndorsed }) =>
    [distance && getMiles({ distance }), totalEndorsed && getEndorsements({ endorsedCount: totalEndorsed })]
      .filter(Boolean)
      .join(' · '),
})

/** Whom a page invites, and what it links to itself. */
export const invited = {
  InviteUsers: {
    of: ofPage('group'),
    title: () => Strings.invitePeople,
    load: asked => getPeopleToInvite(inviteQuery(asked)),
    held: state => state.GroupReducer.inviteMemberList,
    search: 3,
    empty: () => Strings.noUserFound,
    buttons: ({ _id, inviteStatus }, { id }) =>
      inviting(inviteStatus === true, {
        send: () => inviteToGroup({ id, userArray: [_id], inviteStatus: !inviteStatus }),
      }),
  } satisfies PageListForm<UserRecord>,
  InviteCoAdmins: {
    of: ofPage('group'),
    title: () => Strings.InviCoAdmin,
    load: rowsFrom('userListForInviteGroup', asked => inviteQuery(asked, true), 'nearby'),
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
  } satisfies PageListForm<UserRecord>,

  InviteUsersBusiness: {
    of: ofPage('business'),
    title: () => Strings.invitePeople,
    load: asked => getUsersForBusinessInvite(inviteQuery(asked, false)),
    held: state => state.businessSettingReducer.inviteUsers,
    search: 1,
    empty: () => Strings.noUserFound,
    buttons: ({ _id, inviteStatus }, { id }) =>
      inviting(inviteStatus === true, {
        send: () => inviteToBusiness({ id, userArray: [_id], inviteStatus: !inviteStatus }),
      }),
  } satisfies PageListForm<UserRecord>,
  InviteCoAdminBusiness: {
    of: ofPage('business'),
    title: () => Strings.InviCoAdmin,
    load: asked => getUsersForBusinessInvite(inviteQuery(asked, true)),
    held: state => state.businessSettingReducer.inviteCoAdminUsers,
    search: 1,
    empty: () => Strings.noUserFound,
    buttons: ({ _id: receiverId, coAdminStatus }, { id: businessId }) =>
      inviting(!!coAdminStatus, {
        send: () => businessCoAdminInvite({ businessId, receiverId, action: !coAdminStatus }),
      }),
  } satisfies PageListForm<UserRecord>,

  LinkGroup: linked('RecommdedGroup', {
    held: state => state.GroupReducer.recommdedList,
    empty: () => Strings.NoRecomThisGroup,
  }),
  SubGroupLinkTab: linked('SubGroup', {
    held: state => state.GroupReducer.subGroupList,
    empty: () => Strings.NoSubGroup,
  }),
  AddSub_Group: {
    of: ofPage('group'),
    title: () => Strings.groups,
    entity: 'group',
    load: ({ about, skip, limit }) =>
      getGroupsToLink({ groupId: about.id, coordinates: coordinates(), skip, limit }),
    held: state => state.GroupReducer.groupLinkList,
    searchIn: ({ groupName }) => [groupName],
    empty: () => Strings.nodata,
    details: ({ groupUsername }) => groupUsername ?? '',
    isClosed: true,
    reloads: ['reloadLinkGroup'],
    buttons: (group, { id }) =>
      ([1, 2] as const).map(linkedType => {
        const text = linkedType === 1 ? Strings.recommended : Strings.SUB_GROUP
        return group.linkedType === linkedType
          ? { text: `✓ ${text}`, isMain: true }
          : { text, send: () => linkGroup({ groupId: group._id, id, linkedType }, group, linkedType) }
      }),
  } satisfies PageListForm<LinkedGroup>,
}
