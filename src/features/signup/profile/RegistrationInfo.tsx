import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { IconButton } from '../../../components/IconButton'
import { MainButton } from '../../../components/MainButton'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Picture } from '../../../components/pictures/Picture'
import { LoadingOverlay } from '../../../components/screen/LoadingOverlay'
import { MoreActions } from '../../../components/sheets/ActionSheetKit'
import { text } from '../../../components/textStyles'
import { FormRows } from '../../../forms/FormRows'
import { RadioRows } from '../../../forms/inputs/RadioRows'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { silent } from '../../../network/request'
import { useAppDispatch } from '../../../store/AppStore'
import { showDialog } from '../../../utils/notices'
import { updateGender } from '../../settings/AccountActions'
import { sendSignUpStep } from '../AuthActions'
import { AuthFrame } from '../AuthFrame'
import { useProfilePhoto } from './useProfilePhoto'

export const GenderCode = { male: 1, female: 2 } as const
const laity = 1
const religious = 2
const single = 1
const taken = 2

const noPosition = { latitude: '', longitude: '' }
const noTitles = { prefix: '', suffix: '' }

/** The first half of a new member's profile: photo, kind of member, gender, and status or titles. */
export function RegistrationInfo({ route }: ScreenProps<'RegistrationInfo'>) {
  const { response = {} } = route.params
  const dispatch = useAppDispatch()
  const photo = useProfilePhoto(response.profilePic)
  const [userType, setUserType] = useState<number>()
  const [relation, setRelation] = useState<number>()
  const [gender, setGender] = useState<number>(Number(response.gender) || GenderCode.male)
  const [titles, setTitles] = useState(noTitles)

  const choose = (kind: number) => {
    setUserType(kind)
    if (kind === laity) setTitles(noTitles)
    else setRelation(undefined)
  }
  const goOn = () => {
    dispatch(updateGender(gender, silent))
    const [prefix, suffix] = [titles.prefix.trim(), titles.suffix.trim()]
    const body = { profilePic: photo.address, userType, relationStatus: relation ?? 0, prefix, suffix }
    const extra = { response, gpsLocation: noPosition, userTypeInfo: userType, gender }
    dispatch(sendSignUpStep('profileSetupOne', body, 'profileSetupOne', extra))
  }
  const title = (name: keyof typeof titles, label: string, placeholder: string) => (
    <View style={styles.half}>
      <Text style={[styles.question, styles.above]}>{label}</Text>
      <FormRows
        rows={[{ name, placeholder, maxLength: 10 }]}
        values={titles}
        onChange={(_, text) => setTitles({ ...titles, [name]: text })}
      />
    </View>
  )

  return (
    <AuthFrame
      heading={<View style={styles.roomForPhoto} />}
      overlay={<LoadingOverlay urls={['profileSetupOne', 'getConfig']} visible={photo.isUploading} />}
    >
      <MoreActions
        actions={photo.actions}
        customButton={open => (
          <PlatformTouchable accessibilityLabel={Strings.takePhoto} onPress={open} style={styles.photo}>
            <Picture source={photo.shown} style={styles.picture} />
            <View style={styles.camera}>
              <Icon name="camera" size={16} color={AppColors.white} />
            </View>
          </PlatformTouchable>
        )}
      />
      <Text accessibilityRole="header" style={styles.greeting}>
        {[Strings.hello, titles.prefix, response.name, titles.suffix].filter(Boolean).join(' ')}
      </Text>
      <Text style={styles.text}>{Strings.gladYouAreHere}</Text>

      <Question
        text={`${Strings.youAre}...`}
        help={{ title: Strings.latiyClergy, text: `${Strings.youAreLaity}\n\n${Strings.youAreReligious}` }}
      />
      <RadioRows
        label={Strings.youAre}
        inLine
        options={[
          [laity, Strings.laity],
          [religious, Strings.religious],
        ]}
        value={userType}
        onChange={choose}
      />
      <Question
        text={Strings.Gender}
        help={{ title: Strings.whyWeNeedThis, text: Strings.whyWeNeedGender }}
      />
      <RadioRows
        label={Strings.Gender}
        inLine
        options={[
          [GenderCode.male, Strings.male],
          [GenderCode.female, Strings.female],
        ]}
        value={gender}
        onChange={setGender}
      />
      {userType === laity && (
        <>
          <Question text={`${Strings.yourRelationship}...`} />
          <RadioRows
            label={Strings.yourRelationship}
            inLine
            options={[
              [single, Strings.single],
              [taken, Strings.taken],
            ]}
            value={relation}
            onChange={setRelation}
          />
        </>
      )}
      {userType === religious && (
        <View style={styles.titles}>
          {title('prefix', Strings.addPrefix, Strings.prefixExample)}
          {title('suffix', Strings.addSuffix, Strings.suffixExample)}
        </View>
      )}
      <MainButton
        text={Strings.continue.toUpperCase()}
        disabled={!relation && userType !== religious}
        onPress={goOn}
        style={styles.end}
      />
    </AuthFrame>
  )
}

const Question = ({ text, help }: { text: string; help?: { title: string; text: string } }) => (
  <View style={styles.line}>
    <Text style={styles.question}>{text}</Text>
    {help && (
      <IconButton
        icon="help-circle-outline"
        label={help.title}
        size={20}
        color={AppColors.appHeaderTop}
        onPress={() => showDialog(help)}
      />
    )}
  </View>
)

const styles = StyleSheet.create({
  // The photo reaches into the picture, and not over the logo.
  roomForPhoto: { height: 44 },
  photo: { alignSelf: 'center', marginTop: -80 },
  picture: { width: 108, height: 108, borderRadius: 54, borderWidth: 4, borderColor: AppColors.white },
  camera: {
    position: 'absolute',
    right: 2,
    bottom: 4,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 2,
    borderColor: AppColors.white,
    backgroundColor: AppColors.appTheme,
  },
  greeting: { ...text.large, marginTop: 8, textAlign: 'center' },
  text: { ...text.body, marginTop: 6, color: AppColors.appText, textAlign: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 18, marginBottom: 8 },
  question: text.bold,
  titles: { flexDirection: 'row', alignItems: 'flex-end', gap: 12, marginTop: 18 },
  half: { flex: 1 },
  above: { marginBottom: 8 },
  end: { alignSelf: 'flex-end', minWidth: 160, marginTop: 20 },
})
