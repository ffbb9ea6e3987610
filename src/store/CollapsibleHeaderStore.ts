import { observable } from 'mobx'
import { Animated } from 'react-native'

/** The scroll offset of the list on screen; the home header follows it. */
export const CollapsibleHeaderStore = observable({ collapsibleHeight: new Animated.Value(0) })
