import type { ReactNode } from 'react'
import { type StyleProp, Text, type TextStyle } from 'react-native'

/** One line, cut at its end. */
export const EllipsisText = ({ style, children }: { style?: StyleProp<TextStyle>; children?: ReactNode }) => (
  <Text numberOfLines={1} ellipsizeMode="tail" style={style}>
    {children}
  </Text>
)
