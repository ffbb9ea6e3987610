import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { AppStore } from '../../../store/AppStore'
import { AppEventBus } from '../../../utils/AppEventBus'
import { currentNotices } from '../../../utils/notices'
import { AddPassword } from './AddPassword'

jest.useFakeTimers()

const goBack = jest.fn()
const open = (passwordExists: boolean) =>
  render(
    <Provider store={AppStore().store}>
      <AddPassword
        navigation={{ goBack } as any}
        route={{ key: 'k', name: 'AddPassword', params: { passwordExists } }}
      />
    </Provider>,
  )
const type = (name: string, text: string) => fireEvent.changeText(screen.getByLabelText(name), text)
const save = async (reply: object) => {
  global.fetch = jest.fn(async () => ({ json: async () => reply }) as Response)
  await act(async () => fireEvent.press(screen.getByText('Save Changes')))
}
const sent = () => {
  const [url, { method, body }] = (global.fetch as jest.Mock).mock.lastCall
  return [method, url.split('/').pop(), JSON.parse(body)]
}

beforeEach(() => {
  goBack.mockClear()
  AppSingleToken.accessToken = 'token'
})

test('a change needs the current password, and a refusal keeps the user and the texts', async () => {
  open(true)
  type('New password', 'candles')
  type('Confirm new password', 'candles')
  await save({ code: 200 })
  expect(global.fetch).not.toHaveBeenCalled()

  type('Current password', 'welcome')
  await save({ code: 401, msg: 'The current password is not right.' })
  const body = { oldPassword: 'welcome', password: 'candles', mark: expect.any(String) }
  expect(sent()).toEqual(['PUT', 'changePassword', body])
  expect(currentNotices().toast).toBe('The current password is not right.')
  expect(AppSingleToken.accessToken).toBe('token')
  expect(screen.getByLabelText('Current password').props.value).toBe('welcome')
  expect(goBack).not.toHaveBeenCalled()

  await save({ code: 200 })
  expect(goBack).toHaveBeenCalledWith()
})

test('a first password closes the settings too and tells them', async () => {
  const heard = jest.fn()
  const handle = AppEventBus.addEventListener('passwordChecker', heard)
  open(false)
  expect(screen.queryByLabelText('Current password')).toBeNull()
  type('New password', 'candles')
  type('Confirm new password', 'candles')
  await save({ code: 200, response: { nModified: 0 } })
  expect(currentNotices().toast).toBe('Please try again')
  expect(goBack).not.toHaveBeenCalled()

  await save({ code: 200, response: { nModified: 1 } })
  expect(sent()).toEqual(['POST', 'addPassword', { password: 'candles', mark: expect.any(String) }])
  expect(goBack).toHaveBeenCalledWith(2)
  expect(heard).toHaveBeenCalledTimes(1)
  AppEventBus.removeEventListener(handle)
})
