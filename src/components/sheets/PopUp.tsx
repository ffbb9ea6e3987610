import type { ReactNode } from 'react'
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppColors } from '../AppColors'
import { Modal } from '../Modal'
import { KeyboardSpace } from '../screen/KeyboardSpace'

interface Props {
  visible?: boolean
  /** Answers the back key. Without it only the buttons inside lead on. */
  onClose?: () => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A card over the dimmed screen, above the keyboard. */
export const PopUp = ({ visible, onClose, style, children }: Props) => (
  <Modal transparent statusBarTranslucent animationType="fade" visible={visible} onRequestClose={onClose}>
    <KeyboardSpace style={styles.dim}>
      <View accessibilityViewIsModal style={styles.card}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.content, style]}>
          {children}
        </ScrollView>
      </View>
    </KeyboardSpace>
  </Modal>
)

const styles = StyleSheet.create({
  dim: { alignItems: 'center', justifyContent: 'center', backgroundColor: AppColors.veil },
  card: {
    width: '90%',
    maxWidth: 420,
    maxHeight: '96%',
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: AppColors.white,
  },
  content: { padding: 24 },
})
