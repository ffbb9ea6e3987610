import type { IconName } from '../../../components/Icon'
import { option } from '../../../settings/options'

/** How people join. */
export const groupJoinTypes = { public: 1, invite: 2, manual: 3 } as const
/** Who may add events. */
export const groupAddTypes = { everyOne: 1, adminOnly: 2 } as const
/** Which pages and people around the page are shown. */
export const displayTypes = { all: 1, verifiedOnly: 2 } as const
/** Who may post on the page. */
export const postPermissionTypes = { everyone: 1, verifiedUsersOnly: 2, adminOnly: 3 } as const
/** Who handles the gifts. */
export const defaultPortalTypes = { noDefault: 0, stripe: 1, wepay: 2 } as const
/** What WePay must be allowed to do before a page can take gifts by it. */
export const defaultWePayTypes = {
  manageAccounts: 1,
  collectPayments: 2,
  viewUser: 3,
  preapprovePayments: 4,
  sendMoney: 5,
  canadianMerchant: 6,
  terms: 7,
} as const

export const groupJoinOptions = [
  option(groupJoinTypes.public, 'openToPublic', 'globe-outline'),
  option(groupJoinTypes.manual, 'manuallyAprove', 'hand-left-outline'),
  option(groupJoinTypes.invite, 'inviteOnly', 'person-add-outline'),
]
export const groupEventOptions = [
  option(groupAddTypes.everyOne, 'anyOneCanAddEvent', 'calendar-outline'),
  option(groupAddTypes.adminOnly, 'onlyAdminCanAddEvent', 'calendar-number-outline'),
]
export const displayOptions = [
  option(displayTypes.all, 'displayAll', 'grid-outline'),
  option(displayTypes.verifiedOnly, 'displayVerified', 'checkmark-circle-outline'),
]
export const postPermissionOptions = [
  option(postPermissionTypes.everyone, 'allowEveryone', 'globe-outline'),
  option(postPermissionTypes.verifiedUsersOnly, 'allowVerified', 'checkmark-circle-outline'),
  option(postPermissionTypes.adminOnly, 'allowAdmin', 'shield-checkmark-outline'),
]
export const defaultPortalOptions = [
  option(defaultPortalTypes.noDefault, 'NoDefaultSet', 'cash-outline'),
  option(defaultPortalTypes.stripe, 'SetDefaultToStripe', 'card-outline'),
  option(defaultPortalTypes.wepay, 'SetDefaultToWePay', 'card-outline'),
]

export const defaultWePayOptions = [
  option(defaultWePayTypes.manageAccounts, 'wePayManageAccounts', 'card-outline'),
  option(defaultWePayTypes.collectPayments, 'wePayCollectPayments', 'card-outline'),
  option(defaultWePayTypes.viewUser, 'wePayViewUser', 'card-outline'),
  option(defaultWePayTypes.preapprovePayments, 'wePayPreapprovePayments', 'card-outline'),
  option(defaultWePayTypes.sendMoney, 'wePaySendMoney', 'card-outline'),
  option(defaultWePayTypes.canadianMerchant, 'wePayCanadianMerchant', 'card-outline'),
  option(defaultWePayTypes.terms, 'termsCondition', 'card-outline'),
]
/** Those that a page must grant: one of them concerns Canadian accounts alone. */
export const wePayOptionsFor = (country?: string) =>
  defaultWePayOptions.filter(
    ({ value }) => value !== defaultWePayTypes.canadianMerchant || country === 'Canada',
  )

/** The pictures of the settings menus. */
export const images = {
  icnEdit: 'create-outline',
  icnEditGivePortal: 'card-outline',
  panelIcon: 'desktop-outline',
  userIcon: 'checkmark-circle-outline',
  groupIcon: 'checkmark-done-circle-outline',
  displayIcon: 'eye-outline',
  coadminIcon: 'people-circle-outline',
  newsIcon: 'newspaper-outline',
  linkedGroupIcon: 'git-network-outline',
  icnGroupPrivacy: 'lock-closed-outline',
  everyOneEvent: 'calendar-outline',
} satisfies Record<string, IconName>
