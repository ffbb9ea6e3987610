import { Image, ScrollView, StyleSheet, Text } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { MainButton } from '../../../components/MainButton'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { useHardwareBack } from '../../../utils/hooks'
import { appPictures } from '../../../utils/pictures/pictures'

/** Asks a new member for a business of their own, the last page of the profile. */
export function RegistrationBussiness({ navigation }: ScreenProps) {
  // The member is signed in by now, and below this page lies the sign-in.
  const goOn = () => navigation.navigate('LandingStackWithModals', undefined, { key: 'LandingStack' })
  useHardwareBack(goOn)
  const create = () => navigation.navigate('CreateEditBusiness', { create: '' })
  return (
    <Screen header="logo" onBack={goOn} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page}>
        <Image source={appPictures.noBusinesses} resizeMode="contain" style={styles.picture} />
        <Text accessibilityRole="header" style={styles.question}>
          {Strings.registrationBusinessMsg}
        </Text>
        <Text style={styles.text}>{Strings.registrationBusinessHelpMsg}</Text>
        <MainButton text={Strings.createBusiness.toUpperCase()} onPress={create} style={styles.button} />
      </ScrollView>
      <PlatformTouchable hitSlop={12} onPress={goOn} style={styles.skip}>
        <Text style={styles.skipText}>{Strings.skip}</Text>
      </PlatformTouchable>
    </Screen>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  page: {
    flexGrow: 1,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: 480,
    paddingHorizontal: 32,
  },
  picture: { width: 220, height: 170 },
  question: { ...text.large, marginTop: 20, textAlign: 'center' },
  text: { ...text.body, marginTop: 10, marginBottom: 28, color: AppColors.appText, textAlign: 'center' },
  button: { alignSelf: 'stretch' },
  skip: { alignSelf: 'flex-end', paddingVertical: 16, paddingHorizontal: 28 },
  skipText: { ...text.bold, color: AppColors.appHeaderTop },
})
