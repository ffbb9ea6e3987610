import { Pressable as Plain, type PressableProps } from 'react-native'
import { useMeantPress } from './meantPress'

/** What a finger presses, without a look of its own. */
export const Pressable = (props: PressableProps) => <Plain {...props} onPress={useMeantPress(props)} />
