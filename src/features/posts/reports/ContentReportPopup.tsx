import { type ReactNode, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon, type IconName } from '../../../components/Icon'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { PopUp } from '../../../components/sheets/PopUp'
import { text, textScale } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import { useAppDispatch } from '../../../store/AppStore'
import { useSending } from '../../../utils/useSending'
import { ReasonInput } from './ReasonInput'
import {
  type ReportedRecord,
  type ReportOptions,
  type ReportReason,
  ReportReasonCodes,
  sendReport,
} from './reports'

type Row = ReportReason & { label: () => string; icon: IconName }

const aboutWords: Row[] = [
  {
    type: ReportReasonCodes.inappropriate,
    reason: 'InAppropriate',
    label: () => Strings.INAPPROPRIATE,
    icon: 'alert-circle-outline',
  },
  {
    type: ReportReasonCodes.fakeNews,
    reason: 'Fake News',
    label: () => Strings.FAKENEWS,
    icon: 'newspaper-outline',
  },
  {
    type: ReportReasonCodes.spam,
    reason: 'Spam',
    label: () => Strings.FEELSLIKESPAM,
    icon: 'mail-unread-outline',
  },
]

const aboutMember: Row[] = [
  {
    type: ReportReasonCodes.inappropriate,
    reason: 'InAppropriate',
    label: () => Strings.postInappropritae.toUpperCase(),
    icon: 'alert-circle-outline',
  },
  {
    type: ReportReasonCodes.spam,
    reason: 'Spam',
    label: () => Strings.fakeAccount.toUpperCase(),
    icon: 'person-remove-outline',
  },
  {
    type: ReportReasonCodes.fakeNews,
    reason: 'Fake News',
    label: () => Strings.fakeName.toUpperCase(),
    icon: 'id-card-outline',
  },
]

interface Props extends ReportOptions {
  /** What the user wants to report. The dialog is open while there is something. */
  item?: ReportedRecord
  /** `isDone` once the user has been thanked. */
  onClose: (isDone: boolean) => void
  /** The server has taken the report. */
  onSuccess?: (item: ReportedRecord) => void
}

/** The dialog that reports something: choose a reason or write one, send it, be thanked. `useReport` opens it. */
export function ContentReportPopup({ item, onClose, onSuccess, ...options }: Props) {
  const dispatch = useAppDispatch()
  const [step, setStep] = useState<'reasons' | 'writing' | 'thanks'>('reasons')
  const { isSending, send } = useSending()
  const [text, setText] = useState('')
  const [isMissing, setIsMissing] = useState(false)
  // Starts over when it opens; while it fades away it stays as it was.
  const [shown, setShown] = useState(item)
  if (item !== shown) {
    setShown(item)
    if (item) {
      setStep('reasons')
      setText('')
    }
  }

  const close = () => onClose(step === 'thanks')
  const open = useRef(item)
  open.current = item
  const report = (reason: ReportReason) =>
    send(async () => {
      const { outcome } = item ? await dispatch(sendReport(options, item, reason)) : {}
      if (!item || outcome !== 'ok') return
      // By now the dialog may be about something else.
      if (open.current === item) setStep('thanks')
      onSuccess?.(item)
    })
  const write = () => {
    setIsMissing(false)
    setStep('writing')
  }
  const submit = () => {
    if (text.trim()) report({ type: ReportReasonCodes.other, reason: text.trim() })
    else setIsMissing(true)
  }

  const steps: Record<typeof step, () => ReactNode> = {
    reasons: () => (
      <>
        <Heading title={Strings.report} text={Strings.WeTellYourIdentityAnyone} />
        {(options.reportType === 'User' ? aboutMember : aboutWords).map(({ label, icon, ...reason }) => (
          <Choice key={icon} icon={icon} text={label()} onPress={() => report(reason)} />
        ))}
        <Choice icon="create-outline" text={Strings.other.toUpperCase()} onPress={write} />
        <PlatformTouchable onPress={close} style={styles.cancel}>
          <Text style={styles.cancelText}>{Strings.cancelBtn}</Text>
        </PlatformTouchable>
      </>
    ),
    writing: () => (
      <>
        <Heading icon="flag" title={Strings.WriteReport} text={Strings.PleaseEnterYouAreReporting} />
        <View style={styles.words}>
          <ReasonInput
            autoFocus
            isMissing={isMissing}
            value={text}
            onChangeText={setText}
            placeholder={Strings.writeYourReport}
            style={styles.input}
          />
        </View>
        <View style={styles.buttons}>
          <Button text={Strings.cancelBtn} onPress={() => setStep('reasons')} />
          <Button text={Strings.SUBMIT} onPress={submit} isMain />
        </View>
      </>
    ),
    thanks: () => (
      <>
        <Heading
          icon="checkmark-circle"
          title={Strings.ThanksForReporting}
          text={`${Strings.WeAareReviewingNecessaryAction}.`}
        />
        <View style={styles.buttons}>
          <Button text={Strings.close} onPress={close} isMain />
        </View>
      </>
    ),
  }

  return (
    <PopUp visible={!!item} onClose={close} style={styles.card}>
      {steps[step]()}
      {isSending && (
        <View accessibilityRole="progressbar" style={styles.busy}>
          <ActivityIndicator size="large" color={AppColors.appTheme} />
        </View>
      )}
    </PopUp>
  )
}

const Heading = ({ icon, title, text }: { icon?: IconName; title: string; text: string }) => (
  <View style={styles.heading}>
    {icon && <Icon name={icon} size={44} color={AppColors.appHeaderTop} />}
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.text}>{text}</Text>
  </View>
)

const Choice = ({ icon, text, onPress }: { icon: IconName; text: string; onPress: () => void }) => (
  <PlatformTouchable onPress={onPress} style={styles.choice}>
    <Icon name={icon} size={22} color={AppColors.appHeaderTop} />
    <Text style={styles.choiceText}>{text}</Text>
  </PlatformTouchable>
)

const Button = ({ text, onPress, isMain }: { text: string; onPress: () => void; isMain?: boolean }) => (
  <PlatformTouchable onPress={onPress} style={[styles.button, isMain && styles.main]}>
    <Text style={[styles.cancelText, isMain && styles.mainText]}>{text}</Text>
  </PlatformTouchable>
)

const styles = StyleSheet.create({
  card: { padding: 0 },
  heading: { alignItems: 'center', gap: 8, padding: 24, paddingBottom: 18 },
  title: { ...text.title, textAlign: 'center' },
  text: { ...text.body, color: AppColors.appText, textAlign: 'center' },
  choice: {
    minHeight: 52,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 24,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
  },
  choiceText: { ...text.bold, flex: 1 },
  cancel: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
  },
  cancelText: { ...text.bold, color: AppColors.appTheme },
  words: { marginHorizontal: 24 },
  input: { backgroundColor: AppColors.ground },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, padding: 24, paddingTop: 18 },
  button: {
    flexGrow: 1,
    flexBasis: 110 * textScale,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    overflow: 'hidden',
    backgroundColor: AppColors.ground,
  },
  main: { backgroundColor: AppColors.appTheme },
  mainText: { color: AppColors.white },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.7)',
  },
})
