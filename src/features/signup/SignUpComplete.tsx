import { Image, ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Screen } from '../../components/screen/Screen'
import { TextButton } from '../../components/TextButton'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { useAppDispatch } from '../../store/AppStore'
import { sendSignUpStep } from './AuthActions'

/** Thanks a new member, who is still to confirm the e-mail address. */
export function SignUpComplete({ navigation, route }: ScreenProps<'SignUpComplete'>) {
  const dispatch = useAppDispatch()
  const { _id: id, email } = route.params.response ?? {}
  return (
    <Screen header="none" loading={['resendVerifyEmail']} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page}>
        <Image source={letter} resizeMode="contain" style={styles.picture} />
        <Text accessibilityRole="header" style={styles.thanks}>
          {Strings.thanksForChoose}
        </Text>
        <Text style={styles.text}>{Strings.weHaveSendAn}</Text>
        <Text style={styles.email}>{email}</Text>
        <Text style={styles.text}>{Strings.kindlyVerifyEmail}</Text>
        <View style={styles.ok}>
          <TextButton btnText={Strings.ok} onPress={() => navigation.navigate('SignIn')} />
        </View>
        <PlatformTouchable
          hitSlop={12}
          onPress={() => dispatch(sendSignUpStep('resendVerifyEmail', { id }, 'resendMail'))}
        >
          <Text style={styles.resend}>{Strings.resendMail}</Text>
        </PlatformTouchable>
      </ScrollView>
    </Screen>
  )
}

const letter = require('../../../assets/pictures/letter.png')

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 32 },
  picture: { width: '100%', height: 250, marginBottom: 24 },
  thanks: { ...text.bold, textAlign: 'center' },
  text: { ...text.body, color: AppColors.appText, textAlign: 'center' },
  email: { ...text.bold, color: AppColors.appThemeDark, textAlign: 'center' },
  ok: { width: 120, marginVertical: 12 },
  resend: { ...text.bold, color: AppColors.appHeaderTop, textAlign: 'center' },
})
