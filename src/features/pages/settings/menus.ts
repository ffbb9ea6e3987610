import type { IconName } from '../../../components/Icon'
import { type StringKey, Strings } from '../../../localization/Strings'
import type { RouteKey } from '../../../navigation/navigators'
import { type Answer, type Request, request } from '../../../network/request'
import type { AnyPage } from '../../../records/pageKinds'
import { type Access, access } from '../../../session/rights'
import type { Option } from '../../../settings/options'
import type { AppThunk } from '../../../store/actions'
import type { AppAction } from '../../../store/Payloads'
import { AppEventBus } from '../../../utils/AppEventBus'
import { toast } from '../../../utils/notices'
import { getBusinessSettings, saveBusinessSetting, storeBusinessSetting } from '../BusinessAdminActions'
import {
  type GroupSettingChange,
  getGroupSettings,
  saveGroupSetting,
  storeGroupSetting,
} from '../GroupSettingActions'
import type { HomeKind } from '../home/homes'
import { groupJoinOptions, groupJoinTypes, images, postPermissionOptions } from './GroupSettingOptions'
import { ParishSettingOptions } from './ParishSettingOptions'

/** A setting with a few values to choose from. */
interface Choice {
  /** Where the server keeps it, in its reply to `load` and in the page's record. */
  field: keyof AnyPage
  options: readonly Option<number>[]
  /** What the server is told for a value. */
  save: (id: string, value: number) => AppThunk<Promise<Answer>>
  /** Where the store keeps it as well. */
  stored?: (value: number) => AppAction
  /** Asked before a value is saved. */
  question?: (value: number) => string
}

export interface MenuRow {
  title: (page: AnyPage) => string
  icon: IconName
  /** Whom the row serves. Others are told why not, or do not see it. */
  needs: Access
  isHidden?: true
  choice?: Choice
  opens?: { route: RouteKey; params: (page: AnyPage) => object }
}

interface Menu {
  rows: MenuRow[]
  load: (id: string) => AppThunk<Promise<Answer>>
  /** Said to those who do not run the page. */
  refusal: StringKey
  subtitle: (page: AnyPage) => string
}

const says = (key: StringKey) => () => String(Strings[key])
const row = (title: MenuRow['title'], icon: IconName, rest: Partial<MenuRow>): MenuRow => ({
  title,
  icon,
  needs: access.coAdmin,
  ...rest,
})
const manageRoles = (route: RouteKey, rest?: Partial<MenuRow>) =>
  row(says('manageRoles'), images.coadminIcon, {
    opens: { route, params: page => ({ id: page._id, parishData: page }) },
    ...rest,
  })

/** The only way into a page by invitation. */
const invitePeople = row(says('invitePeople'), 'person-add-outline', {
  opens: { route: 'InviteUsers', params: ({ _id }) => ({ id: _id }) },
})

const privacyQuestion = (manual: StringKey) => (value: number) =>
  value === groupJoinTypes.manual
    ? String(Strings[manual])
    : value === groupJoinTypes.invite
      ? Strings.aruYouChangePrivancySettingUshallAbleToJoid
      : Strings.aruSureWantChangeGroupSetting

const ofGroup = (
  field: keyof AnyPage,
  action: GroupSettingChange['action'],
  key: string,
): Pick<Choice, 'field' | 'save' | 'stored'> => ({
  field,
  save: (id, value) => saveGroupSetting({ id, type: String(value), action }),
  stored: value => storeGroupSetting(key, value),
})
const ofBusiness = (field: keyof AnyPage, key: string): Pick<Choice, 'field' | 'save' | 'stored'> => ({
  field,
  save: (id, status) => saveBusinessSetting({ id, status, key: field }),
  stored: value => storeBusinessSetting(key, value),
})
const saved: Request['ok'] = () => {
  toast(Strings.SettingsSvedSuccessfully)
  AppEventBus.emit('reloadParishData')
}

