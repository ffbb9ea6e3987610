import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { Picture } from '../../../components/pictures/Picture'
import { besideField, closeKeyboard } from '../../../forms/keepFocus'
import { Strings } from '../../../localization/Strings'
import { useTyped } from '../../../network/useTyped'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { MentionInput } from '../mentions/MentionInput'
import { type MentionText, noText } from '../mentions/mentionText'

interface Props {
  /** What the comment is under. */
  room: string
  onSend: (comment: MentionText) => void
}

/** Where a member writes a comment. */
export const CommentBox = ({ room, onSend }: Props) => {
  const [value, setValue] = useTyped<MentionText>(room, noText)
  // Somebody's name that is still being typed is no comment yet.
  const isReady =
    value.text.trim() !== '' && (value.picks.length > 0 || !/^\s*@[\p{L}\p{M}\p{N}_]*$/u.test(value.text))
  const send = () => {
    setValue(noText)
    closeKeyboard()
    onSend(value)
  }
  return (
    <View style={styles.box}>
      <Picture source={AppSingleToken.profilePic} style={styles.picture} />
      <View style={styles.input}>
        <MentionInput
          value={value}
          onChange={setValue}
          placeholder={`${Strings.addComment}..`}
          accessibilityLabel={Strings.addComment}
          style={styles.text}
        />
      </View>
      <IconButton
        icon="send"
        label={Strings.send}
        color={isReady ? AppColors.appButtonBottom : AppColors.gray}
        disabled={!isReady}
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
    gap: 10,
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.cardSeparator,
    backgroundColor: AppColors.white,
  },
  picture: { width: 36, height: 36, marginBottom: 2, borderRadius: 18, backgroundColor: AppColors.line },
  input: { flex: 1 },
  text: {
    maxHeight: 106,
    paddingVertical: 9,
    paddingHorizontal: 14,
    borderRadius: 20,
    backgroundColor: AppColors.ground,
  },
  send: { width: 36, height: 40 },
})
