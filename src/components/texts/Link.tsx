import type { Ref } from 'react'
import { Text, type TextProps } from 'react-native'
import { useMeantPress } from '../meantPress'

/** Words that lead somewhere. Without `onPress` they are plain ones. */
export const Link = (props: TextProps & { ref?: Ref<Text> }) => {
  const press = useMeantPress(props)
  return <Text accessibilityRole={press && 'link'} {...props} onPress={press} />
}
