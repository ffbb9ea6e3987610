import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Opening } from '../../src/features/shell/Opening'

export const see = <Found,>(find: () => Found, timeout = 40_000) => waitFor(find, { timeout })
export const press = async (name: string | RegExp) =>
  fireEvent.press(await see(() => screen.getAllByRole('button', { name })[0]))

/** The app, from its start to the feed of a member who signs in. */
export const signedIn = async () => {
  // The app draws when it wants to, as on a phone.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })
  const app = render(<Opening />)
  // The app is read now, which takes a while where it has not been compiled before.
  const name = await see(() => screen.getByPlaceholderText(/^Username/), 120_000)
  fireEvent.changeText(name, 'maria@pewfold.example')
  fireEvent.changeText(screen.getByPlaceholderText('Password'), 'welcome123')
  await press('Sign In')
  await press('CONTINUE')
  await see(() => screen.getAllByText(/Comments/))
  return app
}
