import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface PlayerFrameHandle {
  send: (text: string) => void
}

export interface PlayerFrameProps {
  ref?: Ref<PlayerFrameHandle>
  /** The player's page. */
  url: string
  /** Hears the texts that the player posts to the page around it. */
  onMessage: (text: string) => void
  style?: StyleProp<ViewStyle>
}
