import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon, type IconName } from '../../components/Icon'
import { MainButton } from '../../components/MainButton'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { LoadingOverlay } from '../../components/screen/LoadingOverlay'
import { useHeading } from '../../components/screen/ReadingPlace'
import { text, textScale } from '../../components/textStyles'
import { useAppLinks } from '../../device/useAppLinks'
import { type FormRow, FormRows } from '../../forms/FormRows'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { LinkParameters } from '../../platform/appLinks'
import { setUserLoginFrom } from '../../session/loginOrigin'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import { type AppDispatch, put } from '../../store/actions'
import { firstFault, type NamedFault } from '../../utils/firstFault'
import { toast } from '../../utils/notices'
import { sendSignIn } from './AuthActions'
import { AuthFrame } from './AuthFrame'
import { socialSignIn } from './social/socialSignIn'

const rows = (): FormRow<'userEmail' | 'userPass'>[] => [
  {
    name: 'userEmail',
    placeholder: Strings.userNameOrEmail,
    icon: 'person-outline',
    keyboardType: 'email-address',
    autoCapitalize: 'none',
    autoComplete: 'username',
  },
  {
    name: 'userPass',
    placeholder: Strings.password,
    icon: 'lock-closed-outline',
    secureTextEntry: true,
    autoComplete: 'current-password',
  },
]

const providers: { key: 'facebook' | 'google'; name: 'fb' | 'gm'; icon: IconName; color: string }[] = [
  { key: 'facebook', name: 'fb', icon: 'logo-facebook', color: '#1877f2' },
  { key: 'google', name: 'gm', icon: 'logo-google', color: '#ea4335' },
]

const { navigateToStackAction: push } = NavigationService

/** Opens what a signed-out user may see. The rest waits for the member's home page. */
const openLink = ({ type, id, userId, ...link }: LinkParameters, dispatch: AppDispatch) => {
  if (type === 'news') return push('LinkDetail', { id })
  if (type !== 'Parish' && type !== 'RssNews') return false
  toast(Strings.weTransferYou)
  if (type === 'RssNews') return push('WebPage', { url: userId, title: link.$og_description })
  dispatch(put('SELECT_PARISH_FROM_DETAIL', id))
  push('MyParishDetails', { id })
}

export function SignIn({ navigation, route }: ScreenProps<'SignIn'>) {
  const dispatch = useAppDispatch()
  const isWaiting = useAppSelector(({ loaderReducer }) => loaderReducer.isShow)
  const [values, setValues] = useState({ userEmail: '', userPass: '' })
  const [fault, setFault] = useState<NamedFault<keyof typeof values>>()

  useEffect(() => setUserLoginFrom(false), [])
  useAppLinks(link => openLink(link, dispatch))

  const signIn = () => {
    const { userPass } = values
    const email = values.userEmail.trim()
    const wrong = firstFault([
      ['userEmail', !email, Strings.emailRequired],
      ['userPass', !userPass.trim(), Strings.passwordRequired],
    ])
    setFault(wrong)
    if (wrong) return
    const body = { email, password: userPass, loc: [], deviceToken: '', deviceType: '' }
    dispatch(sendSignIn(body, email, userPass))
  }

  /** A new password takes the place of the one that stands here. */
  const forget = () => {
    setValues(held => ({ ...held, userPass: '' }))
    navigation.navigate('ForgotPassword')
  }

  const tagline = Strings.ThesocialnetworkingplatformOfCatholicChurch.replace(/ *\n */g, '\n')
  return (
    <AuthFrame
      onBack={route.params.isAbove ? () => navigation.goBack() : undefined}
      heading={<Text style={styles.tagline}>{tagline}</Text>}
      overlay={<LoadingOverlay visible={isWaiting} />}
    >
      <Text ref={useHeading()} accessibilityRole="header" style={styles.hello}>
        {Strings.helloText}
      </Text>
      <FormRows
        rows={rows()}
        values={values}
        fault={fault}
        onChange={(name, text) => {
          setValues(held => ({ ...held, [name]: text }))
          setFault(undefined)
        }}
        onDone={signIn}
      />
      <MainButton text={Strings.signIn} onPress={signIn} />
      <PlatformTouchable style={styles.forgot} onPress={forget}>
        <Text style={styles.link}>{Strings.forgotPassword}</Text>
      </PlatformTouchable>
      <View style={styles.providers}>
        {providers.map(({ key, name, icon, color }) => (
          <PlatformTouchable key={key} style={styles.provider} onPress={() => dispatch(socialSignIn(key))}>
            <Icon name={icon} size={20} color={color} />
            <Text style={styles.providerName}>{Strings[name]}</Text>
          </PlatformTouchable>
        ))}
      </View>
      <View style={styles.footer}>
        <Text style={styles.text}>{Strings.dontHaveAccount} </Text>
        <PlatformTouchable hitSlop={12} onPress={() => navigation.navigate('Signup', {})}>
          <Text style={styles.link}>{Strings.signUp}</Text>
        </PlatformTouchable>
      </View>
    </AuthFrame>
  )
}

const styles = StyleSheet.create({
  tagline: { ...text.title, textAlign: 'center', color: AppColors.white },
  hello: { ...text.body, marginBottom: 18, textAlign: 'center', color: AppColors.appText },
  forgot: { alignSelf: 'center', padding: 14 },
  link: { ...text.bold, color: AppColors.appHeaderTop, textAlign: 'center' },
  providers: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 6 },
  provider: {
    flexGrow: 1,
    flexBasis: '40%',
    // Large texts get a line each.
    minWidth: 130 * textScale,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 48,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: AppColors.line,
    overflow: 'hidden',
  },
  providerName: text.bold,
  footer: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginTop: 24 },
  text: { ...text.body, color: AppColors.appText, textAlign: 'center' },
})
