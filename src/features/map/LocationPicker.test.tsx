import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { legacy_createStore as createStore } from 'redux'
import { Strings } from '../../localization/Strings'
import type { MapViewProps } from '../../platform/map/types'
import { currentNotices } from '../../utils/notices'
import { LocationPicker } from './LocationPicker'

/** The map as the test moves it. */
let mockMap: MapViewProps
jest.mock('../../platform/map', () => ({
  MapView: (props: MapViewProps) => {
    mockMap = props
    return null
  },
}))
/** Answers the look-up of a place, by its latitude. */
const mockAnswers = new Map<number, (address?: string) => void>()
/** The one place that the search knows. */
const mockFound = {
  place_id: 'far',
  description: '9 Far Street, Elsewhere',
  structured_formatting: { main_text: '9 Far Street' },
  latitude: 60,
  longitude: 10,
}
jest.mock('../../forms/inputs/places', () => ({
  suggestPlaces: async (typed: string) => (mockFound.description.startsWith(typed) ? [mockFound] : []),
  placeOf: async (place: object) => place,
  addressAt: ({ latitude }: { latitude: number }) =>
    new Promise(resolve => mockAnswers.set(latitude, resolve)),
}))

const restAt = (latitude: number) =>
  act(async () => {
    mockMap.onRest?.({ latitude, longitude: 10, latitudeDelta: 0.01, longitudeDelta: 0.01 })
  })
const moveTo = (latitude: number) => {
  act(() => mockMap.onMove?.())
  return restAt(latitude)
}
const answer = (latitude: number, address?: string) => act(async () => mockAnswers.get(latitude)?.(address))

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={createStore(() => ({ loaderReducer: { apisLoading: [] } }))}>{children}</Provider>
)

test('a place is handed over with its own address, however late an older one comes', async () => {
  const take = jest.fn()
  const select = () => fireEvent.press(screen.getByRole('button', { name: 'Take it' }))
  render(
    <LocationPicker
      title="Where"
      button="Take it"
      start={{ latitude: 50, longitude: 10 }}
      address="The old mill, back door"
      locate={async () => undefined}
      onTake={take}
    />,
    { wrapper },
  )
  await act(async () => {})
  select()
  expect(take).toHaveBeenLastCalledWith('The old mill, back door', 50, 10)

  await moveTo(51)
  await moveTo(52)
  await answer(51, '51 Early Street')
  select()
  expect(take).toHaveBeenCalledTimes(1)
  // Whoever does not wait for the address gets it.
  await answer(52, '52 Late Street')
  expect(take).toHaveBeenLastCalledWith('52 Late Street', 52, 10)

  // In the middle of the sea there is none, and that of before would be wrong.
  await moveTo(53)
  await answer(53)
  expect(screen.getByLabelText(Strings.search).props.value).toBe('')
  select()
  expect(take).toHaveBeenCalledTimes(2)
  fireEvent.changeText(screen.getByLabelText(Strings.search), 'The lonely buoy')
  await act(async () => select())
  expect(take).toHaveBeenLastCalledWith('The lonely buoy', 53, 10)
})

test('an address that nobody can find is not taken for where the user happens to be', async () => {
  const take = jest.fn()
  const rest = { title: 'Where', button: 'Take it', locate: async () => undefined, onTake: take }
  render(<LocationPicker address="1 Lost Lane, Nowhere" {...rest} />, { wrapper })
  await restAt(40)
  await answer(40, '40 Own Street')
  expect(screen.getByLabelText(Strings.search).props.value).toBe('1 Lost Lane, Nowhere')
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Take it' })))
  expect(take).not.toHaveBeenCalled()
  expect(currentNotices().toast).toBe(Strings.SelectLocationFromList)
})

test('what was typed is never taken for a place where it does not lie, nor written over', async () => {
  const take = jest.fn()
  const settled = () => act(async () => {})
  const select = () => {
    fireEvent.press(screen.getByRole('button', { name: 'Take it' }))
    return settled()
  }
  const type = (text: string) => {
    fireEvent.changeText(screen.getByLabelText('Search'), text)
    return settled()
  }
  render(
    <LocationPicker
      title="Where"
      button="Take it"
      start={{ latitude: 50, longitude: 10 }}
      address="5 Mill Lane, Oldtown"
      locate={async () => undefined}
      onTake={take}
    />,
    { wrapper },
  )
  await type('7 Mill Lane, Oldtown, back door')
  await select()
  expect(take).toHaveBeenLastCalledWith('7 Mill Lane, Oldtown, back door', 50, 10)

  await type('Nowhere at all')
  await select()
  expect(currentNotices().toast).toBe('Please select address from given list.')
  await type('9 Far Street')
  await select()
  expect(take).toHaveBeenCalledTimes(1)
  await restAt(60)
  await answer(60, '9 Far Street, Elsewhere')
  await select()
  expect(take).toHaveBeenLastCalledWith('9 Far Street, Elsewhere', 60, 10)

  // The map may come to rest while somebody types.
  await moveTo(61)
  await type('Oldt')
  await answer(61, '61 Late Street')
  await restAt(62)
  await answer(62, '62 Late Street')
  expect(screen.getByLabelText('Search').props.value).toBe('Oldt')
})

test('a place that was chosen is taken, also by whoever does not wait for it', async () => {
  const take = jest.fn()
  const rest = { title: 'Where', button: 'Take it', locate: async () => undefined, onTake: take }
  render(<LocationPicker start={{ latitude: 50, longitude: 10 }} {...rest} />, { wrapper })
  fireEvent.changeText(screen.getByLabelText('Search'), '9 Far')
  fireEvent.press(await screen.findByRole('button', { name: mockFound.description }))
  fireEvent.press(screen.getByRole('button', { name: 'Take it' }))
  await restAt(60)
  await answer(60, '9 Far Street, Elsewhere')
  expect(take.mock.calls).toEqual([['9 Far Street, Elsewhere', 60, 10]])
})
