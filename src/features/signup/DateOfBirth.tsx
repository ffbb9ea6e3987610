import { useState } from 'react'
import { Image, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { LoadingOverlay } from '../../components/screen/LoadingOverlay'
import { OnboardingFrame } from '../../components/screen/OnboardingFrame'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { DatePicker } from '../../platform/datePicker'
import { AppSingleToken } from '../../session/AppSingleToken'
import { useAppDispatch } from '../../store/AppStore'
import { dayFromText, dayText, yearsBefore } from '../../utils/dates'
import { resolvePic } from '../../utils/pictures/pictures'
import { signInSocially } from './AuthActions'
import { socialBody } from './social/socialProfile'

/** Completes the sign-up of a Google or Facebook account that tells no birthday. */
export function DateOfBirth({ navigation, route }: ScreenProps<'DateOfBirth'>) {
  const dispatch = useAppDispatch()
  const [dob, setDob] = useState('')
  const [isPicking, setIsPicking] = useState(true)
  const profile = route.params.facebookResponseData
  const back = () => navigation.goBack()

  if (!profile)
    return (
      <OnboardingFrame onBack={back}>
        <Text style={styles.name}>{Strings.ErrorFailedToFetchDataFromGoogle}</Text>
      </OnboardingFrame>
    )

  const signUp = () => {
    const { deviceToken, deviceType } = AppSingleToken
    dispatch(
      signInSocially(socialBody(profile, { dob: profile.birthday || dob, deviceToken, deviceType, loc: '' })),
    )
  }
  return (
    <OnboardingFrame onBack={back} overlay={<LoadingOverlay urls={['signupFacebook']} />}>
      <Image source={resolvePic(profile.imgUrl)} style={styles.picture} />
      <Text style={styles.name}>{`${Strings.IAam}${profile.name}`}</Text>
      <PlatformTouchable
        accessibilityLabel={`${Strings.dateOfBirth} ${dob}`}
        onPress={() => setIsPicking(true)}
        style={styles.row}
      >
        <Icon name="gift-outline" size={22} color={AppColors.white} />
        <Text style={styles.date}>{dob || Strings.dateOfBirth}</Text>
      </PlatformTouchable>
      <View style={styles.end}>
        {!!dob && (
          <PlatformTouchable style={styles.button} onPress={signUp}>
            <Text style={styles.buttonText}>{Strings.signUpNow}</Text>
          </PlatformTouchable>
        )}
      </View>
      <DatePicker
        visible={isPicking}
        title={Strings.dateOfBirth}
        date={dayFromText(dob)}
        earliest={new Date(1900, 9, 1)}
        latest={yearsBefore(new Date(), 18)}
        onCancel={() => setIsPicking(false)}
        onPick={day => {
          setDob(dayText(day))
          setIsPicking(false)
        }}
      />
    </OnboardingFrame>
  )
}

const styles = StyleSheet.create({
  picture: {
    alignSelf: 'center',
    width: 112,
    height: 112,
    marginTop: 24,
    borderRadius: 56,
    borderWidth: 3,
    borderColor: AppColors.white,
  },
  name: { ...text.large, marginTop: 20, paddingHorizontal: 24, textAlign: 'center', color: AppColors.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 56,
    marginTop: 36,
    marginHorizontal: 24,
    paddingHorizontal: 20,
    borderRadius: 14,
    backgroundColor: 'rgba(255,255,255,0.16)',
    overflow: 'hidden',
  },
  date: { ...text.body, color: AppColors.white },
  end: { marginTop: 20, paddingHorizontal: 24 },
  button: {
    minHeight: 52,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.appYellowButton,
    overflow: 'hidden',
  },
  buttonText: { ...text.bold, color: AppColors.appTheme },
})
