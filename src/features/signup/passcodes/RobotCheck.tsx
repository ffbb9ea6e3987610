import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Modal } from '../../../components/Modal'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import { RobotCheckFrame } from '../../../platform/robotCheck'

interface Props {
  visible: boolean
  /** Hears the token of a passed check, or "cancel", "expired" or "error". */
  onMessage: (message: string) => void
}

/** Asks the user to prove that they are a person. */
export function RobotCheck({ visible, onMessage }: Props) {
  return (
    <Modal visible={visible} transparent animationType="fade" onRequestClose={() => onMessage('cancel')}>
      <View style={styles.veil}>
        <View style={styles.card}>
          <RobotCheckFrame onMessage={onMessage} style={styles.check} />
          <PlatformTouchable style={styles.cancel} onPress={() => onMessage('cancel')}>
            <Text style={styles.text}>{Strings.cancel}</Text>
          </PlatformTouchable>
        </View>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    backgroundColor: AppColors.veil,
  },
  // The pictures of a second question need the height.
  card: {
    width: '100%',
    maxWidth: 420,
    height: '80%',
    maxHeight: 600,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: AppColors.white,
  },
  check: { flex: 1 },
  cancel: { alignItems: 'center', padding: 16, borderTopWidth: 1, borderColor: AppColors.line },
  text: { ...text.bold, color: AppColors.appHeaderTop },
})
