import { StyleSheet, Text, View } from 'react-native'
import { Strings } from '../localization/Strings'
import { AppColors } from './AppColors'
import { PlatformTouchable } from './PlatformTouchable'
import { text } from './textStyles'

interface Props<Written> {
  written: Written
  again: (written: Written) => unknown
  remove: (written: Written) => unknown
}

/** Stands below a comment or message that has not been taken yet: it is on its way, or may be sent again. */
export const Unsent = <Written extends { sending?: 'running' | 'failed' }>({
  written,
  again,
  remove,
}: Props<Written>) => {
  if (written.sending === 'running')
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
        <PlatformTouchable key={label} onPress={() => act(written)} hitSlop={8} style={styles.choice}>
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
