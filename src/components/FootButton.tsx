import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from './AppColors'
import { MainButton } from './MainButton'

/** The main button of a screen, below all that scrolls. */
export const FootButton = (props: ComponentProps<typeof MainButton>) => (
  <View style={styles.foot}>
    <MainButton {...props} />
  </View>
)

const styles = StyleSheet.create({
  foot: { padding: 16, backgroundColor: AppColors.white },
})
