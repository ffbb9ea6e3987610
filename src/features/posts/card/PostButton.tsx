import { memo, type ReactNode } from 'react'
import { Platform, StyleSheet, Text } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon, type IconName } from '../../../components/Icon'
import { PlatformTouchable, type TouchableProps } from '../../../components/PlatformTouchable'
import { text } from '../../../components/textStyles'

interface Props extends TouchableProps {
  icon: ReactNode
  label: string
  /** For a button that stays pressed. */
  isOn?: boolean
}

/** How a button tells that it stays pressed: browsers and phones have different words. */
export const pressedState = (isOn?: boolean) => ({
  [Platform.OS === 'web' ? 'aria-pressed' : 'aria-selected']: isOn,
})

/** A button of the row under a post. The next post takes it over as it is, where nothing about it differs. */
export const PostButton = memo(({ icon, label, isOn, ...rest }: Props) => (
  <PlatformTouchable {...pressedState(isOn)} {...rest} style={styles.button}>
    {icon}
    <Text style={[styles.label, isOn && styles.on]}>{label}</Text>
  </PlatformTouchable>
))

export const postIcon = (name: IconName) => <Icon name={name} size={21} color={AppColors.appText} />

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', minHeight: 46, gap: 5 },
  label: { ...text.smallBold, color: AppColors.appText },
  on: { color: AppColors.appTheme },
})
