import { Strings } from '../localization/Strings'
import { askPermission } from './askPermission'
import { isPlatformIOS } from './layout'
import { log } from './log'
import { permissions } from './platform/permissions'
import type { PermissionKind, PermissionStatus } from './platform/permissions/types'

/** The status word on iOS, elsewhere whether the permission is given. */
type Callback = (answer: PermissionStatus | boolean) => void

const check = (kind: PermissionKind, callback: Callback) =>
  permissions.status(kind).then(
    status => callback(isPlatformIOS ? status : status === 'authorized'),
    error => log('A permission could not be read', error),
  )

export const PermissionHelper = {
  CheckLocationPermission: (callback: Callback) => check('location', callback),
  CheckNotificationPermission: (callback: Callback) =>
    isPlatformIOS ? check('notification', callback) : callback(true),
  /** Whether the app may use the location, after asking the user. */
  _requestLocationPermission: () => askPermission('location', Strings.settingsMsgLoc),
}
