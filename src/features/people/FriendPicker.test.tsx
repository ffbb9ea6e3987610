import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { applyMiddleware, legacy_createStore as createStore } from 'redux'
import { thunk } from 'redux-thunk'
import { addPerson } from '../../../server/people'
import { createWorld } from '../../../server/world'
import { signInTo } from '../../testing/localServer'
import { FriendPicker } from './FriendPicker'

jest.mock('../../components/Icon', () => ({ Icon: () => null }))

test('hands over the friends that are ticked, once something was changed', async () => {
  const world = createWorld()
  const [me, ann, ben] = ['Me', 'Ann', 'Ben'].map(firstName =>
    addPerson(world, { email: '', firstName, lastName: '', username: `@${firstName}` }),
  )
  for (const friend of [ann, ben]) world.ties.set(me._id, 'friend', friend._id)
  signInTo(world, me._id)
  const choose = jest.fn()
  render(
    <Provider store={createStore(() => ({}), applyMiddleware(thunk))}>
      <FriendPicker coshostSelected={choose} selectedEventCohost={[ben._id]} />
    </Provider>,
  )
  const tick = await screen.findByRole('checkbox', { name: 'Ann' })
  fireEvent.press(screen.getByText('SELECT'))
  expect(choose).not.toHaveBeenCalled()
  fireEvent.press(tick)
  fireEvent.press(screen.getByText('SELECT'))
  expect(choose).toHaveBeenCalledWith([ann._id, ben._id])
})
