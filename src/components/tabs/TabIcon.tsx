import { Image, StyleSheet } from 'react-native'
import { AppColors } from '../AppColors'
import { Icon, type IconName } from '../Icon'

const chapel = require('../../../assets/chapel.png')
export const tabColours = { current: AppColors.link, other: '#42526e' }

interface Props {
  icon: IconName | 'chapel'
  focused?: boolean
  size?: number
  color?: string
}

/** An icon of a tab or a menu; the current tab's is blue. */
export const TabIcon = ({
  icon,
  focused,
  size = 25,
  color = focused ? tabColours.current : tabColours.other,
}: Props) =>
  icon === 'chapel' ? (
    <Image source={chapel} tintColor={color} style={[styles.picture, { width: size, height: size }]} />
  ) : (
    <Icon name={icon} size={size} color={color} />
  )

const styles = StyleSheet.create({ picture: { resizeMode: 'contain' } })
