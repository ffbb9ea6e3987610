import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { text } from '../../../components/textStyles'
import { ColouredInput } from '../../../forms/inputs/ColouredInput'
import { besideField, sendingOnEnter } from '../../../forms/keepFocus'
import { Strings } from '../../../localization/Strings'
import { useTyped } from '../../../network/useTyped'
import { longestMessage } from '../core/held'

interface Props {
  room: string
  onSend: (text: string) => boolean
}
const nothing = { text: '' }

/** Where a member writes. What `onSend` does not take stays. */
export const WriteBox = ({ room, onSend }: Props) => {
  const [{ text: typed }, keep] = useTyped(room, nothing)
  const send = () => {
    const said = typed.trim()
    if (said && onSend(said)) keep(nothing)
  }
  return (
    <View style={styles.box}>
      <ColouredInput
        multiline
        maxLength={longestMessage}
        accessibilityLabel={Strings.writeMessage}
        placeholder={`${Strings.writeMessage}...`}
        placeholderTextColor={AppColors.appTextPlaceholder}
        pieces={[{ text: typed }]}
        textStyle={styles.text}
        onChangeText={text => keep({ text })}
        {...sendingOnEnter(send)}
        style={styles.input}
      />
      <IconButton
        icon="send"
        label={Strings.send}
        color={AppColors.appTheme}
        // More would reach below the window, and a browser could scroll there.
        hitSlop={8}
        onPress={send}
        {...besideField}
        style={styles.send}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 6,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.cardSeparator,
    backgroundColor: AppColors.white,
  },
  input: {
    flex: 1,
    minWidth: 0,
    maxHeight: 120,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: 21,
    backgroundColor: AppColors.ground,
  },
  text: { ...text.input, lineHeight: text.body.lineHeight, textAlignVertical: 'top' },
  send: { width: 44, height: 42 },
})
