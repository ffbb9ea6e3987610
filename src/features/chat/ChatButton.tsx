import { StyleSheet } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { IconButton } from '../../components/IconButton'
import { Strings } from '../../localization/Strings'

interface Props {
  /** Whom the conversation is with. */
  name: string
  onPress: () => void
}

/** Opens a conversation, from a row of a list. */
export const ChatButton = ({ name, onPress }: Props) => (
  <IconButton
    icon="chatbubble-ellipses-outline"
    label={`${Strings.chat} ${name}`}
    color={AppColors.appTheme}
    hitSlop={0}
    onPress={onPress}
    style={styles.button}
  />
)

const styles = StyleSheet.create({ button: { minWidth: 44, minHeight: 44 } })
