import { act, render, screen } from '@testing-library/react-native'
import { DeviceEventEmitter, Platform, StyleSheet, Text } from 'react-native'
import { KeyboardSpace } from '../../src/components/screen/KeyboardSpace'

const { measureInWindow } = require('@react-native/jest-preset/jest/MockNativeMethods').default

test('what is typed in stays above the keyboard', () => {
  // Under a header of 100 points, down to the end of the window.
  measureInWindow.mockImplementation((tell: (...frame: number[]) => void) => tell(0, 100, 390, 744))
  render(
    <KeyboardSpace>
      <Text>Form</Text>
    </KeyboardSpace>,
  )
  const room = () => StyleSheet.flatten(screen.getByText('Form').parent?.parent?.props.style).paddingBottom
  const event = Platform.OS === 'ios' ? 'keyboardWill' : 'keyboardDid'
  act(() => DeviceEventEmitter.emit(`${event}Show`, { endCoordinates: { screenY: 544, height: 300 } }))
  expect(room()).toBe(300)
  act(() => DeviceEventEmitter.emit(`${event}Hide`, { endCoordinates: { screenY: 844, height: 0 } }))
  expect(room()).toBe(0)
})
