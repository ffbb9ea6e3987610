import { useEffect, useState } from 'react'
import { Modal, ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon, type IconName } from '../../../components/Icon'
import { IconButton } from '../../../components/IconButton'
import { MainButton } from '../../../components/MainButton'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { resolvePosition } from '../../../device/position'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { useAppDispatch } from '../../../store/AppStore'
import type { ServerRecord } from '../../../types'
import { useSending } from '../../../utils/useSending'
import type { Location } from '../../pages/ParishActions'
import { sendSignUpStep } from '../AuthActions'
import { InstagramSignIn } from '../social/InstagramSignIn'
import { useInstagram } from '../social/useInstagram'

const unlinked = {
  ...{ linkedinId: '', linkedinName: 'LinkedIn', twitterId: '', twitterName: 'Twitter' },
  ...{ photos: [], university: '', job: '', loc: [] },
}

/** The second half of a new member's profile: parishes and the Instagram account. */
export function RegistrationParish({ navigation, route }: ScreenProps<'RegistrationParish'>) {
  const { response = {}, userTypeInfo = response.userType } = route.params
  const isReligious = Number(userTypeInfo) === 2
  const dispatch = useAppDispatch()
  const instagram = useInstagram()
  const { isSending, send } = useSending()
  /** The main one has `default` 1. */
  const [parishes, setParishes] = useState<ServerRecord[]>([])
  const [gpsLocation, setGpsLocation] = useState<Location>({ latitude: '', longitude: '' })
  useEffect(() => {
    resolvePosition().then(({ kind, coordinates }) => kind !== 'denied' && setGpsLocation(coordinates))
  }, [])

  const setMain = (list: ServerRecord[], main = list[0]) =>
    setParishes(list.map(parish => ({ ...parish, default: parish === main ? 1 : 0 })))
  const remove = (one: ServerRecord) => {
    const rest = parishes.filter(parish => parish !== one)
    setMain(
      rest,
      rest.find(parish => parish.default),
    )
  }
  const choose = () =>
    navigation.navigate('SelectParish', {
      userType: isReligious ? 2 : 1,
      gpsLocation,
      update: (picks: ServerRecord[]) => setMain(picks),
    })

  const goOn = () => {
    const { token, name } = instagram
    const body = { step: 2, parish: parishes, ...unlinked, instagramId: token, instagramName: name }
    const extra = { accessToken: response.accessToken, response }
    send(() => dispatch(sendSignUpStep('profileSetupTwo', body, 'profileSetupTwo', extra)))
  }

  return (
    <Screen header="logo" loading={instagram.isLoading || isSending} style={styles.screen}>
      <ScrollView bounces={false} style={styles.scroll} contentContainerStyle={styles.page}>
        <Text accessibilityRole="header" style={styles.title}>
          {isReligious && parishes.length > 1 ? Strings.mainParish : Strings.parish}
        </Text>
        {isReligious && parishes.length ? (
          parishes.map(parish => (
            <Choice
              key={parish._id ?? parish.id}
              icon={parish.default ? 'checkmark-circle' : 'ellipse-outline'}
              text={parish.name}
              isMade
              onPress={() => setMain(parishes, parish)}
              onClear={() => remove(parish)}
            />
          ))
        ) : (
          <Choice
            icon="search"
            text={parishes.map(({ name }) => name).join(',') || Strings.findYourParish}
            isMade={parishes.length > 0}
            onPress={choose}
            onClear={() => setParishes([])}
          />
        )}
        <Text accessibilityRole="header" style={styles.title}>
          {Strings.ConnectyourNetworks}
        </Text>
        <Choice
          icon="logo-instagram"
          text={instagram.name}
          isMade={!!instagram.token}
          onPress={instagram.open}
          onClear={instagram.unlink}
        />
      </ScrollView>
      <MainButton text={Strings.continue.toUpperCase()} onPress={goOn} style={styles.end} />
      <Modal visible={instagram.isOpen} animationType="slide" onRequestClose={instagram.close}>
        <InstagramSignIn scope="basic" onToken={instagram.link} onLeave={instagram.close} />
      </Modal>
    </Screen>
  )
}

interface ChoiceProps {
  icon: IconName
  text: string
  isMade: boolean
  onPress: () => void
  onClear: () => void
}

const Choice = ({ icon, text, isMade, onPress, onClear }: ChoiceProps) => (
  <View style={styles.choice}>
    <PlatformTouchable onPress={onPress} style={styles.chosen}>
      <Icon name={icon} size={20} color={isMade ? AppColors.appTheme : AppColors.appText} />
      <Text numberOfLines={2} style={[styles.choiceText, isMade && styles.made]}>
        {text}
      </Text>
      {!isMade && <Icon name="chevron-forward" size={20} color={AppColors.appText} />}
    </PlatformTouchable>
    {isMade && (
      <IconButton
        icon="close"
        label={`${Strings.remove} ${text}`}
        size={20}
        onPress={onClear}
        style={styles.clear}
      />
    )}
  </View>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  scroll: { flex: 1 },
  page: { width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 24, paddingBottom: 24 },
  title: { ...text.title, marginTop: 28, marginBottom: 12 },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 10,
    borderRadius: 14,
    backgroundColor: AppColors.ground,
    overflow: 'hidden',
  },
  chosen: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 54,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  clear: { marginRight: 10 },
  choiceText: { ...text.body, flex: 1, color: AppColors.appText },
  made: { color: AppColors.headerContent },
  end: { alignSelf: 'flex-end', minWidth: 160, margin: 24 },
})
