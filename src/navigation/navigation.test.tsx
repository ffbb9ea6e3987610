import type { NavigationState } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import { AppRoot } from './AppRoot'
import { NavigationService } from './NavigationService'
import type { RouteKey } from './navigators'
import { navigators } from './navigators'
import type { AppNavigation, ScreenProps } from './ScreenProps'

// Only the keys matter here: routes show the placeholder, or nothing and hand out what they move with.
const mockMoves: Record<string, AppNavigation> = {}
jest.mock('./screens', () => {
  const screen = ({ navigation, route }: ScreenProps) => {
    mockMoves[route.name] = navigation
    return null
  }
  const load = async () => screen
  return { screens: { Search: load, Chat: load, FeedDetail: load, AddParishNew: load } }
})
jest.mock('./startScreens', () => ({ startScreens: {} }))

const { navigate, navigateToStackAction: push, back } = NavigationService
const state = () => {
  const container = remember.mock.lastCall?.[0]
  return container?.getRootState() as NavigationState
}
const remember = jest.spyOn(NavigationService, 'setTopLevelNavigator')

/** The open keys, outermost first; the cards below the open one stand before it in brackets. */
const shown = (level: NavigationState = state()): string => {
  const route = level.routes[level.index]
  const below = level.type === 'stack' ? level.routes.slice(0, level.index).map(({ name }) => name) : []
  const name = `${below.length ? `[${below.join(' ')}] ` : ''}${route.name}`
  return route.state ? `${name} > ${shown(route.state as NavigationState)}` : name
}

/** Each navigator on the way is loaded when it first opens, one after the other. */
const settle = async () => {
  for (let i = 0; i < 12; i++) await new Promise(resolve => setTimeout(resolve))
}
const go = async (...steps: (() => void)[]) => {
  for (const step of steps)
    await act(async () => {
      step()
      await settle()
    })
}
const member = () => navigate('LandingStackWithModals', undefined, { key: 'LandingStack' })
const home = 'LandingStackWithModals > LandingStack > LandingScreens >'

beforeEach(async () => {
  render(<AppRoot />)
  await act(settle)
})
afterEach(() => act(settle))

test.each<[string, (() => void)[], string]>([
  ['starts on the splash', [], 'Splash'],
  [
    'a bare request for the member landing shows its first step',
    [() => navigate('LandingStackWithModals')],
    'LandingStackWithModals > LocationOptions',
  ],
  ['an inner request opens the landing page', [member], `${home} LandingPage > Home`],
  ['a key opens a card', [member, () => navigate('Search')], `${home} [LandingPage] Search`],
  [
    'the open card of a key is returned to',
    [member, () => navigate('Search'), () => navigate('Chat'), () => navigate('Search')],
    `${home} [LandingPage] Search`,
  ],
  [
    'a push always adds',
    [member, () => push('FeedDetail'), () => push('FeedDetail')],
    `${home} [LandingPage FeedDetail] FeedDetail`,
  ],
  [
    'the landing page drops the cards above it',
    [member, () => navigate('Search'), () => navigate('Chat'), () => navigate('LandingPage')],
    `${home} LandingPage > Home`,
  ],
  [
    'a tab is found from a card above',
    [member, () => navigate('Search'), () => navigate('Notification')],
    `${home} LandingPage > Notification`,
  ],
  [
    'a nested key opens its navigator there',
    [member, () => navigate('SelectParish')],
    `${home} [LandingPage] SelectParishStack > SelectParish`,
  ],
  [
    'the innermost navigator takes the key',
    [member, () => navigate('SelectParish'), () => navigate('ParishModuleNav')],
    `${home} [LandingPage] SelectParishStack > [SelectParish] ParishModuleNav > ParishHome`,
  ],
  [
    'the same key one level up',
    [member, () => navigate('ParishModuleNav')],
    `${home} [LandingPage] ParishModuleNav > ParishHome`,
  ],
  [
    'Home is a page inside a business and a tab elsewhere',
    [member, () => navigate('BusinessDetailInfo'), () => navigate('EditCaption'), () => navigate('Home')],
    `${home} [LandingPage] BusinessDetailInfo > Home`,
  ],
  [
    'a group page leaves what it lacks to the main stack',
    [member, () => navigate('GroupDetailsInfo'), () => navigate('NewsPost')],
    `${home} [LandingPage GroupDetailsInfo] NewsPost`,
  ],
  ['other entries of the root come last', [member, () => navigate('Signup')], 'authStack > Signup'],
  [
    'the first entry in order that holds a key opens it',
    [() => navigate('authStack'), () => navigate('Chat')],
    `${home} Chat`,
  ],
  [
    'an entry starts anew after it was left',
    [member, () => navigate('Chat'), () => navigate('authStack'), member],
    `${home} LandingPage > Home`,
  ],
  ['a step back', [member, () => navigate('Search'), () => back()], `${home} LandingPage > Home`],
  [
    'an unknown key changes nothing',
    [member, () => navigate('NoSuchKey' as RouteKey)],
    `${home} LandingPage > Home`,
  ],
])('%s', async (_what, steps, expected) => {
  await go(...steps)
  expect(shown()).toBe(expected)
})

test('parameters reach the card, and an open card keeps those it had', async () => {
  await go(
    member,
    () => navigate('Search', { key: 'a' }),
    () => navigate('Chat'),
    () => navigate('Search', { tab: 2 }),
  )
  const routes = (level: NavigationState): any => {
    const route = level.routes[level.index]
    return route.state ? routes(route.state as NavigationState) : route
  }
  expect(routes(state()).params).toEqual({ key: 'a', tab: 2 })
})

test('a screen closes itself and what it names, never what came after it', async () => {
  await go(
    member,
    () => push('Search'),
    () => push('Chat'),
    () => push('FeedDetail'),
  )
  const { Search, Chat, FeedDetail } = mockMoves
  await go(() => Chat.goBack())
  expect(shown()).toBe(`${home} [LandingPage Search] FeedDetail`)
  // An answer that comes late finds its screen closed.
  await go(() => Chat.goBack())
  expect(shown()).toBe(`${home} [LandingPage Search] FeedDetail`)
  await go(
    () => FeedDetail.goBack(2),
    () => Search.goBack(),
  )
  expect(shown()).toBe(`${home} LandingPage > Home`)
  await go(
    () => navigate('ParishFinder'),
    () => navigate('AddParish'),
    () => navigate('FollowedParishes'),
    () => mockMoves.AddParish.goBack(),
  )
  expect(shown()).toBe(`${home} [LandingPage] ParishFinder > FollowedParishes`)
})

test('every key leads to a navigator of the tree', () => {
  for (const { routes } of Object.values(navigators))
    for (const target of Object.values(routes))
      if (typeof target === 'object') expect(navigators).toHaveProperty(target.navigator)
  expect(Object.keys(navigators.LandingScreens.routes)).toHaveLength(190)
})
