/*
 * Shows the saved cards as a radio group and pays with the chosen one. Pressing the button first
 * checks that a card is chosen, then goes through payUnlessUnheard to start, which saves the gift
 * and charges the card. isSending covers both requests: it is passed to the screen and to the
 * question about leaving. The thanks follow after an outcome of 'ok'; otherwise the donor stays
 * here with the card still chosen.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon, type IconName } from '../../components/Icon'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { text } from '../../components/textStyles'
import { useLeaveQuestion } from '../../forms/useLeaveQuestion'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { useAppDispatch } from '../../store/AppStore'
import { showDialog } from '../../utils/notices'
import { useSending } from '../../utils/useSending'
import { GiftScreen } from './GiftScreen'
import { amountText, twoDecimals } from './money'
import { charge, known, pay, paymentRequest, payUnlessUnheard, savePayment } from './payment'
import type { SavedCard } from './records'
import { giveThanks } from './useEndOfRoad'

/**
 * Looks for the brand inside the name, with capitals as written: 'Visa Gold' gives 'Visa'. A
 * missing or unknown name gives undefined, and the picture then shows a card icon in place of the
 * brand.
 */
const brandOf = (name = '') => ['Visa', 'MasterCard'].find(brand => name.includes(brand))
const chip: IconName = 'hardware-chip-outline'

/**
 * The picture keeps no state of its own; the choice lives in CardSelection, so two cards cannot be
 * chosen at once.
 */
interface CardProps {
  card: SavedCard
  isOdd: boolean
  isChosen: boolean
  onPress: () => void
}

/** A card as it looks in the purse. */
const CardPicture = ({ card, isOdd, isChosen, onPress }: CardProps) => {
  // Serves both as props for the icons and as a text style, which works because color is the name
  // in either place.
  const ink = { color: isOdd ? AppColors.white : AppColors.headerContent }
  const brand = brandOf(card.credit_card_name)
  // The year is cut to its last two digits, so month 4 and year 2030 read 4/30.
  return (
    <PlatformTouchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      accessibilityLabel={`${card.credit_card_name ?? Strings.creditCard} ${card.last_four}`}
      onPress={onPress}
      style={[styles.card, isOdd ? styles.blue : styles.peach, isChosen && styles.chosen]}
    >
      <Icon name={chip} size={34} {...ink} />
      <Text style={[styles.number, ink]}>**** **** **** {card.last_four}</Text>
      <View style={styles.line}>
        <Text style={[text.tiny, ink]}>{Strings.validThru}</Text>
        <Text style={[text.bold, ink]}>
          {card.expiration_month}/{String(card.expiration_year).slice(-2)}
        </Text>
      </View>
      <View style={styles.line}>
        <Text numberOfLines={2} style={[styles.owner, ink]}>
          {card.user_name}
        </Text>
        {brand ? <Text style={[styles.brand, ink]}>{brand}</Text> : <Icon name="card" {...ink} />}
      </View>
    </PlatformTouchable>
  )
}

/** Pays with one of the cards that the member has saved. */
export const CardSelection = ({ route }: ScreenProps<'CardSelection'>) => {
  // The cards are taken out here, so they are not part of the gift that goes into the payment
  // request.
  const { recentCards, ...gift } = route.params
  const dispatch = useAppDispatch()
  const { isSending, send } = useSending()
  // Undefined means that no card is chosen yet, and the button then asks for one instead of
  // paying.
  const [chosen, setChosen] = useState<SavedCard['credit_card_id']>()
  useLeaveQuestion(false, isSending)
  const start = (card: SavedCard['credit_card_id']) =>
    send(async () => {
      // The gift is saved before anything is charged, because charge needs the payment that comes
      // back. No fee is passed to amountText here.
      const saved = await dispatch(savePayment(paymentRequest(gift, amountText(gift.amount)), gift.portal))
      // Without a saved gift there is nothing to charge.
      if (!saved) return
      // The card is known already, so its id takes the place of the steps that would create one.
      const { outcome } = await dispatch(pay(known(card), charge(saved.payment, 'card')))
      if (outcome === 'ok') giveThanks()
    })
  return (
    <GiftScreen
      title={Strings.creditCards}
      isSending={isSending}
      button={`${Strings.pay} $${twoDecimals(gift.amount)}`}
      onPress={() =>
        chosen === undefined
          ? showDialog({ text: Strings.pleaseSelectCardToPay })
          : dispatch(payUnlessUnheard(() => start(chosen)))
      }
    >
      <View accessibilityRole="radiogroup" accessibilityLabel={Strings.creditCards} style={styles.cards}>
        {recentCards.map((card, i) => (
          <CardPicture
            key={card.credit_card_id}
            card={card}
            isOdd={i % 2 === 0}
            isChosen={card.credit_card_id === chosen}
            onPress={() => setChosen(card.credit_card_id)}
          />
        ))}
      </View>
    </GiftScreen>
  )
}

/**
 * Each card has a border of the same width and chosen changes just its colour, so nothing shifts
 * when the choice moves.
 */
const styles = StyleSheet.create({
  cards: { alignItems: 'center', gap: 16, paddingTop: 12 },
  card: {
    width: '100%',
    maxWidth: 380,
    minHeight: 196,
    gap: 8,
    justifyContent: 'space-between',
    padding: 18,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: AppColors.trasparent,
    overflow: 'hidden',
  },
  blue: { backgroundColor: AppColors.borderSelected },
  peach: { backgroundColor: '#ffd3b0' },
  chosen: { borderColor: AppColors.appYellowButton },
  number: { ...text.title, letterSpacing: 2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  owner: { ...text.body, flexGrow: 1, flexShrink: 1 },
  brand: { ...text.title, fontStyle: 'italic' },
})
