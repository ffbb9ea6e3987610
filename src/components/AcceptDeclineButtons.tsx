import { StyleSheet, View } from 'react-native'
import { Strings } from '../localization/Strings'
import { AppColors } from './AppColors'
import { IconButton } from './IconButton'

interface Props {
  /** Whom or what it is about, for those who do not see what the buttons stand beside. */
  name?: string
  onDecline?: () => void
  onAccept?: () => void
}

/** A cross and a tick for requests and invitations. */
export const AcceptDeclineButtons = ({ name = '', onDecline, onAccept }: Props) => (
  <View style={styles.row}>
    <IconButton
      icon="close-circle"
      label={`${Strings.decline} ${name}`.trim()}
      size={28}
      color={AppColors.appRed}
      hitSlop={8}
      onPress={onDecline}
    />
    <IconButton
      icon="checkmark-circle"
      label={`${Strings.accept} ${name}`.trim()}
      size={28}
      color={AppColors.appMintGreen}
      hitSlop={8}
      onPress={onAccept}
    />
  </View>
)

const styles = StyleSheet.create({
  row: {
    // As wide as what follows for a friend.
    width: 78,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    margin: 5,
    paddingVertical: 8,
  },
})
