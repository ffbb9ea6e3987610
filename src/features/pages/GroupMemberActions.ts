import { Strings } from '../../localization/Strings'
import type { ApiKey } from '../../network/ApiEndpoints'
import { type Handler, quietly, request, silent, toastMessage } from '../../network/request'
import type { BusinessRecord } from '../../records/BusinessRecord'
import type { GroupRecord } from '../../records/GroupRecord'
import type { UserRecord } from '../../records/UserRecord'
import { endsSession } from '../../session/endSession'
import { creators, type put } from '../../store/actions'
import type { ServerRecord } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'
import { toast } from '../../utils/notices'
import { toastVerified } from './toastVerified'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    reloadLinkGroup: undefined
  }
}

declare module '../../store/Payloads' {
  interface Payloads {
    DISCOVERY_JOIN_GROUP: { data?: { groupId?: string; _id?: string } }
    GROUP_MEMBER_LIST: { groupResponse: UserRecord[] } & Page
    GROUP_MEMBER_GROUP_LIST: { groupResponse: GroupRecord[] } & Page
    GROUP_MEMBER_BUSINESS_LIST: { businessResponse: BusinessRecord[] } & Page
    GROUP_MEMBER_COMPANY_LIST: { businessResponse: BusinessRecord[] } & Page
    GROUP_MEMBER_VERIFY: { response: VerifiedRow[] } & Page
    VERIFY_UNVERIFY_MEMBER: VerifiedRow
    GROUP_MEMBER_INVITE: { response: UserRecord[] } & Page
    GROUP_MEMBER_ADD: { userId: string }
    GROUP_LIST_LINK: { response: GroupRecord[] } & Page
    GROUP_RECOMMDED_GROUP: { recommdedList: GroupRecord[] } & Page
    GROUP_SUB_GROUP: { subGroupList: GroupRecord[] } & Page
    GROUP_ENTITY_MEMBERLIST: UserRecord[]
    GROUP_LEAVED: { id: string }
    GROUP_LEAVED_IN_SEARCH_REDUCER: { id: string }
    SELECTED_GROUP_JOIN_OR_LEAVE: { id: string; action: boolean }
  }
}

/** What goes into the store, by name. */
const to = creators({
  discoveryJoinGroupDispatch: 'DISCOVERY_JOIN_GROUP',
  selectedGroupJoinOrLeaveDispatch: 'SELECTED_GROUP_JOIN_OR_LEAVE',
  groupLeaveDispatch: 'GROUP_LEAVED',
  groupLeaveInSearchReducerDispatch: 'GROUP_LEAVED_IN_SEARCH_REDUCER',
  groupMemberDispatch: 'GROUP_MEMBER_LIST',
  groupConnectedGroups: 'GROUP_MEMBER_GROUP_LIST',
  groupConnectedBusinesses: 'GROUP_MEMBER_BUSINESS_LIST',
  groupConnectedCompanies: 'GROUP_MEMBER_COMPANY_LIST',
  groupMemberVerifyDispatch: 'GROUP_MEMBER_VERIFY',
  verifyUnverifyMemberDispatch: 'VERIFY_UNVERIFY_MEMBER',
  groupMemberInviteDispatch: 'GROUP_MEMBER_INVITE',
  groupMemberAddDispatch: 'GROUP_MEMBER_ADD',
  groupListLinkDispatch: 'GROUP_LIST_LINK',
  groupRecommdedDispatch: 'GROUP_RECOMMDED_GROUP',
  groupSubGroupDispatch: 'GROUP_SUB_GROUP',
  entityMemberListDispatch: 'GROUP_ENTITY_MEMBERLIST',
})

const { emit } = AppEventBus

const busyWith = (id: string) => (action: boolean) => to.selectedGroupJoinOrLeaveDispatch({ id, action })

/** Joins a group, or asks to where somebody must approve it (`joinType` 3). */
export const joinGroup = (body: { id: string; joinType?: number }) =>
  request('joinGroup', {
    body,
    busy: busyWith(body.id),
    expired: endsSession,
    ok: ({ response }) => {
      toast(body.joinType === 3 ? Strings.YourReqToApprovel : Strings.YouHaveSuccessfullyJoinGroup)
      emit('reloadgroupDetail')
      emit('reloadMygroup')
      return to.discoveryJoinGroupDispatch(response)
    },
  })

export const leaveGroup = (body: { id: string; joinType?: number }) =>
  request('leaveGroup', {
    method: 'DELETE',
    body,
    busy: busyWith(body.id),
    ok: () => {
      toast(Strings.YouSuccessfullyLeft)
      emit('reloadMygroup')
      emit('reloadgroupDetail')
      return [to.groupLeaveDispatch({ id: body.id }), to.groupLeaveInSearchReducerDispatch({ id: body.id })]
    },
  })

/** A member, group or business of a group, with the mark that the group has verified it. */
type VerifiedRow = (UserRecord | GroupRecord | BusinessRecord) & { verified?: boolean }

