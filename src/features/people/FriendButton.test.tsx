import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { addPerson } from '../../../server/people'
import { createWorld } from '../../../server/world'
import { AppStore } from '../../store/AppStore'
import { signInTo } from '../../testing/localServer'
import { FriendButton } from './FriendButton'

jest.mock('../../components/Icon', () => ({ Icon: () => null }))
jest.mock('../../utils/notices', () => ({
  ...jest.requireActual('../../utils/notices'),
  toast: jest.fn(),
  toastError: jest.fn(),
}))

test('who was asked first still waits when the answer for the next one is there', async () => {
  const world = createWorld()
  const [me, ann, ben] = ['Me', 'Ann', 'Ben'].map(firstName =>
    addPerson(world, { email: '', firstName, lastName: '', username: `@${firstName}` }),
  )
  signInTo(world, me._id)
  const { fetch } = globalThis
  globalThis.fetch = (address, options) =>
    String(options?.body).includes(ann._id) ? new Promise(() => {}) : fetch(address, options)
  render(
    <Provider store={AppStore().store}>
      <FriendButton person={ann} />
      <FriendButton person={ben} />
    </Provider>,
  )
  fireEvent.press(screen.getByRole('button', { name: 'Add friend Ann' }))
  fireEvent.press(screen.getByRole('button', { name: 'Add friend Ben' }))
  // The row itself hears of the new state from its list.
  await screen.findByRole('button', { name: 'Add friend Ben', busy: false })
  expect(screen.getByRole('button', { name: 'Add friend Ann' })).toBeBusy()
})
