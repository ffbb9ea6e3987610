import { Platform, type ViewStyle } from 'react-native'

/** For frames with something beside them. A browser would scroll a hidden one towards what gets the focus there. */
export const clipped = { overflow: Platform.OS === 'web' ? 'clip' : 'hidden' } as ViewStyle

/** The same for what scrolls up and down: the room around buttons at its edges would let it move sideways, too. */
export const clippedAside = (Platform.OS === 'web' ? { overflowX: 'clip' } : undefined) as
  | ViewStyle
  | undefined
