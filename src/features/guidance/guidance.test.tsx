import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Provider } from 'react-redux'
import { addPerson } from '../../../server/people'
import { createWorld, type World } from '../../../server/world'
import { AppStore } from '../../store/AppStore'
import { signInTo } from '../../testing/localServer'
import { sendFriendRequest } from '../people/friendActions'
import { SpiritualDirectors } from './Directory'
import { Prayer } from './Prayer'
import type { PrayerRequest } from './records'

let world: World
const people = () =>
  ['Me', 'Ann', 'Ben'].map(firstName =>
    addPerson(world, { email: '', firstName, lastName: '', username: `@${firstName}` }),
  )
const open = (element: ReactElement) => render(<Provider store={AppStore().store}>{element}</Provider>)
const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })))

beforeEach(() => {
  world = createWorld()
})

test('a prayer counts only when the server has taken it, one that is gone leaves the list, and a new one shows at once', async () => {
  const [me, ann] = people()
  const written = { _id: 'p', at: 1, by: ann._id, isNameShow: false, prays: [ann._id] }
  world.prayers.push({ ...written, prayerDescription: 'For a knee' })
  signInTo(world, me._id)
  const navigate = jest.fn()
  const container = createNavigationContainerRef<any>()
  const { Navigator, Screen } = createStackNavigator() as any
  open(
    <NavigationContainer ref={container}>
      <Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Screen name="Prayer">
          {() => (
            <Prayer navigation={{ navigate } as never} route={{ key: '', name: 'Prayer', params: {} }} />
          )}
        </Screen>
        <Screen name="Form">{() => null}</Screen>
      </Navigator>
    </NavigationContainer>,
  )
  await screen.findByText('For a knee')
  await press("I'll Pray (1)")
  expect(screen.getByText('Prayed (2)')).toBeTruthy()

  // Somebody has taken it back meanwhile.
  world.prayers.length = 0
  await press('Prayed (2)')
  expect(screen.queryByText('For a knee')).toBeNull()

  await press('Request Prayer')
  const { createPrayer } = navigate.mock.calls[0][1]
  const mine: PrayerRequest = { _id: 'q', prayerDescription: 'For rain', userId: me._id }
  await act(async () => container.navigate('Form'))
  await act(async () => createPrayer(mine))
  global.fetch = () => new Promise(() => {})
  await act(async () => container.goBack())
  expect(screen.getByText('For rain')).toBeTruthy()
})

test('a director who is asked waits in both lists; a request for friendship is another matter', async () => {
  const [me, ann, ben] = people()
  ann.isDirector = true
  ben.isDirector = true
  signInTo(world, me._id)
  open(<SpiritualDirectors />)
  const asking = await screen.findAllByRole('button', { name: 'REQUEST Ann' })
  expect(asking).toHaveLength(2)
  await act(async () => fireEvent.press(asking[0]))
  expect(screen.getAllByText('Pending...')).toHaveLength(2)

  await act(async () => {
    await AppStore().store.dispatch(sendFriendRequest({ id: ben._id, status: 'send' }))
  })
  expect(screen.getAllByRole('button', { name: 'REQUEST Ben' })).toHaveLength(2)
})
