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
  const before = await permissions.status(kind)
  if (before === 'authorized') return true
  // Android goes on to call refused what its settings let the app ask for again.
  const isGiven = (await permissions.request(kind)) === 'authorized'
  if (!isGiven && before !== 'undetermined') askForSettings(text, title)
  return isGiven
}
