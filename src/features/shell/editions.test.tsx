import type { NavigationState } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { Strings } from '../../localization/Strings'
import { AppRoot } from '../../navigation/AppRoot'
import { NavigationService } from '../../navigation/NavigationService'
import type { RouteKey } from '../../navigation/navigators'
import { openEdition } from '../../navigation/openEntity'
import { tables } from '../../navigation/screenTables'
import { networkWithHeader } from '../../network/networkManager'
import { AppSingleToken } from '../../session/AppSingleToken'
import { AppStore } from '../../store/AppStore'
import { MyBusinessProfile, MyGroupProfile, MyParishProfile, MyUserProfile } from './editions'

jest.mock('../../network/networkManager')
// Every other route shows nothing.
tables.start = {
  MyGroupProfile: () => MyGroupProfile,
  MyBusinessProfile: () => MyBusinessProfile,
  MyParishProfile: () => MyParishProfile,
  MyUserProfile: () => MyUserProfile,
}

const remember = jest.spyOn(NavigationService, 'setTopLevelNavigator')
/** The keys on the way to what is seen. */
const path = (
  level = remember.mock.lastCall?.[0]?.getRootState() as NavigationState | undefined,
): string[] => {
  const route = level?.routes[level.index]
  return route ? [route.name, ...path((route.state as NavigationState) ?? { routes: [], index: 0 })] : []
}
const lastParams = () => remember.mock.lastCall?.[0]?.getCurrentRoute()?.params
const settle = async () => {
  for (let i = 0; i < 20; i++) await new Promise(resolve => setTimeout(resolve))
}
const go = (step: () => void) =>
  act(async () => {
    step()
    await settle()
  })

const version = (isForceUpdate: boolean) =>
  ({ result: 1, resultResponse: { code: 200, response: { versionCode: '99', isForceUpdate } } }) as const

const open = async (edition: RouteKey) => {
  render(
    <Provider store={AppStore().store}>
      <AppRoot />
    </Provider>,
  )
  await go(() => NavigationService.navigate('LandingStackWithModals', undefined, { key: 'LandingStack' }))
  await go(() => NavigationService.navigate(edition))
}

beforeEach(() => {
  Object.assign(AppSingleToken, { _id: 'maria', username: 'maria' })
  jest.mocked(networkWithHeader).mockResolvedValue(version(false))
})
afterEach(() => act(settle))

test.each<[RouteKey, RouteKey, RouteKey]>([
  ['MyGroupProfile', 'Groups', 'NewsPostGroup'],
  ['MyBusinessProfile', 'Business', 'NewsPostBusiness'],
  ['MyParishProfile', 'Parish', 'NewsPostParish'],
  ['MyUserProfile', 'MyProfile', 'NewsPost'],
])('%s: its menu opens over it, and its composer is reached by key', async (edition, page, composer) => {
  await open(edition)
  expect(path().slice(3)).toEqual(expect.arrayContaining([edition, page]))

  await go(() => fireEvent.press(screen.getByLabelText('Settings')))
  expect(path().at(-1)).toBe('SettingMenu')
  await go(() => NavigationService.back())
  expect(path()).toContain(page)

  await go(() => NavigationService.navigate(composer))
  expect(path().slice(-2)).toEqual([edition, composer])
})

test('a page opens inside its edition', async () => {
  await open('MyUserProfile')
  await go(() => openEdition('group', 'g1'))
  expect(path().slice(-3)).toEqual(['MyGroupProfile', 'Groups', 'GroupSection'])
  expect(lastParams()).toEqual({ id: 'g1' })
})

test('beside the composer of a page stands the button for the own wall', async () => {
  await open('MyBusinessProfile')
  await go(() => NavigationService.navigate('NewsPostBusiness'))
  await go(() => fireEvent.press(screen.getByLabelText(Strings.post)))
  expect(path().at(-1)).toBe('NewsPost')
  expect(lastParams()).not.toHaveProperty('postOnType')
})

test('a version that is too old shows the notice in place of the tabs', async () => {
  jest.mocked(networkWithHeader).mockResolvedValue(version(true))
  await open('MyGroupProfile')
  expect(screen.getByText('UPDATE')).toBeTruthy()
  expect(screen.queryByLabelText('Settings')).toBeNull()
})

test('the user name is asked for until there is one', async () => {
  AppSingleToken.username = ''
  jest
    .mocked(networkWithHeader)
    .mockResolvedValue({ result: 1, resultResponse: { code: 200, response: { username: 'jo' } } })
  await open('MyUserProfile')
  expect(AppSingleToken.username).toBe('jo')
})
