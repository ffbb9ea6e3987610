import { isPossiblePhoneNumber } from 'libphonenumber-js/min'
import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { MainButton } from '../../components/MainButton'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { LoadingOverlay } from '../../components/screen/LoadingOverlay'
import { text } from '../../components/textStyles'
import { Link } from '../../components/texts/Link'
import { type FormRow, FormRows } from '../../forms/FormRows'
import { DateInput } from '../../forms/inputs/DateInput'
import { PhoneNumberInput } from '../../forms/inputs/PhoneNumberInput'
import { useReloadQuestion } from '../../forms/reloadQuestion'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { ApiEndpoints } from '../../network/ApiEndpoints'
import { type Handler, quietly, request, silent, toastMessage } from '../../network/request'
import { useAppDispatch } from '../../store/AppStore'
import { FormValidators } from '../../utils/FormValidators'
import { firstFault, type NamedFault } from '../../utils/firstFault'
import { isUnseen } from '../../utils/isUnseen'
import { toastError } from '../../utils/notices'
import { makeValidUsername } from '../../utils/texts'
import { useSending } from '../../utils/useSending'
import { enterIfTaken } from './AuthActions'
import { AuthFrame } from './AuthFrame'
import { sendPasscode } from './passcodes/passcodes'
import { empty, keepTyped, type SignupValues, typedBefore } from './signUpForm'
import { type Availability, useAvailability } from './useAvailability'

const DayOfBirth = (props: Parameters<typeof DateInput>[0]) => (
  <DateInput {...props} earliest={new Date(1900, 0, 1)} latest={new Date()} />
)

const inputs = (): FormRow<keyof SignupValues>[] => [
  {
    name: 'firstname',
    placeholder: Strings.firstNameField,
    icon: 'person-outline',
    autoCapitalize: 'words',
    autoComplete: 'given-name',
  },
  {
    name: 'lastname',
    placeholder: Strings.lastNameField,
    icon: 'person-outline',
    autoCapitalize: 'words',
    autoComplete: 'family-name',
  },
  {
    name: 'username',
    placeholder: Strings.userNameField,
    icon: 'at-outline',
    keep: makeValidUsername,
    autoCapitalize: 'none',
    autoComplete: 'username',
  },
  {
    name: 'email',
    placeholder: Strings.emailAddressField,
    icon: 'mail-outline',
    keyboardType: 'email-address',
    autoCapitalize: 'none',
    autoComplete: 'email',
    next: 'dob',
  },
  { name: 'phonenumber', placeholder: Strings.phonenumber, icon: 'call-outline', Input: PhoneNumberInput },
  { name: 'dob', placeholder: Strings.dateOfBirthField, icon: 'calendar-outline', Input: DayOfBirth },
  {
    name: 'password',
    placeholder: Strings.password,
    icon: 'lock-closed-outline',
    secureTextEntry: true,
    autoComplete: 'new-password',
  },
  {
    name: 'conformPassword',
    placeholder: Strings.confirmPassword,
    icon: 'lock-closed-outline',
    secureTextEntry: true,
    autoComplete: 'new-password',
  },
]

/** Keyboards put blanks behind the words that they offer. Passwords stay as they are. */
const trimmed = (values: SignupValues): SignupValues => ({
  ...values,
  firstname: values.firstname.trim(),
  lastname: values.lastname.trim(),
  email: values.email.trim(),
})

const checkUserName = (name: string, refused: Handler) =>
  request('checkUserName', { via: 'get', query: { username: name.trim() }, loader: 'none', refused })

function Mark({ state, text, free }: { state: Availability; text: string; free: string }) {
  if (state === 'checking') return <ActivityIndicator size="small" color={AppColors.appHeaderTop} />
  if (state === 'free')
    return <Icon name="checkmark-circle" size={20} color={AppColors.appGreen} accessibilityLabel={free} />
  if (state === 'taken' && text.length > 3)
    return <Icon name="close-circle" size={20} color={AppColors.appRed} accessibilityLabel={Strings.taken} />
}

