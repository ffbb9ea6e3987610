import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Strings } from '../../localization/Strings'
import type { MapViewProps } from '../../platform/map/types'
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
jest.mock('../../forms/inputs/places', () => ({
  addressAt: ({ latitude }: { latitude: number }) =>
    new Promise(resolve => mockAnswers.set(latitude, resolve)),
}))

const moveTo = (latitude: number) =>
  act(async () => {
    mockMap.onMove?.()
    mockMap.onRest?.({ latitude, longitude: 10, latitudeDelta: 0.01, longitudeDelta: 0.01 })
  })
const answer = (latitude: number, address?: string) => act(async () => mockAnswers.get(latitude)?.(address))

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
  )
  await act(async () => {})
  select()
  expect(take).toHaveBeenLastCalledWith('The old mill, back door', 50, 10)

  await moveTo(51)
  await moveTo(52)
  await answer(51, '51 Early Street')
  select()
  expect(take).toHaveBeenCalledTimes(1)
  await answer(52, '52 Late Street')
  select()
  expect(take).toHaveBeenLastCalledWith('52 Late Street', 52, 10)

  // In the middle of the sea there is none, and that of before would be wrong.
  await moveTo(53)
  await answer(53)
  expect(screen.getByLabelText(Strings.search).props.value).toBe('')
  select()
  expect(take).toHaveBeenCalledTimes(2)
})
