import { Linking } from 'react-native'
import { Strings } from '../localization/Strings'
import { permissions } from '../platform/permissions'
import { closeDialog, currentNotices } from '../utils/notices'
import { askPermission } from './askPermission'

test.each([
  ['authorized', undefined, true],
  ['undetermined', 'authorized', true],
  // Who has just said no is not asked twice.
  ['undetermined', 'denied', false],
  ['denied', 'denied', false],
  // Somebody has come back from the settings, where the app may ask again.
  ['denied', 'authorized', true],
  ['restricted', 'restricted', false],
] as const)('a permission that is %s and then %s', async (status, answer, isGiven) => {
  jest.spyOn(permissions, 'status').mockResolvedValue(status)
  if (answer) jest.spyOn(permissions, 'request').mockResolvedValue(answer)

  expect(await askPermission('photo', 'Please allow it')).toBe(isGiven)

  const [dialog] = currentNotices().dialogs
  closeDialog()
  if (isGiven || status === 'undetermined') return expect(dialog).toBeUndefined()
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue()
  dialog.buttons?.find(({ text }) => text === Strings.settingsBtn)?.onPress?.()
  expect(openSettings).toHaveBeenCalled()
})
