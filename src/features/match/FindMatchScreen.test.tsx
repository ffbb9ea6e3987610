import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { applyMiddleware, legacy_createStore as createStore } from 'redux'
import { thunk } from 'redux-thunk'
import { addPerson } from '../../../server/people'
import { createWorld } from '../../../server/world'
import { ApiEndpoints } from '../../network/ApiEndpoints'
import { AppSingleToken } from '../../session/AppSingleToken'
import { signInTo } from '../../testing/localServer'
import { toast, toastError } from '../../utils/notices'
import { FindMatchScreen } from './FindMatchScreen'

jest.mock('../../components/Icon', () => ({ Icon: () => null }))
jest.mock('../../utils/notices', () => ({
  ...jest.requireActual('../../utils/notices'),
  toast: jest.fn(),
  toastError: jest.fn(),
}))
jest.mock('../../utils/motion', () => ({ isMotionReduced: () => true }))

test('deals singles, tells of a match, and takes back what got lost', async () => {
  const world = createWorld()
  const [me, ann, ben] = ['Me', 'Ann', 'Ben', 'Cal'].map((firstName, i) =>
    Object.assign(addPerson(world, { email: '', firstName, lastName: '', username: `@${firstName}` }), {
      gender: i ? 2 : 1,
      relationStatus: 1,
      showProfileMatch: true,
    }),
  )
  world.ties.set(ann._id, 'likes', me._id)
  signInTo(world, me._id)
  AppSingleToken.gender = 1
  render(
    <Provider store={createStore(() => ({}), applyMiddleware(thunk))}>
      <FindMatchScreen />
    </Provider>,
  )
  fireEvent.press(await screen.findByRole('button', { name: 'Like Ann' }))
  await waitFor(() => expect(toast).toHaveBeenCalledWith('You have found new match'))
  await waitFor(() => expect(screen.queryByText('Ann')).toBeNull())

  const { fetch } = globalThis
  let lose = () => {}
  const lost = new Promise<Response>((_, reject) => {
    lose = () => reject(new Error('No network'))
  })
  globalThis.fetch = (url, options) => (url === ApiEndpoints.leftSwipe ? lost : fetch(url, options))
  fireEvent.press(screen.getByRole('button', { name: 'Skip Ben' }))
  await waitFor(() => expect(screen.queryByText('Ben')).not.toBeOnTheScreen())
  lose()
  await waitFor(() => expect(toastError).toHaveBeenCalled())
  globalThis.fetch = fetch
  // Ben comes back below the card that the finger may be on.
  fireEvent.press(screen.getByRole('button', { name: 'Skip Cal' }))
  fireEvent.press(await screen.findByRole('button', { name: 'Skip Ben' }))
  await screen.findByText('There is no more match found')
  expect(world.ties.has(me._id, 'passes', ben._id)).toBe(true)
})
