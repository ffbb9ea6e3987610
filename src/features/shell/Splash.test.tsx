import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, render } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { resolvePosition } from '../../device/position'
import { Strings } from '../../localization/Strings'
import { logoAtRest } from '../../navigation/openingSteps'
import { parishLanding } from '../../navigation/parishLanding'
import { secureStore } from '../../platform/secureStore'
import { AppSingleToken } from '../../session/AppSingleToken'
import { AppStore } from '../../store/AppStore'
import { AsyncStoreKeys } from '../../utils/AppConstants'
import { Splash } from './Splash'

jest.mock('../../platform/secureStore', () => ({
  secureStore: { get: jest.fn(), remove: async () => {} },
}))
jest.mock('../../device/position', () => ({
  resolvePosition: jest.fn(async () => ({ kind: 'denied' })),
}))

const { store } = AppStore()
const settle = () => new Promise(resolve => setTimeout(resolve, 20))
const place = { [AsyncStoreKeys.userLat]: '41.8', [AsyncStoreKeys.userLng]: '-87.6' }

const start = async (stored: Record<string, string>, token: string) => {
  await AsyncStorage.clear()
  await AsyncStorage.multiSet(Object.entries({ ...stored, ...(token && { _id: 'u1' }) }))
  jest.mocked(secureStore.get).mockResolvedValue(token)
  Object.assign(AppSingleToken, { accessToken: '', isLogin: false })
  const navigate = jest.fn()
  render(
    <Provider store={store}>
      <Splash navigation={{ navigate } as any} route={{ key: '', name: 'Splash', params: {} }} />
    </Provider>,
  )
  await act(settle)
  return navigate
}

test('while the logo moves, a place may still come for a member without one', async () => {
  jest.mocked(resolvePosition).mockReturnValueOnce(new Promise(() => {}))
  const navigate = await start({}, 't')
  expect(navigate).not.toHaveBeenCalled()
  logoAtRest.happened()
  await act(settle)
  expect(navigate.mock.calls).toEqual([['LandingStackWithModals', undefined, undefined]])
})

const member = 'LandingStackWithModals'
const landing = [member, undefined, { key: 'LandingStack' }]

test.each([
  ['nobody signed in', { ...place, appLanguage: '2' }, '', ['authStack'], 'en-US', 'old'],
  ['a member with a known place', { ...place, appLanguage: '1' }, 't', landing, 'en-US', false],
  ['a member without a place', { appLanguage: '2' }, 't', [member, undefined, undefined], 'es', false],
  ['half a place', { [AsyncStoreKeys.userLat]: '41.8' }, 't', [member, undefined, undefined], 'fi', false],
  [
    'a parish account',
    { parishLogin: 'T', parishId: 'p1' },
    't',
    Object.values(parishLanding('p1')).toSpliced(1, 0, undefined),
    'fi',
    true,
  ],
  ['a parish account without its parish', { ...place, parishLogin: 'T' }, 't', landing, 'fi', false],
])('%s', async (_who, stored, token, target, language, isParish) => {
  Strings.setLanguage('en-US')
  store.dispatch({ type: 'IS_PARISH_LOGIN', payload: 'old' })
  const navigate = await start(stored as Record<string, string>, token)
  expect(navigate.mock.calls).toEqual([target])
  expect(Strings.getLanguage()).toBe(language)
  expect(store.getState().parishReducer.isParishLogin).toBe(isParish)
  if (isParish === true) expect(store.getState().parishReducer.parishId).toBe('p1')
})

test('a session that cannot be read leads to the sign-in', async () => {
  const reading = jest.spyOn(AsyncStorage, 'multiGet').mockRejectedValue(new Error('full'))
  const navigate = await start({}, 't')
  reading.mockRestore()
  expect(navigate.mock.calls).toEqual([['authStack']])
})
