import { StyleSheet, View } from 'react-native'
import { AppColors } from './AppColors'
import type { IconName } from './Icon'
import { IconButton } from './IconButton'
import { StyleHelpers } from './StyleHelpers'

interface Props {
  icon?: IconName
  label: string
  onPress: () => void
}

/** The round button over the lower corner of a list, which adds to it. */
export const AddButton = ({ icon = 'add', label, onPress }: Props) => (
  <View style={styles.place}>
    <IconButton icon={icon} size={30} label={label} onPress={onPress} style={styles.button} />
  </View>
)

/** Leaves the last row free of the button. */
export const belowRows = { paddingBottom: 96 }
/** For the list below the button, where what the keyboard leads to comes to rest above it, too. */
export const underButton = {
  contentContainerStyle: belowRows,
  overrideProps: { style: { scrollPaddingBottom: 96 } },
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    right: 20,
    bottom: 20,
    borderRadius: 28,
    backgroundColor: AppColors.appYellowButton,
    ...StyleHelpers.parishCardShadow(),
  },
  button: { width: 56, height: 56, borderRadius: 28, overflow: 'hidden' },
})
