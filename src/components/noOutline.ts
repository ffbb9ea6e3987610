import { Platform, type TextStyle } from 'react-native'

/** For inputs whose surroundings show the focus, where a browser would draw a frame of its own. */
export const noOutline = (Platform.OS === 'web' ? { outlineStyle: 'none' } : {}) as TextStyle
