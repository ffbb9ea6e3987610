import { Strings } from '../../localization/Strings'
import type { ApiKey } from '../../network/ApiEndpoints'
import { quietly, type Request, request, silent } from '../../network/request'
import type { BusinessRecord } from '../../records/BusinessRecord'
import type { GroupRecord } from '../../records/GroupRecord'
import type { AnyPage } from '../../records/pageKinds'
import type { UserRecord } from '../../records/UserRecord'
import { creators } from '../../store/actions'
import type { AppAction } from '../../store/Payloads'
import type { ServerRecord } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'
import { toast } from '../../utils/notices'
import { toastVerified } from './toastVerified'

declare module '../../store/Payloads' {
  interface Payloads {
    VERIFY_USERS_BUSINESS: AdminPage<UserRecord>
    VERIFY_GROUPS_BUSINESS: AdminPage<GroupRecord>
    /** `type` 1 are companies, 2 services. */
    VERIFY_BUSINESS_BUSINESS: AdminPage<BusinessRecord> & { type?: number | string }
    INVITE_USERS_LIST_BUSINESS: { data: UserRecord[]; isLast: boolean; body: ListBody }
    /** The row as the screen showed it. */
    VERIFY_USER_FOR_BUSINESS: UserRecord & { verifiedUser?: boolean }
    VERIFY_GROUP_FOR_BUSINESS: GroupRecord
    VERIFY_BUSINESS_FOR_BUSINESS: BusinessRecord
    BUSINESS_SETTING_STATUS_UPDATE: { settingData: BusinessRecord & { isLinkedGroup?: boolean } }
    BUSINESS_SETTING_UPDATE: unknown
    BUSINESS_SETTINGS_VALUE_UPDATE: { key: string; value: unknown }
    BUSINESS_MEMBER_ADD: { userId: string }
    BUSINESS_COADMIN_INVITE: { userId: string }
  }
}

interface AdminPage<Row> {
  data: Row[]
  skip: number
  isLast: boolean
}

/** What goes into the store, by name. */
const to = creators({
  getVerifyUsersDispatch: 'VERIFY_USERS_BUSINESS',
  getVerifyGroupsDispatch: 'VERIFY_GROUPS_BUSINESS',
  getBusinessInviteesDispatch: 'INVITE_USERS_LIST_BUSINESS',
  businessCoAdminInviteDispatch: 'BUSINESS_COADMIN_INVITE',
  getVerifyBusinessDispatch: 'VERIFY_BUSINESS_BUSINESS',
  verifyUnverifyUserDispatch: 'VERIFY_USER_FOR_BUSINESS',
  verifyUnverifyGroupDispatch: 'VERIFY_GROUP_FOR_BUSINESS',
  verifyUnverifyBusinessDispatch: 'VERIFY_BUSINESS_FOR_BUSINESS',
  businessSettingStatusDispatch: 'BUSINESS_SETTING_STATUS_UPDATE',
  businessSettingDispatch: 'BUSINESS_SETTING_UPDATE',
  businessSettingUpdateDispatch: 'BUSINESS_SETTINGS_VALUE_UPDATE',
  businessMemberAddDispatch: 'BUSINESS_MEMBER_ADD',
})

type ListBody = {
  skip: number
  limit: number
  id: string
  businessType?: number
  isVerified?: boolean
} & ServerRecord

/** A list of the administration, whose end the store learns of. */
const adminList =
  <More extends object>(
    endpoint: ApiKey,
    store: (page: { data: any[]; isLast: boolean } & More) => AppAction,
    more: (body: ListBody) => More,
  ) =>
  (body: ListBody) => {
    const page =
      (isLast: boolean): Request['ok'] =>
      ({ response }) =>
        store({ ...response, ...more(body), isLast })
    return request(endpoint, {
      ...silent,
      body,
      latest: `${endpoint} ${body.businessType ?? body.isVerified ?? ''}`,
      ok: page(false),
      end: page(true),
    })
  }
const bySkip = ({ skip }: ListBody) => ({ skip })

export const getUsersToVerify = adminList('businessFollowers', to.getVerifyUsersDispatch, bySkip)
export const getGroupsToVerify = adminList('connectedGroupByBusiness', to.getVerifyGroupsDispatch, bySkip)
export const getBusinessesToVerify = adminList(
  'connectedBusinessByBusiness',
  to.getVerifyBusinessDispatch,
  ({ skip, businessType: type }) => ({ skip, type }),
)
export const getUsersForBusinessInvite = adminList(
  'userListForInviteBusiness',
  to.getBusinessInviteesDispatch,
  body => ({ body }),
)

export const inviteToBusiness = (body: { id: string; userArray: string[]; inviteStatus: boolean }) =>
  request('addBusinessMember', {
    body,
    ok: () => {
      if (body.inviteStatus) toast(Strings.Invitedsuccessfully)
      return to.businessMemberAddDispatch({ userId: body.userArray[0] })
    },
  })
export const businessCoAdminInvite = (body: { businessId: string; receiverId: string; action: boolean }) =>
  request('inviteBusinessCoAdmin', {
    body,
    ok: () => to.businessCoAdminInviteDispatch({ userId: body.receiverId }),
  })

/** What a verification changes, by the kind of row. */
const verified: Record<string, (row: any) => AppAction> = {
  User: to.verifyUnverifyUserDispatch,
  Group: to.verifyUnverifyGroupDispatch,
  Business: to.verifyUnverifyBusinessDispatch,
}
export const verifyUnverifyMemberBusiness = (
  body: { id: string; action: boolean; model: string; businessId: string },
  row: AnyPage,
) =>
  request('verifyUnverifyGroupBusinessForBusiness', {
    body,
    ok: () => {
      toastVerified(row, body.action)
      return (verified[body.model] ?? verified.Business)(row)
    },
  })

/** Saves one setting. The caller puts its old value back when the promise tells a failure. */
export const saveBusinessSetting = (body: { id: string; status: number | string; key: string }) =>
  request('updateBusinessSetting', {
    body,
    ok: ({ response }) => {
      AppEventBus.emit('reloadBusinessDetails')
      toast(Strings.SettingsSvedSuccessfully)
      return to.businessSettingDispatch(response)
    },
  })
export const getBusinessSettings = (id: string) =>
  request('getBusinessSetting', {
    via: 'get',
    query: { id },
    latest: true,
    ok: ({ response }) => to.businessSettingStatusDispatch(response),
    lost: quietly,
  })
export const storeBusinessSetting = (key: string, value: unknown) =>
  to.businessSettingUpdateDispatch({ key, value })

// Kept for the names alone: nothing uses what follows.
export {
  getBusinessesToVerify as getVerifyBusiness,
  getBusinessSettings as businessSettingStatusUpdate,
  getGroupsToVerify as getVerifyGroups,
  getUsersToVerify as getVerifyUsers,
  inviteToBusiness as businessMemberAdd,
  saveBusinessSetting as businessSettingUpdate,
  storeBusinessSetting as updateBusinessSettings,
}
