import { useEffect, useMemo, useRef, useState } from 'react'
import { Platform, ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { IconButton } from '../../../components/IconButton'
import { MainButton } from '../../../components/MainButton'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { CodeInput } from '../../../forms/inputs/CodeInput'
import { Strings } from '../../../localization/Strings'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { useAppDispatch } from '../../../store/AppStore'
import { useHardwareBack } from '../../../utils/hooks'
import { toastError } from '../../../utils/notices'
import { type PasscodeReply, type PasscodeRequest, sendPasscode } from './passcodes'

const resendPause = 60_000
const hasExpired = ({ expirationDate }: PasscodeReply) => new Date(expirationDate) < new Date()

interface Props {
  /** How the passcode was asked for, and what came of it. */
  params: PasscodeRequest & { data: PasscodeReply }
  onVerify: (passcode: string, sent: PasscodeReply) => void
  /** The requests that `onVerify` starts. */
  loading?: ApiKey[]
  /** Back to what was typed before, which may be wrong. */
  onBack?: () => void
  /** The way out for a member who cannot be reached there any more. */
  onLogOut?: () => void
}

/** The six digits that were sent to the user. The phone's own back key leads nowhere from here. */
export function PasscodeEntry({ params, onVerify, loading = [], onBack, onLogOut }: Props) {
  const dispatch = useAppDispatch()
  const [sent, setSent] = useState(params.data)
  // Where a code comes too late already, the clock of the device is ahead: the server alone can tell.
  const isClockAhead = useMemo(() => hasExpired(sent), [sent])
  const [phoneNumber, setPhoneNumber] = useState(params.phoneNumber)
  const [code, setCode] = useState('')
  const [isPaused, setIsPaused] = useState(false)
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(pause.current), [])
  useHardwareBack(Platform.OS === 'web' && onBack ? onBack : () => toastError(Strings.notAllowedHere))

  const verify = () => {
    if (hasExpired(sent) && !isClockAhead) return toastError(Strings.codeExpired)
    onVerify(code, sent)
  }
  /** Without a number it goes to the address. */
  const resend = async (to: string) => {
    setIsPaused(true)
    const { email, fullName, oldUser = false } = params
    const data = await dispatch(sendPasscode({ email, phoneNumber: to, fullName, oldUser }))
    if (data) {
      setSent(data)
      setPhoneNumber(to)
      // The new code may have come before this answer, and be typed already.
      setCode(typed => (typed === code ? '' : typed))
    }
    pause.current = setTimeout(() => setIsPaused(false), resendPause)
  }
  const isPhone = sent.type === 1
  const address = isPhone ? params.phoneNumber : params.email
  const title = isPhone ? Strings.codeSentToNumber : Strings.codeSentToEmail
  const ways = [[Strings.requestNewCode, phoneNumber]]
  // A message may never arrive, and an older account may have a number that is no longer the member's.
  if (isPhone) ways.push([Strings.codeByEmail, ''])
  return (
    <Screen header="none" loading={loading} aboveKeyboard style={styles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <View style={styles.emblem}>
          <Icon
            name={isPhone ? 'chatbubble-ellipses-outline' : 'mail-open-outline'}
            size={40}
            color={AppColors.appHeaderTop}
          />
        </View>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.address}>{address}</Text>
        {/* The cells for a new code have the focus anew. */}
        <CodeInput key={sent.expirationDate} value={code} onChange={setCode} label={title} />
        <MainButton
          text={Strings.verifyCode}
          disabled={code.length < 6}
          onPress={verify}
          style={styles.verify}
        />
        {ways.map(([text, to]) => (
          <PlatformTouchable
            key={text}
            disabled={isPaused}
            onPress={() => resend(to)}
            style={[styles.resend, isPaused && styles.paused]}
          >
            <Text style={styles.link}>{text}</Text>
          </PlatformTouchable>
        ))}
        {onLogOut && (
          <PlatformTouchable onPress={onLogOut} style={styles.resend}>
            <Text style={styles.link}>{Strings.logouts}</Text>
          </PlatformTouchable>
        )}
      </ScrollView>
      {onBack && (
        <IconButton
          icon="arrow-back"
          label={Strings.goBack}
          hitSlop={25}
          onPress={onBack}
          style={styles.back}
        />
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  page: {
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    paddingTop: 72,
    paddingHorizontal: 24,
    paddingBottom: 24,
  },
  emblem: {
    alignSelf: 'center',
    width: 88,
    height: 88,
    borderRadius: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.ground,
  },
  title: { ...text.title, marginTop: 28, textAlign: 'center' },
  address: { ...text.body, marginTop: 8, marginBottom: 32, textAlign: 'center' },
  verify: { marginTop: 44 },
  resend: { alignSelf: 'center', marginTop: 8, padding: 14 },
  paused: { opacity: 0.3 },
  back: { position: 'absolute', top: 16, left: 20 },
  link: { ...text.bold, color: AppColors.appHeaderTop, textAlign: 'center' },
})
