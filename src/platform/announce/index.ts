import { AccessibilityInfo } from 'react-native'
import type { Announce } from './types'

/** iOS would leave out what comes while it reads the button that was pressed. */
export const announce: Announce = text =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
