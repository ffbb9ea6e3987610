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
  ['denied', undefined, false],
  ['restricted', undefined, false],
] as const)('a permission that is %s and then %s', async (status, answer, isGiven) => {
  jest.spyOn(permissions, 'status').mockResolvedValue(status)
  const request = jest.spyOn(permissions, 'request').mockClear()
  if (answer) request.mockResolvedValue(answer)

  expect(await askPermission('photo', 'Please allow it')).toBe(isGiven)
  expect(request).toHaveBeenCalledTimes(answer ? 1 : 0)

  const [dialog] = currentNotices().dialogs
  closeDialog()
  if (answer || isGiven) return expect(dialog).toBeUndefined()
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue()
  dialog.buttons?.find(({ text }) => text === Strings.settingsBtn)?.onPress?.()
  expect(openSettings).toHaveBeenCalled()
})
