import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Modal as Plain, Text } from 'react-native'
import { Modal } from './Modal'

test('gives way to another screen, but on an iPhone only once it has come', () => {
  let isFocused = true
  const heard = new Set<() => void>()
  const navigation = {
    isFocused: () => isFocused,
    addListener: (_event: string, hear: () => void) => {
      heard.add(hear)
      return () => heard.delete(hear)
    },
  }
  render(
    <NavigationContext value={navigation as never}>
      <Modal>
        <Text>Report</Text>
      </Modal>
    </NavigationContext>,
  )
  const turn = (to: boolean) =>
    act(() => {
      isFocused = to
      for (const hear of heard) hear()
    })
  turn(false)
  expect(screen.getByText('Report')).toBeTruthy()
  fireEvent(screen.UNSAFE_getByType(Plain), 'show')
  expect(screen.queryByText('Report')).toBeNull()
  turn(true)
  expect(screen.getByText('Report')).toBeTruthy()
})
