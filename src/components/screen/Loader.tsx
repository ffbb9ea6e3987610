import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppColors } from '../AppColors'

/** The busy sign, in the middle of the area it is given. */
export const Loader = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.area, style]}>
    <ActivityIndicator size="large" color={AppColors.appTheme} />
  </View>
)

const styles = StyleSheet.create({
  area: {
    flexGrow: 1,
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.trasparent,
  },
})
