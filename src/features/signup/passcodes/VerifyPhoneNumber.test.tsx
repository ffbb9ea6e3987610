import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { AppStore } from '../../../store/AppStore'
import { currentNotices } from '../../../utils/notices'
import { VerifyPhoneNumber } from './VerifyPhoneNumber'

jest.mock('../../../utils/hooks', () => ({
  ...jest.requireActual('../../../utils/hooks'),
  useHardwareBack: () => {},
}))
jest.useFakeTimers()

const toPhone = 1
const toAddress = 2
const passcode = (type: number, minutes: number) => ({
  type,
  expirationDate: new Date(Date.now() + minutes * 60_000).toISOString(),
})
const state = { email: ' ann@example.com ', username: '@ann ', password: ' lamp ', firstname: 'Ann' }

const open = (data: object) => {
  const params = { phoneNumber: '+1 201', email: state.email, fullName: 'Ann', signup: true, state, data }
  render(
    <Provider store={AppStore().store}>
      <VerifyPhoneNumber
        navigation={{} as any}
        route={{ key: 'k', name: 'VerifyPhoneNumber', params: params as any }}
      />
    </Provider>,
  )
  type()
}
const type = (code = '123456') => fireEvent.changeText(screen.getByLabelText(/verification code/), code)
/** Presses a button; what it sends is answered with `reply`. */
const press = async (button: string, reply: object = { code: 400, msg: 'Wrong code' }) => {
  global.fetch = jest.fn(async () => ({ json: async () => reply }) as Response)
  await act(async () => fireEvent.press(screen.getByText(button)))
  return (global.fetch as jest.Mock).mock.calls.map(([, { body }]) => JSON.parse(body))
}

test('the newest passcode decides what the sign-up proves', async () => {
  open(passcode(toPhone, 5))
  const [first] = await press('Verify')
  expect(first).toMatchObject({
    ...{ email: 'ann@example.com', username: '@ann', password: ' lamp ', passcode: '123456' },
    isPhoneVerify: true,
  })
  expect(first).not.toHaveProperty('isEmailVerify')
  expect(currentNotices().toast).toBe('Wrong code')

  await press('Request new code', { code: 200, data: passcode(toAddress, 5) })
  expect(screen.getByText(/we sent to your email/)).toBeTruthy()
  type()
  const [second] = await press('Verify')
  expect(second).toMatchObject({ isEmailVerify: true })
  expect(second).not.toHaveProperty('isPhoneVerify')
})

test('a new passcode that is typed before its request is answered stays', async () => {
  open(passcode(toPhone, 5))
  let answer = (_reply: object) => {}
  global.fetch = jest.fn(
    () => new Promise(resolve => (answer = reply => resolve({ json: async () => reply }))),
  ) as any
  await act(async () => fireEvent.press(screen.getByText('Request new code')))
  type('654321')
  await act(async () => answer({ code: 200, data: passcode(toPhone, 6) }))
  expect(await press('Verify')).toMatchObject([{ passcode: '654321' }])
})

test('a passcode that has expired is not sent, and a new one can be had once a minute', async () => {
  open(passcode(toPhone, 5))
  await act(async () => jest.advanceTimersByTime(6 * 60_000))
  expect(await press('Verify')).toEqual([])
  expect(currentNotices().toast).toBe('Code already expired')

  expect(await press('Request new code')).toHaveLength(1)
  expect(await press('Request new code')).toEqual([])
  await act(async () => jest.advanceTimersByTime(60_000))
  expect(await press('Request new code')).toHaveLength(1)
})

test('whom no message reaches has the code sent to the address, and each new one as well', async () => {
  open(passcode(toPhone, 5))
  const reply = { code: 200, data: passcode(toAddress, 5) }
  const [first] = await press('Send the code by email', reply)
  expect(screen.getByText(/we sent to your email/)).toBeTruthy()
  await act(async () => jest.advanceTimersByTime(60_000))
  const [second] = await press('Request new code', reply)
  expect([first.phoneNumber, second.phoneNumber]).toEqual(['', ''])
})

test('a device whose clock is ahead keeps nobody out', async () => {
  open(passcode(toPhone, -30))
  expect(await press('Verify')).toHaveLength(1)
})
