import { fireEvent, render, screen } from '@testing-library/react-native'
import { type ReactElement, useState } from 'react'
import { Text, View } from 'react-native'
import { OnOff } from '../forms/inputs/OnOff'
import { RowBoundary } from '../lists/paging/RowBoundary'
import { tap } from '../testing/tap'
import { ScreenContext, tellMoved } from './meantPress'
import { PlatformTouchable } from './PlatformTouchable'
import { Link } from './texts/Link'

let done: string[]
beforeEach(() => {
  done = []
})

const Button = ({ text, onPress }: { text: string; onPress?: () => void }) => (
  <PlatformTouchable
    onPress={() => {
      done.push(text)
      onPress?.()
    }}
  >
    <Text>{text}</Text>
  </PlatformTouchable>
)

/** A cross that closes what lies over the others, and a button that does something else each time. */
const Scene = () => {
  const [isOpen, setIsOpen] = useState(true)
  const [isIn, setIsIn] = useState(false)
  return (
    <>
      {isOpen && <Button text="Close" onPress={() => setIsOpen(false)} />}
      <Button text={isIn ? 'Leave' : 'Join'} onPress={() => setIsIn(!isIn)} />
      <Button text="+" />
      <Link onPress={() => done.push('Terms')}>Terms</Link>
    </>
  )
}

test.each<[string, first: string, second: string, after: number, further: number, isMeant: boolean]>([
  ['a button that has changed', 'Join', 'Leave', 150, 8, false],
  ['it once it has been seen', 'Join', 'Leave', 600, 8, true],
  ['a button that has come to light', 'Close', '+', 150, 8, false],
  ['a link that has come to light', 'Close', 'Terms', 150, 8, false],
  ['another button at once', 'Join', '+', 150, 60, true],
  ['the same button at once', '+', '+', 60, 0, true],
])('the second tap of a finger and %s', (_what, first, second, after, further, isMeant) => {
  render(<Scene />)
  tap(screen.getByText(first))
  tap(screen.getByText(second), after, further)
  expect(done).toEqual(isMeant ? [first, second] : [first])
})

test('a switch that comes to light takes no second tap', () => {
  const change = jest.fn()
  const sound = <OnOff label="Sound" value={false} onValueChange={change} />
  const scene = (shown: ReactElement) => <View>{shown}</View>
  render(scene(<Button text="Yes" />))
  tap(screen.getByText('Yes'))
  screen.rerender(scene(sound))
  const flip = (after: number) => {
    tap(screen.getByRole('switch'), after, 0, 'startShouldSetResponderCapture')
    fireEvent(screen.getByRole('switch'), 'valueChange', true)
  }
  flip(150)
  expect(change).not.toHaveBeenCalled()
  flip(600)
  expect(change).toHaveBeenCalledWith(true)
})

const mouse = { pointerType: 'mouse', pageX: 9, pageY: 9 }
test.each([
  ['the second click of a double one', { ...mouse, detail: 2 }, false],
  ['a click of its own', { ...mouse, detail: 1 }, true],
  ['a click of somebody who clicks on and on', { ...mouse, detail: 3, timeStamp: 900 }, true],
  ['a key', { pageX: 0, pageY: 0, detail: 0 }, true],
])('in a browser, %s on a button that has changed', (_what, nativeEvent, isMeant) => {
  render(<Scene />)
  fireEvent.press(screen.getByText('Join'), { nativeEvent: { ...mouse, detail: 1 } })
  fireEvent.press(screen.getByText('Leave'), { nativeEvent })
  expect(done).toEqual(isMeant ? ['Join', 'Leave'] : ['Join'])
})

test('a row that takes the place of another takes no second tap', () => {
  const row = (_id: string) => <RowBoundary row={{ _id }} draw={() => <Button text="Accept" />} />
  render(row('ann'))
  tap(screen.getByText('Accept'))
  screen.rerender(row('ben'))
  tap(screen.getByText('Accept'), 150)
  expect(done).toHaveLength(1)
  tap(screen.getByText('Accept'))
  expect(done).toHaveLength(2)
})

test('a row that has just moved by itself takes no tap that was on its way to another', () => {
  render(
    <>
      <RowBoundary row={{ _id: 'ann' }} draw={() => <Button text="Accept" />} />
      <RowBoundary row={{ _id: 'ben' }} draw={() => <Button text="Ignore" />} />
    </>,
  )
  tellMoved(place => place === 'ann')
  tap(screen.getByText('Ignore'))
  tap(screen.getByText('Accept'), 150, 60)
  expect(done).toEqual(['Ignore'])
  tap(screen.getByText('Accept'), 600, 60)
  expect(done).toEqual(['Ignore', 'Accept'])
})

test('a screen that has been left takes no more', () => {
  const isFocused = jest.fn(() => true)
  render(
    <ScreenContext value={{ isFocused }}>
      <Button text="Pay" />
    </ScreenContext>,
  )
  tap(screen.getByText('Pay'))
  isFocused.mockReturnValue(false)
  tap(screen.getByText('Pay'), 150)
  expect(done).toEqual(['Pay'])
})
