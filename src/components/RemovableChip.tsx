import { StyleSheet, Text, View } from 'react-native'
import { Strings } from '../localization/Strings'
import { AppColors } from './AppColors'
import { IconButton } from './IconButton'
import { text } from './textStyles'

interface Props {
  buttonText: string
  onCrossClicked: () => void
}

/** Something the user has chosen, with a cross that takes it away again. */
export const RemovableChip = ({ buttonText, onCrossClicked }: Props) => (
  <View style={styles.chip}>
    <Text numberOfLines={1} style={styles.text}>
      {buttonText}
    </Text>
    <IconButton
      icon="close"
      label={`${Strings.remove} ${buttonText}`}
      size={16}
      color={AppColors.appText}
      onPress={onCrossClicked}
      style={styles.cross}
    />
  </View>
)

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    marginTop: 10,
    marginLeft: 10,
    borderWidth: 1,
    borderColor: AppColors.appText,
    borderRadius: 24,
  },
  text: { ...text.body, flexShrink: 1, marginLeft: 12, color: AppColors.appText },
  cross: { padding: 8 },
})
