import type { ComponentProps } from 'react'
import { Pressable as Plain } from 'react-native'
import { useMeantPress } from './meantPress'

/** What a finger presses, without a look of its own. */
export const Pressable = (props: ComponentProps<typeof Plain>) => (
  <Plain {...props} onPress={useMeantPress(props)} />
)
