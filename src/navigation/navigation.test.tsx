import type { NavigationState } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import { AppSingleToken } from '../session/AppSingleToken'
import { currentNotices, toastError } from '../utils/notices'
import { AppRoot } from './AppRoot'
import { NavigationService } from './NavigationService'
import type { RouteKey } from './navigators'
import { navigators } from './navigators'
import { openEdition, openEntity } from './openEntity'
import { parishLanding } from './parishLanding'
import type { AppNavigation, ScreenProps } from './ScreenProps'
import { tables } from './screenTables'

// Only the keys matter here: routes show nothing, and some hand out what they move with.
const moves: Record<string, AppNavigation> = {}
const screen = ({ navigation, route }: ScreenProps) => {
  moves[route.name] = navigation
  return null
}
tables.start = {
  Search: () => screen,
  Chat: () => screen,
  FeedDetail: () => screen,
  AddParishNew: () => screen,
}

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
const signUp = [() => navigate('authStack'), () => navigate('Signup')]
const parish = () => {
  const { key, params, inner } = parishLanding('st-brigid')
  navigate(key, params, inner)
}
const parishHome = 'ParishLandingStackWithModals >'

beforeEach(async () => {
  AppSingleToken._id = 'me'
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
    [member, () => push('FeedDetail', { id: 'a' }), () => push('FeedDetail', { id: 'a' })],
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
  ['a request stays inside its entry', [member, () => navigate('Signup')], `${home} LandingPage > Home`],
  [
    'who is signing up sees what a parish leads to, and comes back',
    [...signUp, () => push('MyParishDetails', { id: 'a' }), () => push('EndorsedList'), () => back()],
    'authStack > [SignIn Signup] MyParishDetails > Newsfeed',
  ],
  [
    'the account of a parish opens pages and lists above its own, and comes back',
    [
      parish,
      () => openEdition('group', 'choir'),
      () => push('SharedByList', { id: 'post' }),
      () => back(),
      () => back(),
    ],
    `${parishHome} LandingPage > Parish > ParishHome`,
  ],
  [
    'its menu lies over its page',
    [parish, () => push('SettingMenu')],
    `${parishHome} [LandingPage] SettingMenu`,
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

/** The parameters of what is seen. */
const given = () => NavigationService.current()?.params

test('parameters reach the card, and an open card keeps those it had', async () => {
  await go(
    member,
    () => navigate('WebPage', { url: 'a' }),
    () => navigate('Chat'),
    () => navigate('WebPage', { title: 'b' }),
  )
  expect(given()).toEqual({ url: 'a', title: 'b' })
})

test('a visitor looks at parishes; what needs an account leads to the sign-in', async () => {
  AppSingleToken._id = ''
  await go(
    () => navigate('authStack'),
    () => openEdition('parish', 'st-brigid'),
  )
  expect(shown()).toBe('authStack > [SignIn] MyParishDetails > Newsfeed')
  await go(
    () => openEntity('group', 'choir'),
    () => openEntity('group', 'choir'),
  )
  expect(shown()).toBe('authStack > [SignIn MyParishDetails] SignIn')
})

test('a tap opens its card at once, each page and person anew, and a second tap on the same does nothing', async () => {
  await go(member)
  await go(() => {
    openEntity('user', 'ann')
    openEntity('user', 'ann')
  })
  await go(
    () => openEntity('user', 'ben'),
    () => openEntity('group', 'choir'),
    () => openEntity('group', 'choir'),
  )
  expect(shown()).toBe(`${home} [LandingPage UserProfile UserProfile] GroupDetailsInfo > GroupSection`)
  await go(() => {
    openEdition('business', 'bakery')
    openEdition('business', 'bakery')
  })
  expect(shown()).toMatch(/ GroupDetailsInfo\] MyBusinessProfile > Business > Home$/)
  expect(given()).toEqual({ id: 'bakery' })
  await go(
    () => back(),
    () => back(),
    () => back(),
  )
  expect(given()).toMatchObject({ userId: 'ann' })
})

test('a screen closes itself and what it names, never what came after it, over which it opens nothing', async () => {
  await go(
    member,
    () => push('Search'),
    () => push('Chat'),
    () => push('FeedDetail', { id: 'a' }),
  )
  const { Search, Chat, FeedDetail } = moves
  await go(() => Chat.goBack())
  expect(shown()).toBe(`${home} [LandingPage Search] FeedDetail`)
  // An answer that comes late finds its screen closed, or covered.
  await go(
    () => Chat.goBack(),
    () => Chat.navigate('Settings'),
    () => Search.push('Settings'),
  )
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
    () => moves.AddParish.goBack(),
  )
  expect(shown()).toBe(`${home} [LandingPage] ParishFinder > FollowedParishes`)
})

test('what went wrong on a screen is told no more on the next', async () => {
  toastError('Wrong password')
  await go(() => navigate('authStack'))
  expect(currentNotices().toast).toBeUndefined()
})

test('every key leads to a navigator of the tree', () => {
  for (const { routes } of Object.values(navigators))
    for (const target of Object.values(routes))
      if (typeof target === 'object') expect(navigators).toHaveProperty(target.navigator)
  expect(Object.keys(navigators.LandingScreens.routes).length).toBeGreaterThanOrEqual(190)
})
