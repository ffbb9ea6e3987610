import { RefreshControl, type RefreshControlProps } from 'react-native'
import { AppColors } from '../../components/AppColors'

/** The system's own pull to refresh. */
export const PullToRefresh = (props: RefreshControlProps) => (
  <RefreshControl colors={[AppColors.appTheme]} tintColor={AppColors.appTheme} {...props} />
)