/** The settings of a page, by kind. */
export const menus: Record<HomeKind, Menu> = {
  group: {
    refusal: 'restrictGroupSettings',
    subtitle: ({ categoryName }) => categoryName || Strings.group.toUpperCase(),
    load: id => getGroupSettings({ id }),
    rows: [
      row(says('edit'), images.icnEdit, {
        opens: { route: 'EditGroup', params: groupData => ({ groupData, isEditGroup: true }) },
      }),
      invitePeople,
      row(says('veryfiedUser'), images.userIcon, {
        opens: { route: 'VerifiedGroupMembers', params: ({ _id }) => ({ id: _id, action: 'users' }) },
      }),
      row(says('groupPriSetting'), images.icnGroupPrivacy, {
        choice: {
          ...ofGroup('privacyType', 'groupPrivacyType', 'groupJoinType'),
          options: groupJoinOptions,
          question: privacyQuestion('sureWantToChangeGroupSetting'),
        },
      }),
      row(says('verifiedGroups'), images.groupIcon, {
        opens: { route: 'VerifiedGroupMembers', params: ({ _id }) => ({ id: _id, action: 'groups' }) },
      }),
      row(says('groups'), images.linkedGroupIcon, {
        opens: { route: 'AddSub_Group', params: ({ _id }) => ({ groupId: _id }) },
      }),
      manageRoles('ManageRoles'),
      row(says('newsFeedSetting'), images.newsIcon, {
        choice: {
          ...ofGroup('feedType', 'newsFeedType', 'postPermissionType'),
          options: postPermissionOptions,
        },
      }),
    ],
  },
  business: {
    refusal: 'restrictBusinessSettings',
    subtitle: ({ categoryName }) => categoryName || Strings.business.toUpperCase(),
    load: getBusinessSettings,
    rows: [
      row(({ businessName = '' }) => `${Strings.edit} ${businessName}`.trim(), images.icnEdit, {
        opens: {
          route: 'CreateEditBusiness',
          params: businessDetailData => ({
            isEditBusiness: true,
            editFrom: 'businessSettings',
            businessDetailData,
          }),
        },
      }),
      invitePeople,
      row(says('veryfiedUser'), images.userIcon, {
        opens: { route: 'VerifyUsers', params: ({ _id }) => ({ id: _id }) },
      }),
      row(says('businesPriSetting'), images.icnGroupPrivacy, {
        choice: {
          ...ofBusiness('privacyType', 'businessJoinType'),
          options: groupJoinOptions,
          question: privacyQuestion('sureWantToChangeBusinessSetting'),
        },
      }),
      row(says('newsFeedSetting'), images.newsIcon, {
        choice: { ...ofBusiness('feedType', 'postPermissionType'), options: postPermissionOptions },
      }),
      manageRoles('ManageRolesBusiness', { needs: access.admin, isHidden: true }),
    ],
  },
  parish: {
    refusal: 'restrictParishSettings',
    subtitle: says('CATHOLICCHURCH'),
    load: id => request('getParishSetting', { via: 'get', query: { id }, latest: true }),
    rows: [
      row(says('edit'), images.icnEdit, {
        needs: access.admin,
        opens: { route: 'EditParish', params: parishData => ({ id: parishData._id, parishData }) },
      }),
      row(says('veryfiedUser'), images.userIcon, {
        opens: {
          route: 'VerifiedParishMemberList',
          params: parishData => ({ id: parishData._id, parishData, action: 'users' }),
        },
      }),
      manageRoles('ManageRolesParish', { needs: access.admin, isHidden: true }),
      row(says('newsFeedSetting'), images.newsIcon, {
        choice: {
          field: 'newsFeedSetting',
          options: ParishSettingOptions.newsFeedSetting,
          save: (id, status) =>
            request('parishSetting', {
              method: 'PUT',
              body: { id, status, key: 'newsFeedSetting' },
              ok: saved,
            }),
        },
      }),
    ],
  },
}
