import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Opening } from '../../src/features/shell/Opening'
import { Strings } from '../../src/localization/Strings'

const see = <Found,>(find: () => Found, timeout = 40_000) => waitFor(find, { timeout })
const press = async (name: string | RegExp) =>
  fireEvent.press(await see(() => screen.getAllByRole('button', { name })[0]))

test('a member signs in on a phone and likes a post and writes to a friend', async () => {
  // The app draws when it wants to, as on a phone.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })
  const app = render(<Opening />)
  // The app is read now, which takes a while where it has not been compiled before.
  const name = await see(() => screen.getByPlaceholderText(/^Username/), 120_000)
  fireEvent.changeText(name, 'maria@pewfold.example')
  fireEvent.changeText(screen.getByPlaceholderText('Password'), 'welcome123')
  await press('Sign In')
  await press('CONTINUE')
  await press(/8 Likes/)
  await see(() => screen.getByText('9 Likes'))

  await press(/^Chat/)
  await press(/Never mind, I can hear it from here/)
  fireEvent.changeText(await see(() => screen.getByLabelText('Write a message')), 'On my way.')
  await press('Send')
  await see(() => screen.getByText('On my way.'))
  await see(() => expect(screen.queryByText(Strings.sending)).toBeNull())
  app.unmount()
}, 240_000)
