import { Children, createContext, isValidElement, type ReactNode, useContext, useId } from 'react'
import type { GestureResponderEvent, NativeTouchEvent } from 'react-native'

/** A finger that taps twice does so within so many milliseconds, and points. */
const soon = 400
const near = 24

/** What buttons stand in that may be handed on, such as those of a row to the next one. */
export const PlaceContext = createContext<unknown>(undefined)

/** The screen that buttons stand in. The library's own context names, in a bar of tabs, the one that they lead to. */
export const ScreenContext = createContext<{ isFocused: () => boolean } | undefined>(undefined)

/** What phones and browsers tell of a press. */
type Press = Partial<NativeTouchEvent & Pick<PointerEvent, 'detail' | 'pointerType' | 'timeStamp'>>

/** The last press that was meant, and what it pressed. */
let last: { press: Press; target: unknown[] } = { press: {}, target: [] }

const timeOf = ({ timestamp, timeStamp = 0 }: Press) => timestamp ?? timeStamp
const placeOf = (press: Press) => press.changedTouches?.[0] ?? press

const isSecond = (press: Press) => {
  const [now, before] = [press, last.press].map(placeOf)
  const isNear = Math.hypot(now.pageX! - before.pageX!, now.pageY! - before.pageY!) < near
  const isSoon = isNear && timeOf(press) - timeOf(last.press) < soon
  if (press.pointerType !== 'mouse') return isSoon
  // Browsers count its clicks, but not all of them the taps of a finger. Whoever clicks on and on means it.
  return press.detail === 2 || (press.detail! > 2 && isSoon)
}

/** Nobody sees something new and presses it within so many milliseconds. */
const reaction = 300

interface Move {
  at: number
  isIn: (place: unknown, y: number) => boolean
}
let moves: Move[] = []
const isNew = ({ at }: Move) => Date.now() - at < reaction
/**
 * For rows and dialogs that move or come by themselves: the finger on its way to one would press another. `isIn` tells
 * which, by their places or by how far down the window they stand.
 */
export const tellMoved = (isIn: Move['isIn']) => {
  moves = [...moves.filter(isNew), { at: Date.now(), isIn }]
}
/** Whoever has a mouse sees what is below it. */
const isTooLate = (press: Press, place: unknown) =>
  press.pointerType !== 'mouse' &&
  place !== undefined &&
  moves.some(move => isNew(move) && move.isIn(place, placeOf(press).pageY!))

/** For a finger that lets go of what it has held down: a browser then clicks on what has come to lie below it. */
export const letGo = ({ nativeEvent }: GestureResponderEvent) => {
  last = { press: nativeEvent, target: [] }
}

const wordsIn = (content: ReactNode): string =>
  Children.toArray(content)
    .map(part => (isValidElement<{ children?: ReactNode }>(part) ? wordsIn(part.props.children) : part))
    .join()

interface Pressed {
  accessibilityLabel?: string
  'aria-pressed'?: unknown
  'aria-selected'?: unknown
  'aria-checked'?: unknown
  children?: unknown
  onPress?: ((event: GestureResponderEvent) => void) | null
}

/**
 * The second tap of a double one presses only what the first has pressed. What has changed or come there meanwhile
 * takes none, nor does what has just moved under the finger, or a screen that is no longer in front.
 */
export const useMeantPress = ({ onPress, children, accessibilityLabel, ...props }: Pressed) => {
  const id = useId()
  const place = useContext(PlaceContext)
  const screen = useContext(ScreenContext)
  if (!onPress) return
  return (event: GestureResponderEvent) => {
    const press: Press = event?.nativeEvent ?? {}
    const words = accessibilityLabel ?? wordsIn(children as ReactNode)
    const isOn = props['aria-pressed'] ?? props['aria-selected'] ?? props['aria-checked']
    const target = [id, place, words, isOn]
    const isSame = target.every((part, i) => part === last.target[i])
    // A key has no place.
    const isStray = !!placeOf(press).pageX && (isTooLate(press, place) || (!isSame && isSecond(press)))
    if (screen?.isFocused() === false || isStray) return
    last = { press, target }
    onPress(event)
  }
}
