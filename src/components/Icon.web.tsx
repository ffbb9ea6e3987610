import glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json'
import { StyleSheet } from 'react-native'
import { AppColors } from './AppColors'
import type { IconProps } from './Icon'

export type { IconName } from './Icon'

const { unstable_createElement: createElement } = require('react-native-web')

/** The same in a browser: a list of posts draws many, and feels the weight of a `Text` for each. */
export const Icon = ({
  name,
  size = 24,
  color = AppColors.headerContent,
  style,
  accessibilityLabel: label,
}: IconProps) =>
  createElement('span', {
    ...(label ? { role: 'img', 'aria-label': label } : { 'aria-hidden': true }),
    style: [styles.icon, { fontSize: size, color }, style],
    children: String.fromCodePoint(glyphs[name]),
  })

const styles = StyleSheet.create({
  icon: { fontFamily: 'ionicons', fontWeight: 'normal', textAlign: 'left', userSelect: 'none' },
})