export function Signup({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch()
  const [values, setValues] = useState(empty)
  const [fault, setFault] = useState<NamedFault<keyof SignupValues>>()
  const { isSending, send } = useSending()
  useReloadQuestion(Object.values(values).some(Boolean))

  const username = useAvailability(async name => {
    const { outcome } = await dispatch(checkUserName(name, quietly))
    return outcome === 'lost' ? undefined : outcome === 'ok'
  })
  const email = useAvailability(async address => {
    const { outcome, reply } = await dispatch(
      request('emailChecker', { body: { email: address }, loader: 'none', ...silent }),
    )
    return outcome === 'lost' ? undefined : reply.code === 20002
  }, 200)
  // A press may have waited for the answer about the address.
  const isNameAsked = useRef(false)
  isNameAsked.current = username.state === 'checking'

  const change = (name: keyof SignupValues, text: string) => {
    setValues(held => ({ ...held, [name]: text }))
    setFault(undefined)
    if (name === 'username') username.typed(text.length > 3 ? text : '')
    if (name === 'email') email.typed(text.trim())
  }

  const [isBack, setIsBack] = useState(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: looks once, when the form opens
  useEffect(() => {
    typedBefore().then(typed => {
      if (!typed) return
      for (const name of Object.keys(empty) as (keyof SignupValues)[]) change(name, typed[name])
      setIsBack(true)
    })
  }, [])
  useEffect(() => {
    if (values !== empty) keepTyped(values)
  }, [values])

  /** What keeps the form from being sent, in the order of its rows; a text alone when no row is to blame. */
  const faultOf = async (values: SignupValues) => {
    const { firstname, phonenumber, dob, password, conformPassword } = values
    const before = firstFault([
      ['firstname', isUnseen(firstname), Strings.nameRequired],
      ['firstname', firstname.length < 3, Strings.nameLength],
      ['username', !values.username, Strings.accountNameRequired],
      ['username', values.username.trim().length <= 3, Strings.usernameTooSmall],
      ['email', !values.email, Strings.emailRequired],
      ['email', !FormValidators.isEmail(values.email), Strings.validEmail],
    ])
    if (before) return before
    // The answer may still be on its way, or have got lost.
    const isFree = email.state === 'free' || (await email.ask(values.email))
    if (isFree === undefined) return Strings.networkRequestFailed
    return firstFault([
      ['email', !isFree, Strings.emailAlreadyUsed],
      ['phonenumber', !phonenumber, Strings.contactNumber],
      ['phonenumber', !isPossiblePhoneNumber(phonenumber), Strings.validPhone],
      ['dob', !dob, Strings.dobRequired],
      ['password', !password, Strings.passwordRequired],
      ['password', password.length < 8, Strings.passwordLength],
      ['conformPassword', !conformPassword, Strings.passConfirmErr],
      ['conformPassword', password !== conformPassword, Strings.passMismatchErr],
      ['username', isNameAsked.current, Strings.currentlyWeAreverifingYourUsername],
    ])
  }

  const signUp = async () => {
    const state = trimmed(values)
    if (await dispatch(enterIfTaken(state))) return
    const wrong = await faultOf(state)
    if (typeof wrong === 'string') return toastError(wrong)
    setFault(wrong)
    if (wrong) return
    const { outcome } = await dispatch(checkUserName(state.username, toastMessage))
    if (outcome === 'refused') username.typed(state.username)
    if (outcome !== 'ok') return
    const { firstname, lastname, email, phonenumber: phoneNumber } = state
    const person = { phoneNumber, email, fullName: `${firstname} ${lastname}` }
    const data = await dispatch(sendPasscode(person))
    if (data) navigation.navigate('VerifyPhoneNumber', { ...person, data, signup: true, state })
  }

  const submit = () => send(signUp)
  const isOver = fault?.text === Strings.currentlyWeAreverifingYourUsername && username.state !== 'checking'

  const marks = {
    username: <Mark state={username.state} text={values.username} free={Strings.usernameAvailable} />,
    email: <Mark state={email.state} text={values.email} free={Strings.emailAvailable} />,
  }
  const page = (url: string, title: string) => (
    <Link style={styles.link} onPress={() => navigation.navigate('WebPage', { url, title })}>
      {title}
    </Link>
  )
  return (
    <AuthFrame
      onBack={() => navigation.goBack()}
      heading={
        <>
          <Text accessibilityRole="header" style={styles.hello}>
            {Strings.signUpHello}
          </Text>
          <Text style={styles.create}>{Strings.createAccount}</Text>
        </>
      }
      overlay={<LoadingOverlay visible={isSending} urls={['signup', 'signupFacebook']} />}
    >
      <FormRows
        // The phone number reads what it holds once.
        key={String(isBack)}
        rows={inputs().map(row => ({ ...row, mark: marks[row.name as keyof typeof marks] }))}
        values={values}
        fault={isOver ? undefined : fault}
        onChange={change}
        onDone={submit}
      />
      <Text style={styles.agree}>
        {Strings.byCreatingAgreeOur} {page(ApiEndpoints.termsAndCondition, Strings.termsCondition)}
        {` ${Strings.and} `}
        {page(ApiEndpoints.privacyPolicy, Strings.PrivacyPolicy)} .
      </Text>
      <MainButton text={Strings.signUpBtn} onPress={submit} />
      <View style={styles.footer}>
        <Text style={styles.text}>{Strings.haveAccount} </Text>
        <PlatformTouchable hitSlop={12} onPress={() => navigation.navigate('SignIn')}>
          <Text style={styles.signIn}>{Strings.signIn}</Text>
        </PlatformTouchable>
      </View>
    </AuthFrame>
  )
}

const styles = StyleSheet.create({
  hello: { ...text.large, color: AppColors.white },
  create: { ...text.body, marginTop: 4, color: AppColors.white, textAlign: 'center' },
  agree: { ...text.small, marginTop: 4, marginBottom: 20, textAlign: 'center' },
  link: { ...text.strong, color: AppColors.appHeaderTop },
  footer: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginTop: 24 },
  text: { ...text.body, color: AppColors.appText, textAlign: 'center' },
  signIn: { ...text.bold, color: AppColors.appHeaderTop },
})
