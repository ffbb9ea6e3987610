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
import { pageMedia } from '../../pageMediaActions'
import { AddNews } from './AddNews'
import { pageNewsLists } from './pageNews'

const { Navigator, Screen } = createStackNavigator() as any
const { store } = AppStore()

const pages = {
  group: {
    id: 'soup-kitchen',
    admin: 'maria',
    select: put('GROUP_SELECTED', { group_id: 'soup-kitchen' }),
    list: pageNewsLists.GroupNewsCategory,
  },
  parish: {
    id: 'st-brigid',
    admin: 'thomas',
    select: put('SELECT_PARISH_FROM_DETAIL', 'st-brigid'),
    list: pageNewsLists.ParishNews,
  },
}

/** The articles or videos of a category, with their form, as those who run the page see them. */
const open = async (kind: keyof typeof pages, category: string, isNews: boolean) => {
  const { id, admin, select, list } = pages[kind]
  const world = createWorld()
  seed(world)
  signInTo(world, admin)
  store.dispatch(select)
  await store.dispatch(loadPage(kind, id))
  store.dispatch(pageMedia[kind].actions.selectedNewsCategory(category, id))
  const container = createNavigationContainerRef<any>()
  jest
    .spyOn(NavigationService, 'navigate')
    .mockImplementation((key: string, params?: object) => container.navigate(key, params))
  render(
    <Provider store={store}>
      <NavigationContainer ref={container}>
        <Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Screen name="List" component={list} initialParams={{ isNews }} />
          <Screen name="AddNews" component={AddNews} />
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
  return world
}
const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)))
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text)

test.each([
  { kind: 'group', category: 'kitchen-news', title: 'A bakery that pays it forward' },
  { kind: 'parish', category: 'brigid-news', title: 'The bells ring again' },
] as const)(
  'an article of a $kind is changed in its form, and deleted after a question',
  async ({ kind, category, title }) => {
    const world = await open(kind, category, true)
    await screen.findByText(title)
    fireEvent.press(screen.getByLabelText(`Edit ${title}`))
    expect(screen.getByLabelText('Credit').props.value).toBe('River City Courier')
    type('Credit', 'Quiet Pages')
    await act(async () => type('Title', 'Bread for all'))
    await press('UPDATE')
    expect(await screen.findByText('Bread for all')).toBeTruthy()
    expect(screen.getByText('Quiet Pages')).toBeTruthy()
    expect(screen.queryByText(title)).toBeNull()

    fireEvent.press(screen.getByLabelText('Delete Bread for all'))
    await act(async () => currentNotices().dialogs.at(-1)?.buttons?.[1].onPress?.())
    expect(screen.queryByText('Bread for all')).toBeNull()
    expect(world.contents.some(({ newsTitle }) => newsTitle === 'Bread for all')).toBe(false)
  },
)

test('a video needs a link that can be played, and then stands in its list', async () => {
  const world = await open('group', 'kitchen-lessons', false)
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
