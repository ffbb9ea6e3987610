import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { applyMiddleware, combineReducers, legacy_createStore as createStore } from 'redux'
import { thunk } from 'redux-thunk'
import { pickPhoto } from '../../../device/pickPhoto'
import { uploadPicture } from '../../../device/uploadPicture'
import type { AppNavigation } from '../../../navigation/ScreenProps'
import { network, networkWithHeader } from '../../../network/networkManager'
import { loaderReducer } from '../../../store/slices/loaderReducer'
import { RegistrationInfo } from './RegistrationInfo'
import { useProfilePhoto } from './useProfilePhoto'

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)
jest.mock('../../../network/networkManager')
jest.mock('../../../platform/permissions', () => ({}))
jest.mock('../../../device/pickPhoto')
jest.mock('../../../device/uploadPicture')
const sent = jest.mocked(networkWithHeader)

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={createStore(combineReducers({ loaderReducer }), applyMiddleware(thunk))}>
    {children}
  </Provider>
)

const open = () => {
  const unanswered = new Promise<never>(() => {})
  jest.mocked(network).mockReturnValue(unanswered)
  sent.mockReset().mockReturnValue(unanswered)
  const route = { key: 'k', name: 'RegistrationInfo', params: { response: { name: 'Ann' } } }
  render(<RegistrationInfo navigation={{} as AppNavigation} route={route} />, { wrapper })
}
const goOn = () => act(async () => fireEvent.press(screen.getByText('CONTINUE')))

test.each([
  [['Laity'], undefined],
  [['Laity', 'Taken'], { userType: 1, relationStatus: 2, prefix: '', suffix: '' }],
  [['Laity', 'Taken', 'Religious', 'Laity'], undefined],
  [['Religious', 'Fr.'], { userType: 2, relationStatus: 0, prefix: 'Fr.', suffix: '' }],
  [['Religious', 'Fr.', 'Laity', 'Single'], { userType: 1, relationStatus: 1, prefix: '', suffix: '' }],
])('after %j the server gets %j', async (choices, body) => {
  open()
  for (const choice of choices)
    if (choice === 'Fr.') fireEvent.changeText(screen.getByLabelText('e.g. Fr.'), choice)
    else fireEvent.press(screen.getByText(choice))
  await goOn()
  expect(sent.mock.calls.map(([, sent]) => sent)).toEqual(body ? [{ profilePic: '', ...body }] : [])
})

test('only a photo that has been stored stays', async () => {
  const { result } = renderHook(() => useProfilePhoto(), { wrapper })
  const upload = jest.fn()
  jest.mocked(uploadPicture).mockReturnValue(upload)
  const take = async (uri: string, address?: string) => {
    jest.mocked(pickPhoto).mockResolvedValue({ uri, width: 400, height: 400 })
    upload.mockResolvedValue(address)
    await act(async () => result.current.actions[0].onPress(jest.fn(), jest.fn()))
    return result.current
  }
  const address = 'https://storage.example/one.jpg'
  expect(await take('file:///one.jpg', address)).toMatchObject({ shown: { uri: 'file:///one.jpg' }, address })
  expect(await take('file:///two.jpg')).toMatchObject({ shown: { uri: 'file:///one.jpg' }, address })
})
