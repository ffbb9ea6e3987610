import type { RefObject } from 'react'
import type { Text, View, ViewProps } from 'react-native'

/** Where somebody is who reads the app by ear or goes through it by keyboard. */
export interface ReaderFocus {
  /** Makes the frame of a screen tell what was last used in it. */
  watch: (used: (control: unknown) => void) => ViewProps
  /** Goes to a control; when that is gone or none is given, to where the screen begins. */
  move: (control: unknown, heading: RefObject<Text | null>, frame: RefObject<View | null>) => void
  /** How long the screen needs to come up, in milliseconds. */
  delay: number
}
