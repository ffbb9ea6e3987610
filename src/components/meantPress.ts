import { createContext, useContext, useRef } from 'react'
import type { NativeTouchEvent, PressableProps } from 'react-native'

/** For so long after a change, a press means what stood there before. */
const moment = 600
/** How far apart the taps of a finger land that taps again. */
const slack = 24

/** When a row of a list came to its place, for all that stands in it. */
export const RowPlace = createContext({ movedAt: 0 })

type Place = Partial<Pick<NativeTouchEvent, 'pageX' | 'pageY'>>
let last: Place & { meaning?: string } = {}
const isNear = (one: Place, other: Place) =>
  Math.hypot(one.pageX! - other.pageX!, one.pageY! - other.pageY!) < slack

/** Whoever types in between does not press a second time. */
export const forgetPress = () => {
  last = {}
}

/**
 * Drops the second press of a finger that was meant for something else: the button has just changed what it does, come
 * to stand there, or moved there with its row. `meaning` tells what it does.
 */
export const useMeantPress = (
  meaning: string | undefined,
  onPress: PressableProps['onPress'],
): PressableProps['onPress'] => {
  const row = useContext(RowPlace)
  const own = useRef({ meaning, since: Date.now(), isNew: true }).current
  if (own.meaning !== meaning) Object.assign(own, { meaning, since: Date.now(), isNew: false })
  return (
    onPress &&
    (event => {
      const before = last
      const { pageX, pageY } = event?.nativeEvent ?? {}
      last = { pageX, pageY, meaning }
      // Who presses the same once more means it, although the button may have been away.
      const since = meaning && meaning === before.meaning ? 0 : own.since
      const byFinger = isNear(last, before) ? Math.max(since, row.movedAt) : 0
      // A key presses what has the focus, wherever that stands.
      const byKey = own.isNew ? 0 : since
      if (Date.now() - (pageX ? byFinger : byKey) >= moment) onPress(event)
    })
  )
}
