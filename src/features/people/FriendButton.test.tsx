import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { addPerson } from '../../../server/people'
import { createWorld } from '../../../server/world'
import { AppStore } from '../../store/AppStore'
import { signInTo } from '../../testing/localServer'
import { toast, toastError } from '../../utils/notices'
import { FriendButton } from './FriendButton'

jest.mock('../../components/Icon', () => ({ Icon: () => null }))
jest.mock('../../utils/notices', () => ({
  ...jest.requireActual('../../utils/notices'),
  toast: jest.fn(),
  toastError: jest.fn(),
}))

const meet = () => {
  const world = createWorld()
  const [me, ann, ben] = ['Me', 'Ann', 'Ben'].map(firstName =>
    addPerson(world, { email: '', firstName, lastName: '', username: `@${firstName}` }),
  )
  signInTo(world, me._id)
  return { ann, ben }
}

test('who was asked first still waits when the answer for the next one is there', async () => {
  const { ann, ben } = meet()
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

test('a request counts as sent when only its answer got lost', async () => {
  const { ann } = meet()
  const { fetch } = globalThis
  globalThis.fetch = async (address, options) => {
    const answer = await fetch(address, options)
    if (String(address).endsWith('/friendRequest')) throw new Error('The connection was lost')
    return answer
  }
  render(
    <Provider store={AppStore().store}>
      <FriendButton person={ann} />
    </Provider>,
  )
  fireEvent.press(screen.getByRole('button', { name: 'Add friend Ann' }))
  await waitFor(() => expect(toast).toHaveBeenCalledWith('Friend request has been successfully sent'))
  expect(toastError).not.toHaveBeenCalled()
})
