import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { MainButton } from '../../components/MainButton'
import { LoadingOverlay } from '../../components/screen/LoadingOverlay'
import { OnboardingFrame } from '../../components/screen/OnboardingFrame'
import { Screen } from '../../components/screen/Screen'
import { text } from '../../components/textStyles'
import { Link } from '../../components/texts/Link'
import { Form } from '../../forms/Form'
import { CodeInput } from '../../forms/inputs/CodeInput'
import { RadioRows } from '../../forms/inputs/RadioRows'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { request } from '../../network/request'
import { AppSingleToken } from '../../session/AppSingleToken'
import { storeSession } from '../../session/fields'
import { useAppDispatch } from '../../store/AppStore'
import { showDialog } from '../../utils/notices'
import { useSending } from '../../utils/useSending'

const codes = ['+91', '+1', '+63']
const places = ['Alabama, US', 'Alaska, US', 'Delaware, US', 'Samoa, US']

const digitsOf = (typed: string) => typed.replace(/\D/g, '')
/** Ten digits as they are written in the United States. */
export const phoneNumAutoFormat = (typed: string) => {
  const digits = digitsOf(typed)
  return digits.length === 10 ? `(${digits.slice(0, 3)}) ${digits.slice(3, 6)}-${digits.slice(6)}` : typed
}

/** Sends a passcode by message, or tells it by a call. */
const sendPasscode = (phoneNumber: string, action: 'sms' | 'call') =>
  request('generateOtp', { body: { phoneNumber, action }, via: 'basic', loader: 'none' })

/** Where the donor lives. Nobody is told. */
export const DonationLocation = ({ navigation }: ScreenProps<'DonationLocation'>) => {
  const [place, setPlace] = useState<string>()
  return (
    <Screen header="gradient" title={Strings.catholicChurch} style={styles.white}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Icon name="location-outline" size={120} color={AppColors.appTheme} style={styles.emblem} />
        <Text style={text.bold}>{Strings.selectYourLocation}</Text>
        <RadioRows
          label={Strings.selectYourLocation}
          options={places.map(one => [one, one] as const)}
          value={place}
          onChange={setPlace}
        />
        <MainButton text={Strings.next} onPress={() => navigation.push('PhoneVerification', {})} />
      </ScrollView>
    </Screen>
  )
}

/** A number that has been proved before may stay. */
const VerifiedNumber = ({ route, navigation }: ScreenProps<'PhoneVerification'>) => {
  const { phoneNumber = '', isPhoneVerified: _, ...page } = route.params
  const code = codes.find(one => phoneNumber.startsWith(one)) ?? ''
  return (
    <Screen title={Strings.phonenumber} style={styles.white}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text style={styles.number}>
          {code} {phoneNumAutoFormat(phoneNumber.slice(code.length))}
        </Text>
        <MainButton text={Strings.useOldNumber} onPress={() => navigation.push('DonationGive', page)} />
        <Link
          onPress={() => navigation.push('PhoneVerification', { ...page, moreBack: true })}
          style={styles.link}
        >
          {Strings.updatePhone}
        </Link>
      </ScrollView>
    </Screen>
  )
}

