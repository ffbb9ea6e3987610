import { Platform, type ViewStyle } from 'react-native'

/** For frames with something beside them. A browser would scroll a hidden one towards what gets the focus there. */
export const clipped = { overflow: Platform.OS === 'web' ? 'clip' : 'hidden' } as ViewStyle
