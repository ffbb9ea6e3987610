import glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json'
import type { CSSProperties } from 'react'
import { StyleSheet, type TextStyle } from 'react-native'
import { AppColors } from './AppColors'
import type { IconProps } from './Icon'

export type { IconName } from './Icon'

/** The same in a browser: a list of posts draws many, and feels the weight of a `Text` for each. */
export const Icon = ({
  name,
  size = 24,
  color = AppColors.headerContent,
  style,
  accessibilityLabel: label,
}: IconProps) => (
  <span
    {...(label ? { role: 'img', 'aria-label': label } : { 'aria-hidden': true })}
    style={{
      fontSize: size,
      color: color as string,
      ...(StyleSheet.flatten<TextStyle>(style) as CSSProperties),
      fontFamily: 'ionicons',
      userSelect: 'none',
    }}
  >
    {String.fromCodePoint(glyphs[name])}
  </span>
)
