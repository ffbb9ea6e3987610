import { AccessibilityInfo } from 'react-native'
import type { ReaderFocus } from './types'

export const readerFocus: ReaderFocus = {
  // Screen readers press with a click, fingers do not.
  watch: used => ({ onClickCapture: ({ target }: { target: unknown }) => used(target) }) as object,
  move: (control, heading) => {
    const place = control ?? heading.current
    if (place) AccessibilityInfo.sendAccessibilityEvent(place as never, 'focus')
  },
  // Before, the system looks for a place of its own.
  delay: 600,
}
