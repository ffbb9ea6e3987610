import { useEffect, useSyncExternalStore } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Strings } from '../../localization/Strings'
import { closeDialog, currentNotices, type Dialog, watchNotices } from '../../utils/notices'
import { AppColors } from '../AppColors'
import { PlaceContext, tellMoved } from '../meantPress'
import { noOutline } from '../noOutline'
import { PlatformTouchable } from '../PlatformTouchable'
import { text, textScale } from '../textStyles'
import { Layer } from './Layer'
import { Toast } from './Toast'
import { Working } from './Working'

/** Draws what `toast` and `showDialog` ask for. The app has one, above all screens. */
export const NoticeHost = () => {
  const { toast, told, dialogs, working } = useSyncExternalStore(watchNotices, currentNotices)
  return (
    <>
      <Toast key={told} text={toast} />
      <Working isOn={working.length > 0 && !toast} />
      {dialogs[0] && <DialogBox dialog={dialogs[0]} />}
    </>
  )
}

const DialogBox = ({ dialog }: { dialog: Dialog }) => {
  const { title, text, buttons = [{ text: Strings.ok }], onBack } = dialog
  const close = (go?: () => void) => {
    // A second tap must not answer the dialog that comes next.
    if (currentNotices().dialogs[0] !== dialog) return
    closeDialog()
    go?.()
  }
  useEffect(() => tellMoved(place => place === dialog), [dialog])
  const isColumn = buttons.length > 2 || buttons.some(button => button.text.length > 16)
  return (
    <Layer onBack={() => close(onBack)}>
      <View style={styles.dim}>
        <View accessibilityRole="alert" accessibilityViewIsModal style={styles.box}>
          {!!title && (
            <Text accessibilityRole="header" style={styles.title}>
              {title}
            </Text>
          )}
          {/* Takes the browser's focus: it may open under whoever types, and a space would press a button. */}
          <ScrollView tabIndex={-1} style={[styles.scroll, noOutline]}>
            <Text style={styles.text}>{text}</Text>
          </ScrollView>
          <View style={isColumn ? styles.column : styles.row}>
            <PlaceContext value={dialog}>
              {buttons.map((button, index) => {
                const isMain = index === buttons.length - 1 && !button.isCancel
                return (
                  <PlatformTouchable
                    key={button.text}
                    onPress={() => close(button.onPress)}
                    style={[styles.button, !isColumn && styles.share, isMain && styles.main]}
                  >
                    <Text style={[styles.buttonText, isMain && styles.mainText]}>{button.text}</Text>
                  </PlatformTouchable>
                )
              })}
            </PlaceContext>
          </View>
        </View>
      </View>
    </Layer>
  )
}

const styles = StyleSheet.create({
  dim: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: AppColors.veil },
  box: {
    width: '84%',
    maxWidth: 360,
    maxHeight: '90%',
    padding: 24,
    paddingBottom: 20,
    borderRadius: 20,
    backgroundColor: AppColors.white,
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  title: { ...text.title, marginBottom: 8, textAlign: 'center' },
  text: { ...text.body, color: AppColors.appText, textAlign: 'center' },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 22 },
  column: { gap: 8, marginTop: 22 },
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 22,
    overflow: 'hidden',
    backgroundColor: AppColors.ground,
  },
  // Large texts take a line each.
  share: { flexGrow: 1, flexBasis: 100 * textScale },
  main: { backgroundColor: AppColors.appTheme },
  buttonText: { ...text.bold, color: AppColors.appTheme, textAlign: 'center' },
  mainText: { color: AppColors.white },
})