interface Page {
  skip: number
  limit: number
}
type ListBody = Page & ServerRecord
export const getGroupMember = (body: ListBody) => {
  const rows = (groupResponse: UserRecord[]) =>
    to.groupMemberDispatch({ groupResponse, skip: body.skip, limit: body.limit })
  return request('groupMemberList', {
    body,
    latest: true,
    ok: ({ response }) => rows(response.data),
    end: () => rows([]),
    refused: () => rows([]),
    lost: quietly,
  })
}
export const getConnectedGroups = (body: ListBody) =>
  request('connectedGroupsByGroup', {
    ...silent,
    body,
    latest: true,
    ok: ({ response }) =>
      to.groupConnectedGroups({ groupResponse: response.data, skip: body.skip, limit: body.limit }),
  })
export const getConnectedBusiness = (body: ListBody) => {
  const store = body.businessType === 1 ? to.groupConnectedCompanies : to.groupConnectedBusinesses
  return request('connectedBusinessByGroup', {
    ...silent,
    body,
    latest: `connectedBusinessByGroup ${body.businessType}`,
    ok: ({ response }) =>
      body.businessType
        ? store({ businessResponse: response.data, skip: body.skip, limit: body.limit })
        : undefined,
  })
}

/** A list that a refused request empties. */
const adminList =
  <Row>(
    endpoint: ApiKey,
    store: (page: Page & { response: Row[] }) => ReturnType<typeof put>,
    rowsOf: 'data' | 'nearby',
    tell: Handler = toastMessage,
    latest: string = endpoint,
  ) =>
  (body: ListBody) => {
    const rows = (response: Row[]) => store({ response, skip: body.skip, limit: body.limit })
    return request(endpoint, {
      body,
      latest,
      ok: ({ response }) => rows(response[rowsOf]),
      end: () => rows([]),
      refused: (...reply) => {
        tell(...reply)
        return rows([])
      },
      lost: quietly,
    })
  }
const tellVerified: Handler = ({ msg }) => toast(msg === 'No Data Found.' ? Strings.No_members_Verified : msg)

/**
 * The members, groups or businesses of a group, with the mark that the group has verified them. They take turns in one
 * place of the store.
 */
export const getMembersToVerify = (endpoint: ApiKey, body: ListBody) =>
  adminList(endpoint, to.groupMemberVerifyDispatch, 'data', tellVerified, 'members to verify')(body)
export const getPeopleToInvite = adminList('userListForInviteGroup', to.groupMemberInviteDispatch, 'nearby')
export const getGroupsToLink = adminList('groupListForLinkGroup', to.groupListLinkDispatch, 'nearby')

export const verifyUnverifyMember = (
  body: { id: string; action: boolean; model: string; groupId?: string; businessId?: string },
  item: VerifiedRow,
) =>
  request('verifyUnverifyGroupBusinessForGroup', {
    body,
    ok: () => {
      toastVerified(item, body.action)
      return to.verifyUnverifyMemberDispatch(item)
    },
  })

export const inviteToGroup = (body: { id: string; userArray: string[]; inviteStatus: boolean }) =>
  request('addGroupMember', {
    body,
    ok: () => {
      toast(body.inviteStatus ? Strings.Invitedsuccessfully : Strings.UninvitedSuccessfully)
      return to.groupMemberAddDispatch({ userId: body.userArray[0] })
    },
  })

export const linkGroup = (
  body: { groupId: string; id: string; linkedType: 1 | 2 },
  { groupName }: GroupRecord,
  linkedType: 1 | 2,
) =>
  request('linkGroup', {
    body,
    ok: () => {
      const linked = linkedType === 1 ? Strings.linkedRecommended : Strings.linkedSub
      toast(linked.replace('{group}', () => groupName ?? ''))
      emit('reloadLinkGroup')
    },
  })

/** The groups linked to a group: those that it recommends, or those below it. */
export const getLinkedGroups = (endpoint: ApiKey, body: ListBody, kind: 'RecommdedGroup' | 'SubGroup') => {
  const { skip, limit } = body
  const rows = (response: ServerRecord = {}) =>
    kind === 'RecommdedGroup'
      ? to.groupRecommdedDispatch({ recommdedList: response.recommend ?? [], skip, limit })
      : to.groupSubGroupDispatch({ subGroupList: response.subGroups ?? [], skip, limit })
  return request(endpoint, {
    body,
    latest: `${endpoint} ${kind}`,
    ok: ({ response }) => rows(response),
    end: () => rows(),
  })
}

/** The members of a group. The server refuses with 417 when there are none. */
export const groupEntityMemberList = (body: { id: string; entity: 'group' }) =>
  request('entityMemberList', {
    ...silent,
    body,
    latest: 'members of a group',
    ok: ({ response }) => to.entityMemberListDispatch(response.data),
    refused: ({ code }) => (code === 417 ? to.entityMemberListDispatch([]) : undefined),
  })

// Kept for the names alone: nothing uses what follows.
export {
  getGroupsToLink as groupListForLinkGroups,
  getLinkedGroups as groupCommonApiForList,
  getMembersToVerify as verifyGroupMember,
  getPeopleToInvite as groupInviteMember,
  inviteToGroup as groupMemberAdd,
  joinGroup as discoveryJoinGroup,
  leaveGroup as groupLeaveApi,
  linkGroup as grouplink,
}
