import { StyleSheet } from 'react-native'
import icons from '../../assets/icons/icons.json'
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
    // The place that it takes once the font is there.
    style: [styles.icon, { fontSize: size, minWidth: size, color }, style],
    children: String.fromCodePoint(icons[name]),
  })

const styles = StyleSheet.create({
  icon: { fontFamily: 'icons', fontWeight: 'normal', textAlign: 'left', userSelect: 'none' },
})
