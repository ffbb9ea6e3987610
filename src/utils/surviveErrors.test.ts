import { Strings } from '../localization/Strings'
import { currentNotices } from './notices'
import { surviveErrors } from './surviveErrors'

test('an error that nobody catches is told, and does not end a released app', () => {
  const end = jest.fn()
  ErrorUtils.setGlobalHandler(end)
  Object.assign(globalThis, { __DEV__: false })
  surviveErrors()
  ErrorUtils.getGlobalHandler()(new Error('A press failed'), true)
  expect(end).not.toHaveBeenCalled()
  expect(currentNotices().toast).toBe(Strings.somethingWentWrong)
})
