import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { text } from '../../components/textStyles'
import { Link } from '../../components/texts/Link'
import { RadioRows } from '../../forms/inputs/RadioRows'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { ApiEndpoints } from '../../network/ApiEndpoints'
import { networkWithHeader } from '../../network/networkManager'
import { GiftHead, GiftScreen } from './GiftScreen'
import { shortAmount } from './money'
import type { SavedCard } from './records'

/** The member's cards with whoever handles the gifts. Without an answer, a new one can be entered all the same. */
const savedCards = async (portal: number): Promise<SavedCard[]> => {
  const address = `${ApiEndpoints.getAllCards}/${portal === 2 ? 'wepay' : 'stripe'}`
  const { result, resultResponse } = await networkWithHeader(address, undefined, 'GET', 8000)
  return (result && resultResponse.code === 200 && resultResponse.response?.cards) || []
}

/** By card or from a bank account. */
export const PaymentSelection = ({ route, navigation }: ScreenProps<'PaymentSelection'>) => {
  const gift = route.params
  const [means, setMeans] = useState<'card' | 'bank'>('card')
  const [isRecentSelected, setIsRecentSelected] = useState(false)
  const [cards, setCards] = useState<SavedCard[]>()
  useEffect(() => {
    savedCards(gift.portal).then(setCards)
  }, [gift.portal])
  const recentCard = cards?.[0]

  const next = () =>
    navigation.push('DonationProcess', {
      ...gift,
      isPaymentTypeCard: means === 'card',
      isRecentSelected,
      recentCard,
    })
  return (
    <GiftScreen title={Strings.paymentTitle} isComing={!cards} button={Strings.next} onPress={next}>
      <GiftHead lead={Strings.donating} page={gift} sum={shortAmount(gift.amount)} />
      <Text accessibilityRole="header" style={styles.title}>
        {Strings.selectPayment}
      </Text>
      <RadioRows
        label={Strings.selectPayment}
        inLine
        options={[
          ['card', Strings.creditCard],
          ['bank', Strings.bankAccount],
        ]}
        value={means}
        onChange={setMeans}
      />
      {means === 'card' && gift.portal === 2 && recentCard && (
        <View style={styles.saved}>
          <PlatformTouchable
            accessibilityRole="checkbox"
            aria-checked={isRecentSelected}
            onPress={() => setIsRecentSelected(!isRecentSelected)}
            style={[styles.card, isRecentSelected && styles.chosen]}
          >
            <Icon
              name={isRecentSelected ? 'radio-button-on' : 'radio-button-off'}
              color={AppColors.appTheme}
            />
            <View style={styles.words}>
              <Text style={text.bold}>{recentCard.credit_card_name}</Text>
              <Text style={text.small}>{recentCard.user_name}</Text>
            </View>
          </PlatformTouchable>
          {cards.length > 1 && (
            <Link
              onPress={() => navigation.push('CardSelection', { ...gift, recentCards: cards })}
              style={styles.link}
            >
              {Strings.payWithAnotherCard}
            </Link>
          )}
        </View>
      )}
    </GiftScreen>
  )
}

const styles = StyleSheet.create({
  title: { ...text.bold, marginBottom: 12 },
  saved: { gap: 16, marginTop: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 14,
    borderWidth: 1.5,
    borderColor: AppColors.line,
    overflow: 'hidden',
  },
  chosen: { borderColor: AppColors.appTheme, backgroundColor: AppColors.ground },
  words: { flex: 1 },
  link: { ...text.body, alignSelf: 'center', color: AppColors.link, textDecorationLine: 'underline' },
})
