import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { seed } from '../../../../../server/seed/seed'
import { createWorld } from '../../../../../server/world'
import { NavigationService } from '../../../../navigation/NavigationService'
import { loadPage } from '../../../../network/openPage'
import { AppStore } from '../../../../store/AppStore'
import { put } from '../../../../store/actions'
import { signInTo } from '../../../../testing/localServer'
import { currentNotices } from '../../../../utils/notices'
import { GroupPageMediaActions } from '../../pageMediaActions'
import { AddNews } from './AddNews'
import { pageNewsLists } from './pageNews'

const { Navigator, Screen } = createStackNavigator() as any
const { store } = AppStore()

/** The articles or videos of a category, with their form, as those who run the group see them. */
const open = async (category: string, isNews: boolean) => {
  const world = createWorld()
  seed(world)
  signInTo(world, 'maria')
  store.dispatch(put('GROUP_SELECTED', { group_id: 'soup-kitchen' }))
  await store.dispatch(loadPage('group', 'soup-kitchen'))
  store.dispatch(GroupPageMediaActions.selectedNewsCategory(category, 'soup-kitchen'))
  const container = createNavigationContainerRef<any>()
  jest
    .spyOn(NavigationService, 'navigate')
    .mockImplementation((key: string, params?: object) => container.navigate(key, params))
  render(
    <Provider store={store}>
      <NavigationContainer ref={container}>
        <Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Screen name="List" component={pageNewsLists.GroupNewsCategory} initialParams={{ isNews }} />
          <Screen name="AddNews" component={AddNews} />
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
  return world
}
const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)))
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text)

test('an article is changed in its form, and deleted after a question', async () => {
  const world = await open('kitchen-news', true)
  await screen.findByText('A bakery that pays it forward')
  fireEvent.press(screen.getByLabelText('Edit A bakery that pays it forward'))
  await act(async () => type('Title', 'Bread for all'))
  await press('UPDATE')
  expect(await screen.findByText('Bread for all')).toBeTruthy()
  expect(screen.queryByText('A bakery that pays it forward')).toBeNull()

  fireEvent.press(screen.getByLabelText('Delete Bread for all'))
  await act(async () => currentNotices().dialogs[0].buttons?.[1].onPress?.())
  expect(screen.queryByText('Bread for all')).toBeNull()
  expect(world.contents.some(({ newsTitle }) => newsTitle === 'Bread for all')).toBe(false)
})

test('a video needs a link that can be played, and then stands in its list', async () => {
  const world = await open('kitchen-lessons', false)
  await screen.findByText('How to stir forty litres')
  await press('ADD VIDEO')
  type('Add Video Url', 'https://www.youtube.com/@handle')
  type('Title', 'Salt')
  type('Description', 'How much of it')
  await act(async () => type('Credit', 'Maria'))
  await press('SAVE')
  expect(world.contents.some(({ videoTitle }) => videoTitle === 'Salt')).toBe(false)

  await act(async () => type('Add Video Url', 'youtu.be/dQw4w9WgXcQ'))
  await press('SAVE')
  expect(await screen.findByText('Salt')).toBeTruthy()
  expect(world.contents.filter(({ videoTitle }) => videoTitle === 'Salt')).toMatchObject([
    { videoUrl: 'http://youtu.be/dQw4w9WgXcQ', videoType: 'youtube', videoCategory: 'kitchen-lessons' },
  ])
})
