import { StackActions, useNavigation } from '@react-navigation/native'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { MainButton } from '../../components/MainButton'
import { Screen } from '../../components/screen/Screen'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'

interface Props {
  words: string
  /** Leaves the road: how many screens close, or all above the first. */
  closes?: number
}

const ThankYou = ({ words, closes }: Props) => {
  const navigation = useNavigation()
  const leave = () => navigation.dispatch(closes ? StackActions.pop(closes) : StackActions.popToTop())
  return (
    <Screen header="none" style={styles.screen}>
      <View style={styles.content}>
        <Icon name="heart-circle" size={160} color={AppColors.appYellowButton} />
        <Text accessibilityRole="header" style={styles.thanks}>
          {Strings.thankYou}
        </Text>
        <Text style={styles.words}>{words}</Text>
        <MainButton text={Strings.continue} onPress={leave} style={styles.button} />
      </View>
    </Screen>
  )
}

export const ThankYouForDonating = () => <ThankYou words={Strings.thanksForDonatingText} />

/** What lies between a page and the thanks, whichever way the donor has taken. */
const road = [
  'DonationLocation',
  'PhoneVerification',
  'Phoneverify',
  'DonationGive',
  'MakeDonationPayment',
  'CreditCardView',
  'ThankYouscreen',
]
export const ThankYouscreen = ({ route }: ScreenProps<'ThankYouscreen'>) => {
  const routes = useNavigation().getState()?.routes ?? []
  const before = routes.findLastIndex(({ name }) => !road.includes(name))
  const isGroup = route.params.postOnType === 'group'
  return (
    <ThankYou words={Strings.thanksForDonating} closes={isGroup ? undefined : routes.length - 1 - before} />
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  thanks: { ...text.large, fontSize: 40, lineHeight: 50, textAlign: 'center' },
  words: { ...text.body, textAlign: 'center' },
  button: { alignSelf: 'center', minWidth: 200, marginTop: 20 },
})
