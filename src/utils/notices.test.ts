import { currentNotices, toast } from './notices'

jest.mock('./AppConstants', () => ({ isAndroid: true }))

test('what is too long for a toast of Android is told in a dialog, and once', () => {
  const text = 'long words '.repeat(8)
  toast(text)
  toast(text)
  expect(currentNotices()).toMatchObject({ dialogs: [{ text }] })
  expect(currentNotices().toast).toBeUndefined()
})
