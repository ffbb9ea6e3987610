import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, fireEvent, render, screen, within } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { Modal, View } from 'react-native'
import { Provider } from 'react-redux'
import { seed } from '../../../../server/seed/seed'
import { createWorld, type World } from '../../../../server/world'
import { pickVideo } from '../../../device/pickVideo'
import { sendFile } from '../../../platform/sendFile'
import { AppStore } from '../../../store/AppStore'
import { signInTo } from '../../../testing/localServer'
import { currentNotices } from '../../../utils/notices'
import { categoryTrees } from './categoryTrees'
import { AddParishMedia } from './videoForms'
import { saveWithFile } from './videoUploads'
import { waitingVideosOf } from './WaitingVideos'

// Rows have no height here: the list is always at its end and goes on by itself.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({ x: 0, y: 0, width: 400, height: 900 }),
}))
jest.mock('../../../platform/sendFile')
jest.mock('../../../device/pickVideo')
const { Navigator, Screen } = createStackNavigator() as any
const { store } = AppStore()

let world: World
beforeEach(() => {
  world = createWorld()
  seed(world)
  signInTo(world, 'maria')
})
const saved = (title: string) => world.contents.filter(({ videoTitle }) => videoTitle === title)
const press = (name: string | RegExp) => act(async () => fireEvent.press(screen.getByText(name)))

test('videos outlive their forms: each is saved once, with its own file, also after a lost save', async () => {
  const arrive: Record<string, (url: string) => Promise<void>> = {}
  jest.mocked(sendFile).mockImplementation(
    (_url, { uri }) =>
      new Promise(resolve => {
        arrive[uri] = url =>
          act(async () =>
            resolve({ status: 200, body: JSON.stringify({ code: 200, response: { url, previewUrl: '' } }) }),
          )
      }),
  )
  render(<Provider store={store}>{waitingVideosOf('kitchen-lessons')}</Provider>)
  const add = (videoTitle: string, file: string) =>
    act(async () => {
      const record = { group_id: 'soup-kitchen', videoCategory: 'kitchen-lessons', videoThumb: 'still' }
      await store.dispatch(saveWithFile({ ...record, videoTitle }, file))
    })
  await add('Bread', 'one.mp4')
  await add('Salt', 'two.mp4')
  expect(screen.getAllByText('0 %')).toHaveLength(2)

  await arrive['two.mp4']('https://v.example/salt')
  expect(screen.queryByText('Salt')).toBeNull()
  // The server takes the next one, but its answer gets lost.
  const answer = global.fetch
  global.fetch = async (...call) => {
    await answer(...call)
    throw new Error('lost')
  }
  await arrive['one.mp4']('https://v.example/bread')
  global.fetch = answer
  await press('Try Again')
  expect(screen.queryByText('Bread')).toBeNull()
  expect([...saved('Salt'), ...saved('Bread')]).toMatchObject([
    { videoUrl: 'https://v.example/salt', videoThumb: 'still' },
    { videoUrl: 'https://v.example/bread' },
  ])
  expect(sendFile).toHaveBeenCalledTimes(2)
})

test('two pages show their own categories, and a deletion on one leaves the other alone', async () => {
  const Tree = categoryTrees.GroupMediaCategory
  const other = world.group.find(({ _id }) => _id !== 'soup-kitchen')!
  const [lessons] = world.contents.filter(({ _id }) => _id === 'kitchen-lessons')
  world.contents.push({ ...lessons, _id: 'others', on: other._id, name: 'Of the others' })
  const pages = ['soup-kitchen', other._id]
  render(
    <Provider store={store}>
      {pages.map(groupId => (
        <View key={groupId} testID={groupId}>
          <Tree navigation={{} as never} route={{ key: groupId, name: '', params: { groupId } }} />
        </View>
      ))}
    </Provider>,
  )
  await screen.findByText('Of the others')
  const on = (page: string) => within(screen.getByTestId(page))
  expect(on(other._id).queryByText('Cooking for a hundred')).toBeNull()

  fireEvent.press(on('soup-kitchen').getByLabelText('Delete Cooking for a hundred'))
  const [{ text, buttons }] = currentNotices().dialogs
  expect(text).toMatch(/^In this category 2 media .* "Cooking for a hundred"\?$/)
  await act(async () => buttons?.find(({ text }) => text === 'YES')?.onPress?.())
  expect(on('soup-kitchen').queryByText('Cooking for a hundred')).toBeNull()
  expect(on('soup-kitchen').getByText('Our evenings')).toBeTruthy()
  expect(on(other._id).getByText('Of the others')).toBeTruthy()
})

test.each([
  ['video of a category', 'How to stir forty litres', 25, { page: 'Other', catId: 'kitchen-lessons' }],
  ['category of a level', 'Cooking for a hundred', 13, {}],
] as const)('every %s is reached, however many there are', async (_what, title, count, level) => {
  const held = world.contents.find(one => [one.videoTitle, one.name].includes(title))!
  for (let i = 0; i < 25; i++) {
    const name = `Number ${i}`
    // Those of another level stand between them.
    const parent_id = i % 2 ? 'kitchen-evenings' : undefined
    world.contents.push({ ...held, _id: name, at: held.at - i, name, videoTitle: name, parent_id })
  }
  const Tree = categoryTrees.GroupMediaCategory
  const params = { groupId: 'soup-kitchen', ...level }
  render(
    <Provider store={store}>
      <Tree navigation={{} as never} route={{ key: title, name: '', params }} />
    </Provider>,
  )
  expect(await screen.findByText('Number 24')).toBeTruthy()
  expect(screen.getAllByText(/^Number/)).toHaveLength(count)
})

test('a video fills the form of a parish, which saves it on Add only, and under no wrong address', async () => {
  const url = 'http://localhost/candles.mp4'
  const response = { url, previewUrl: 'https://v.example/still.jpg' }
  jest.mocked(sendFile).mockResolvedValue({ status: 200, body: JSON.stringify({ code: 200, response }) })
  jest.mocked(pickVideo).mockResolvedValue({ uri: 'file', name: 'candles', length: 1, width: 1, height: 1 })
  const Form = AddParishMedia as ComponentType<any>
  render(
    <Provider store={store}>
      <NavigationContainer initialState={{ index: 1, routes: [{ name: 'Below' }, { name: 'Form' }] }}>
        <Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Screen name="Below">{() => null}</Screen>
          <Screen name="Form">
            {() => <Form route={{ params: { id: 'st-brigid', parent_id: 'brigid-homilies' } }} />}
          </Screen>
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
  await press('UPLOAD VIDEO')
  const [sheet] = screen.UNSAFE_getAllByType(Modal).filter(({ props }) => props.visible)
  await press('Choose from Gallery')
  await act(async () => sheet.props.onDismiss())
  const address = () => screen.getByLabelText('Add Video Url')
  expect([screen.getByLabelText('Title').props.value, address().props.value]).toEqual(['candles', url])
  fireEvent.changeText(screen.getByLabelText('Description'), 'By night')

  fireEvent.changeText(address(), 'nowhere')
  await press('ADD')
  expect(screen.getByRole('alert')).toHaveTextContent('Please enter valid website url.')
  expect(saved('candles')).toEqual([])
  fireEvent.changeText(address(), 'vimeo.com/480100203')
  await press('ADD')
  expect(saved('candles')).toMatchObject([
    { on: 'st-brigid', videoUrl: 'http://vimeo.com/480100203', videoThumb: response.previewUrl },
  ])
})
