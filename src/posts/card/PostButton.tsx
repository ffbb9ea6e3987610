import type { ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon, type IconName } from '../../components/Icon'
import { PlatformTouchable, type TouchableProps } from '../../components/PlatformTouchable'

interface Props extends TouchableProps {
  icon: ReactNode
  label: string
  isOn?: boolean
  /** Where in its third of the row the button stands. */
  at?: 'flex-start' | 'center' | 'flex-end'
}

/** A button of the row under a post. */
export const PostButton = ({ icon, label, isOn, at = 'center', ...rest }: Props) => (
  <PlatformTouchable {...rest} style={[styles.button, { justifyContent: at }]}>
    {icon}
    <Text numberOfLines={1} style={[styles.label, isOn && styles.on]}>
      {label}
    </Text>
  </PlatformTouchable>
)

export const postIcon = (name: IconName) => <Icon name={name} size={21} color={grey} />

const grey = '#5d5a63'

const styles = StyleSheet.create({
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 46,
    gap: 7,
  },
  label: { flexShrink: 1, fontFamily: 'Lato-Bold', fontSize: 14, color: grey },
  on: { color: AppColors.appTheme },
})
