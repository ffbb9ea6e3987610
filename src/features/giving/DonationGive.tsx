/*
 * Takes a gift in two steps: DonationGive asks for the amount, and MakeDonationPayment shows it
 * with its fee before the card form opens. Portal 2 leaves this path: its gift is saved at once
 * and paid on a web page. The amount lives in two values, typed text for a single gift and a
 * preset for a monthly one, and rhythm decides which of them counts.
 */
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { text } from '../../components/textStyles'
import { Form } from '../../forms/Form'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { Answer } from '../../network/request'
import { keepDraft } from '../../network/sendDraft'
import { useAppDispatch } from '../../store/AppStore'
import { FeeSummary, GiftScreen } from './GiftScreen'
import { fixedFee, totalOf, twoDecimals } from './money'
import { payUnlessUnheard, savePayment } from './payment'

/**
 * Whole dollars. The form starts with 100 and goes back to it, so 100 has to stay in this list.
 */
const presets = [5, 10, 50, 100]

/** A gift to a page with a fixed fee: once, or every month. */
export const DonationGive = ({ route, navigation }: ScreenProps<'DonationGive'>) => {
  // Name and portal are taken out here, so page, which is passed on to the next screen, holds
  // neither.
  const { portal = 1, name, ...page } = route.params
  const isWePay = portal === 2
  const dispatch = useAppDispatch()
  // Changing the rhythm resets a value: 'once' empties the typed amount, and 'monthly' puts the
  // preset back to 100. Portal 2 is not offered the rhythm, so it stays at 'once' with a typed
  // amount. The minimum is written as a negated comparison so that text which is no number fails
  // too: '0.5' and '.' are refused, '1' passes.
  return (
    <Form
      title={name || Strings.PEWFOLD}
      above={<Text style={styles.line}>{Strings.enterAmountWouldLike}</Text>}
      start={{ rhythm: 'once', amount: '', preset: 100 }}
      settle={(_, { rhythm }) => (rhythm === 'once' ? { amount: '' } : rhythm ? { preset: 100 } : {})}
      fields={({ rhythm }) => [
        ...(isWePay
          ? []
          : [
              {
                type: 'choice' as const,
                name: 'rhythm' as const,
                label: Strings.giftType,
                options: [
                  ['once', Strings.oneTime],
                  ['monthly', Strings.recurringMonthly],
                ] as const,
              },
            ]),
        rhythm === 'once'
          ? {
              type: 'money',
              name: 'amount',
              label: Strings.amount,
              hint: '00.00',
              icon: 'logo-usd',
              maxLength: 8,
              isRequired: true,
              missing: Strings.pleaseEnterAmount,
            }
          : {
              type: 'choice',
              name: 'preset',
              label: Strings.amount,
              options: presets.map(dollars => [dollars, `$${dollars}`] as const),
            },
        ...(isWePay
          ? [
              {
                type: 'own' as const,
                name: 'preset' as const,
                label: '',
                // Shows a note and takes no input. It goes under the name of preset but leaves
                // that value alone.
                draw: () => <Text style={styles.note}>{Strings.ACH_PAYMENTS_ALLOWED_IN_USA}</Text>,
              },
            ]
          : []),
      ]}
      rules={({ rhythm, amount }) => [
        ['amount', rhythm === 'once' && !(Number(amount) >= 1), Strings.pleaseEnterMinimumAmount],
      ]}
      submit={Strings.next}
      confirm={(_, send) => (isWePay ? dispatch(payUnlessUnheard(send)) : send())}
      save={({ rhythm, amount, preset }) =>
        async dispatch => {
          const isRecurring = rhythm === 'monthly'
          // Made up here, not received: it tells the form that the step went well when no request
          // stands behind it.
          const done: Answer = { outcome: 'ok', reply: { code: 200 } }
          if (!isWePay) {
            // A monthly gift takes the preset, say 50; a single one turns the typed '12.50' into
            // 12.5.
            const sum = isRecurring ? preset : Number(amount)
            navigation.push('MakeDonationPayment', { ...page, amount: sum, isRecurring })
            return done
          }
          // Here the amount stays the text that was typed, and a missing type or id becomes empty
          // text.
          const asked = { amount, donationFor: page.postOnType ?? '', donationForId: page.id ?? '' }
          const saved = await dispatch(savePayment(asked, portal))
          // Nothing was saved, so there is no page to open.
          if (!saved) return { ...done, outcome: 'refused' }
          const { paymentId, gift } = saved.payment
          // Whoever comes back from there may have paid, or not.
          dispatch(keepDraft(gift))
          navigation.push('WebPagePay', { url: saved.cardPage, paymentId, gift })
          return done
        }}
      onSaved={() => {}}
    />
  )
}

/** The gift, its fee and both together. */
export const MakeDonationPayment = ({ route, navigation }: ScreenProps<'MakeDonationPayment'>) => {
  const gift = route.params
  const { amount } = gift
  // Worked out from the amount on each drawing, so the two cannot drift apart.
  const fee = fixedFee(amount)
  // Starts ticked. The total shown is then the amount with its fee, and the bare amount once the
  // donor unticks it.
  const [isIncluded, setIsIncluded] = useState(true)
  return (
    <GiftScreen
      title={Strings.pay}
      button={Strings.makePayment}
      onPress={() => navigation.push('CreditCardView', { ...gift, transactionFee: fee })}
    >
      <FeeSummary
        amount={twoDecimals(amount)}
        fee={fee}
        total={twoDecimals(isIncluded ? totalOf(amount, fee) : amount)}
        texts={{ amount: Strings.amountToBePaid, fee: Strings.includeTransFee }}
        isCovered={isIncluded}
        onToggle={() => setIsIncluded(!isIncluded)}
      />
    </GiftScreen>
  )
}

const styles = StyleSheet.create({
  line: { ...text.body, marginBottom: 8, textAlign: 'center' },
  note: { ...text.body, color: AppColors.appRed, textAlign: 'center' },
})
