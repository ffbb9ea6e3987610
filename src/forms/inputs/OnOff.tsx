import { Switch, type SwitchProps } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { useDisabled } from '../../components/useDisabled'

const track = { true: AppColors.appTheme, false: AppColors.off }
/** A browser has a colour of its own for the knob of a switch that is on. */
const inBrowser: object = { activeThumbColor: AppColors.white }

type Props = Pick<SwitchProps, 'value' | 'onValueChange' | 'disabled'> & { label: string }

/** A switch in the app's colours. */
export const OnOff = ({ label, disabled = false, onValueChange, ...state }: Props) => (
  <Switch
    accessibilityLabel={label}
    trackColor={track}
    ios_backgroundColor={AppColors.off}
    thumbColor={AppColors.white}
    {...inBrowser}
    {...state}
    {...useDisabled(disabled)}
    onValueChange={disabled ? undefined : onValueChange}
  />
)
