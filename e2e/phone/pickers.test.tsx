import { fireEvent, render, screen } from '@testing-library/react-native'
import { Platform } from 'react-native'
import { DatePicker } from '../../src/platform/datePicker'

// Android draws its picker itself.
const onIphone = Platform.OS === 'ios' ? test : test.skip

onIphone('a time that nobody has turned is taken as it shows', () => {
  jest.spyOn(Date, 'now').mockReturnValue(new Date(2027, 2, 15, 14, 3).getTime())
  const onPick = jest.fn()
  render(<DatePicker visible mode="time" title="Start" onPick={onPick} onCancel={() => {}} />)
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }))
  expect(onPick).toHaveBeenCalledWith(new Date(2027, 2, 15, 14, 0))
})
