import { useRef } from 'react'
import { type GestureResponderEvent, Switch, type SwitchProps } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { useMeantPress } from '../../components/meantPress'
import { useDisabled } from '../../components/useDisabled'

const track = { true: AppColors.appTheme, false: AppColors.off }
/** A browser has a colour of its own for the knob of a switch that is on. */
const inBrowser: object = { activeThumbColor: AppColors.white }

type Props = Pick<SwitchProps, 'value' | 'onValueChange' | 'disabled'> & { label: string }

/** A switch in the app's colours. */
export const OnOff = ({ label, disabled = false, onValueChange, ...state }: Props) => {
  // A switch does not say where it was pressed, but the touch before does. A key has none.
  const isMeant = useRef(true)
  const press = useMeantPress({
    accessibilityLabel: label,
    onPress: () => {
      isMeant.current = true
    },
  })
  const touched = (event: GestureResponderEvent) => {
    isMeant.current = false
    press?.(event)
    return false
  }
  const change = (value: boolean) => {
    if (isMeant.current) onValueChange?.(value)
    isMeant.current = true
  }
  return (
    <Switch
      accessibilityLabel={label}
      trackColor={track}
      ios_backgroundColor={AppColors.off}
      thumbColor={AppColors.white}
      {...inBrowser}
      {...state}
      {...useDisabled(disabled)}
      onStartShouldSetResponderCapture={touched}
      onValueChange={disabled ? undefined : change}
    />
  )
}
