import { useEffect } from 'react'
import { Image, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { OnboardingFrame } from '../../components/screen/OnboardingFrame'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { permissions } from '../../platform/permissions'
import { log } from '../../utils/log'

/** The tagline with the two ways in. */
export function WelcomeScreen({ navigation }: ScreenProps) {
  useEffect(() => {
    permissions.request('photo').catch(error => log('The photo permission could not be asked for', error))
  }, [])
  const signIn = () => navigation.navigate('SignIn')
  return (
    <OnboardingFrame>
      <View style={styles.page}>
        <Image source={logo} accessibilityLabel="Pewfold" style={styles.logo} />
        <Text style={styles.tagline}>{Strings.ThesocialnetworkingplatformOfCatholicChurch}</Text>
        <PlatformTouchable onPress={signIn} style={[styles.button, styles.filled]}>
          <Text style={[styles.text, styles.dark]}>{Strings.signIn.toUpperCase()}</Text>
        </PlatformTouchable>
        <PlatformTouchable onPress={() => navigation.navigate('Signup', {})} style={styles.button}>
          <Text style={styles.text}>{Strings.signUp.toUpperCase()}</Text>
        </PlatformTouchable>
      </View>
    </OnboardingFrame>
  )
}

const logo = require('../../../assets/logo.png')

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingTop: 56, paddingHorizontal: 32 },
  logo: { width: 150, height: 150 },
  tagline: {
    ...text.title,
    marginTop: 8,
    marginBottom: 40,
    fontStyle: 'italic',
    color: AppColors.white,
    textAlign: 'center',
  },
  button: {
    width: '100%',
    height: 52,
    marginBottom: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 1.5,
    borderColor: AppColors.white,
    overflow: 'hidden',
  },
  filled: { backgroundColor: AppColors.white },
  text: { ...text.bold, color: AppColors.white },
  dark: { color: AppColors.appTheme },
})