/** The donor's phone number, to which a passcode is sent. */
export const PhoneVerification = (props: ScreenProps<'PhoneVerification'>) => {
  const { isPhoneVerified, phoneNumber: held, ...page } = props.route.params
  if (isPhoneVerified && held) return <VerifiedNumber {...props} />
  const numberOf = ({ code, phone }: { code: string; phone: string }) => code + digitsOf(phone)
  return (
    <Form
      title={Strings.phonenumber}
      above={<Text style={styles.hint}>{Strings.otpMessage}</Text>}
      start={{ code: '', phone: '' }}
      settle={(_, { phone }) => (phone === undefined ? {} : { phone: phoneNumAutoFormat(digitsOf(phone)) })}
      fields={() => [
        {
          type: 'choice',
          name: 'code',
          label: Strings.code,
          options: codes.map(code => [code, code] as const),
          isRequired: true,
          missing: Strings.pleaseSelectCountryCode,
        },
        {
          type: 'phone',
          name: 'phone',
          label: Strings.phonenumber,
          hint: Strings.enterPhone,
          maxLength: 14,
          isRequired: true,
          missing: Strings.pleaseEnterPhoneNo,
        },
      ]}
      rules={({ phone }) => [['phone', digitsOf(phone).length > 10, Strings.pleaseEnterValidPhoneNo]]}
      submit={Strings.next}
      save={values => async dispatch => {
        const phoneNumber = numberOf(values)
        const answer = await dispatch(sendPasscode(phoneNumber, 'sms'))
        if (answer.outcome === 'ok') props.navigation.push('Phoneverify', { ...page, phoneNumber })
        return answer
      }}
      onSaved={() => {}}
    />
  )
}

/** Proves the number by its passcode, and leads on to the gift. */
export const Phoneverify = ({ route, navigation }: ScreenProps<'Phoneverify'>) => {
  const { phoneNumber = '', ...page } = route.params
  const dispatch = useAppDispatch()
  const { isSending, send } = useSending()
  const [otp, setOtp] = useState('')
  const [isVerifyOtp, setIsVerifyOtp] = useState(false)
  const goOn = () => navigation.push('DonationGive', page)

  const enter = (typed: string) => {
    setOtp(typed)
    if (typed.length < 6) return
    send(async () => {
      const { outcome } = await dispatch(
        request('verifyPhone', { body: { phoneNumber, otp: typed }, via: 'basic', loader: 'none' }),
      )
      if (outcome !== 'ok') return setOtp('')
      AppSingleToken.updatePhoneVerify(true)
      AppSingleToken.updatePhoneNumber(phoneNumber)
      storeSession({ isPhoneVerify: true, phoneNumber })
      setIsVerifyOtp(true)
      goOn()
    })
  }
  const call = () =>
    send(async () => {
      const { outcome } = await dispatch(sendPasscode(phoneNumber, 'call'))
      if (outcome === 'ok') showDialog({ text: Strings.youWillReceive })
    })
  return (
    <OnboardingFrame onBack={() => navigation.goBack()} overlay={<LoadingOverlay visible={isSending} />}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text style={styles.sky}>{Strings.verifyPhone}</Text>
        <Text accessibilityRole="header" style={styles.skyTitle}>
          {Strings.phonenumber}
        </Text>
        <Text style={styles.sky}>{Strings.verifyIntruction}</Text>
        <View style={styles.code}>
          <CodeInput value={otp} onChange={enter} label={Strings.verifyIntruction} />
          <MainButton
            text={Strings.next}
            onPress={() => (isVerifyOtp ? goOn() : showDialog({ text: Strings.pleaseVerifyOtpFirst }))}
          />
        </View>
        <Link onPress={call} style={styles.skyLink}>
          {Strings.otpOnCall}
        </Link>
      </ScrollView>
    </OnboardingFrame>
  )
}

const sky = { ...text.body, color: AppColors.white, textAlign: 'center' } as const
const styles = StyleSheet.create({
  white: { backgroundColor: AppColors.white },
  content: { gap: 16, width: '100%', maxWidth: 480, alignSelf: 'center', padding: 20 },
  emblem: { alignSelf: 'center', marginVertical: 16 },
  number: { ...text.large, marginVertical: 24, textAlign: 'center' },
  link: { ...text.smallBold, color: AppColors.link, textAlign: 'center', textDecorationLine: 'underline' },
  hint: { ...text.small, marginBottom: 8 },
  sky,
  skyTitle: { ...sky, ...text.large, color: AppColors.white },
  skyLink: { ...sky, textDecorationLine: 'underline' },
  code: { gap: 24, padding: 20, borderRadius: 20, backgroundColor: AppColors.white },
})
