import { StackActions, useNavigation } from '@react-navigation/native'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { MainButton } from '../../components/MainButton'
import { Screen } from '../../components/screen/Screen'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { useEndOfRoad } from './useEndOfRoad'

interface Props {
  words: string
  /** Leads to the first screen, and not only back to where the road to the gift began. */
  toTop?: boolean
}

const ThankYou = ({ words, toTop }: Props) => {
  const navigation = useNavigation()
  useEndOfRoad()
  const leave = () => (toTop ? navigation.dispatch(StackActions.popToTop()) : navigation.goBack())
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

export const ThankYouForDonating = () => <ThankYou words={Strings.thanksForDonatingText} toTop />
export const ThankYouscreen = ({ route }: ScreenProps<'ThankYouscreen'>) => (
  <ThankYou words={Strings.thanksForDonating} toTop={route.params.postOnType === 'group'} />
)

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  thanks: { ...text.large, fontSize: 40, lineHeight: 50, textAlign: 'center' },
  words: { ...text.body, textAlign: 'center' },
  button: { alignSelf: 'center', minWidth: 200, marginTop: 20 },
})
