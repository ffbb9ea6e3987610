import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon, type IconName } from '../../components/Icon'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { text } from '../../components/textStyles'
import { useFault } from '../Fault'
import { closeKeyboard } from '../keepFocus'

interface Props {
  label: string
  /** What has been chosen. */
  value?: string
  icon?: IconName
  disabled?: boolean
  onPress: () => void
}

/** A field of a form whose value is chosen elsewhere. */
export const ValueButton = ({ label, value, icon = 'chevron-down', disabled, onPress }: Props) => {
  const fault = useFault()
  return (
    <PlatformTouchable
      accessibilityLabel={[label, value].filter(Boolean).join(', ')}
      disabled={disabled}
      onPress={() => {
        // An iPhone would bring it back once the choice is made.
        closeKeyboard()
        onPress()
      }}
      {...fault}
      style={[styles.field, fault && styles.wrong]}
    >
      <Text numberOfLines={2} style={[styles.value, !value && styles.hint]}>
        {value || label}
      </Text>
      <Icon name={icon} size={18} color={AppColors.appText} />
    </PlatformTouchable>
  )
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 52,
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderRadius: 14,
    borderWidth: 1.5,
    borderColor: AppColors.trasparent,
    overflow: 'hidden',
    backgroundColor: AppColors.ground,
  },
  wrong: { borderColor: AppColors.appRed, backgroundColor: AppColors.appLightRed },
  value: { ...text.body, flex: 1 },
  hint: { color: AppColors.appText },
})
