import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import type { CommentRecord } from '../../../records/CommentRecord'

type Act = (comment: CommentRecord) => unknown

/** Stands below a comment that the server has not taken yet: it is on its way, or may be sent again. */
export const Unsent = ({ comment, again, remove }: { comment: CommentRecord; again: Act; remove: Act }) => {
  if (comment.sending === 'running')
    return (
      <Text accessibilityLiveRegion="polite" style={styles.running}>
        {Strings.sending}
      </Text>
    )
  return (
    <View style={styles.choices}>
      {[
        { label: Strings.tryAgain, act: again },
        { label: Strings.discard, act: remove },
      ].map(({ label, act }) => (
        <PlatformTouchable key={label} onPress={() => act(comment)} hitSlop={8} style={styles.choice}>
          <Text style={styles.label}>{label}</Text>
        </PlatformTouchable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  running: { ...text.small, marginTop: 6 },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 20, marginTop: 4 },
  choice: { minHeight: 32, justifyContent: 'center' },
  label: { ...text.smallBold, color: AppColors.link },
})
