import { Dimensions, Platform } from 'react-native'

// Taken once: the phone forms do not rotate, and sizes in style sheets are fixed anyway.
const screen = Dimensions.get('window')

export const isPlatformIOS = Platform.OS === 'ios'
export const isiPhoneX = isPlatformIOS && screen.height > 800

const fraction = (percent: number) => Math.min(Math.max(percent, 0), 100) / 100

/** A percentage of the window's width, height or diagonal. */
export const width = (percent: number) => screen.width * fraction(percent)
export const height = (percent: number) => screen.height * fraction(percent)
export const totalSize = (percent: number) => Math.hypot(screen.width, screen.height) * fraction(percent)

/** Where the app begins in a browser's window: on a computer it stands in a column in the middle. */
export const columnLeft = () => (Platform.OS === 'web' ? document.body.getBoundingClientRect().left : 0)
