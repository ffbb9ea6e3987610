import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Opening } from '../../src/features/shell/Opening'

// Where nothing has been compiled before, a screen of a busy machine takes its time. What hangs still ends.
jest.setTimeout(600_000)
export const see = <Found,>(find: () => Found) => waitFor(find, { timeout: 200_000 })
export const press = async (name: string | RegExp) =>
  fireEvent.press(await see(() => screen.getAllByRole('button', { name })[0]))

/** The app, from its start to the feed of a member who signs in. */
export const signedIn = async () => {
  // The app draws when it wants to, as on a phone.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })
  const app = render(<Opening />)
  const name = await see(() => screen.getByPlaceholderText(/^Username/))
  fireEvent.changeText(name, 'maria@pewfold.example')
  fireEvent.changeText(screen.getByPlaceholderText('Password'), 'welcome123')
  await press('Sign In')
  await press('CONTINUE')
  await see(() => screen.getAllByText(/Comments/))
  return app
}
