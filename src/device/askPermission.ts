import { Strings } from '../localization/Strings'
import { permissions } from '../platform/permissions'
import type { PermissionKind } from '../platform/permissions/types'
import { openSettingsPage } from '../platform/settingsPage'
import { showDialog } from '../utils/notices'

/** Tells the user that only the system settings can give a permission now, and leads there. */
export const askForSettings = (text: string, title?: string) =>
  showDialog({
    title,
    text,
    buttons: openSettingsPage && [
      { text: Strings.settingsBtn, onPress: openSettingsPage },
      { text: Strings.cancelBtn },
    ],
  })

/**
 * Whether the app may use something of the phone. The system asks the user if it still can; a permission
 * refused for good brings the way to the settings, with `text`.
 */
export const askPermission = async (kind: PermissionKind, text: string, title?: string) => {
  let status = await permissions.status(kind)
  if (status === 'undetermined') status = await permissions.request(kind)
  else if (status !== 'authorized') askForSettings(text, title)
  return status === 'authorized'
}
