/*
 * Shows a gift with its transaction fee and starts the payment. The fee is asked for first, and
 * the loader stands in place of the button until it is settled. Pressing the button saves the gift
 * with the total shown, and the way of paying then decides what follows: a charge at once, a form
 * for the card or the account, or a web page for the bank.
 */
import { useEffect, useState } from 'react'
import { useLeaveQuestion } from '../../forms/useLeaveQuestion'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { request, silent } from '../../network/request'
import { useAppDispatch } from '../../store/AppStore'
import { useSending } from '../../utils/useSending'
import { FeeSummary, GiftHead, GiftScreen } from './GiftScreen'
import { amountText, feeOf, shortAmount, twoDecimals } from './money'
import { charge, known, pay, paymentRequest, payUnlessUnheard, type Step, savePayment } from './payment'
import { giveThanks } from './useEndOfRoad'

/** What the gift comes to, and its payment. */
export const DonationProcess = ({ route, navigation }: ScreenProps<'DonationProcess'>) => {
  const gift = route.params
  const { amount, portal, country, isPaymentTypeCard, isRecentSelected, recentCard } = gift
  const dispatch = useAppDispatch()
  const { isSending, send } = useSending()
  /** Without an answer, the gift goes without a fee. */
  const [fee, setFee] = useState<number>()
  // Starts ticked, so the donor bears the fee unless they untick it.
  const [isCovered, setIsCovered] = useState(true)
  useEffect(() => {
    // Method 1 stands for a card and 2 for a bank account.
    const body = { country, paymentMethod: isPaymentTypeCard ? 1 : 2, paymentType: portal }
    dispatch(request('getTransactionFee', { body, via: 'basic', loader: 'none', ...silent })).then(
      ({ outcome, reply }) => setFee(outcome === 'ok' ? feeOf(amount, reply.response?.data ?? {}) : 0),
    )
  }, [dispatch, amount, country, isPaymentTypeCard, portal])

  // This text is both shown and saved, so the donor pays what the screen says.
  const total = isCovered ? amountText(amount, fee) : amountText(amount)
  // Takes any number of steps and gives thanks after an 'ok'; otherwise the donor stays here.
  const payBy = async (...steps: Step[]) => {
    const { outcome } = await dispatch(pay(...steps))
    if (outcome === 'ok') giveThanks()
  }
  // Who has left could pay the same again before its answer is here.
  useLeaveQuestion(false, isSending)
  const start = () =>
    send(async () => {
      // Comes before each way of paying, because all of them need the saved payment or its bank
      // page.
      const saved = await dispatch(savePayment(paymentRequest(gift, total), portal))
      if (!saved) return
      const { payment, bankPage } = saved
      // A saved card is charged directly with portal 2 alone. This check must come before the next
      // one, which would send each card to the form.
      if (isPaymentTypeCard && isRecentSelected && recentCard && portal === 2)
        return payBy(known(recentCard.credit_card_id), charge(payment, 'card'))
      if (isPaymentTypeCard) return navigation.push('CreditCardDetails', payment)
      if (portal === 1) return navigation.push('BankDetails', payment)
      navigation.push('WebPagePay', {
        url: bankPage,
        // Runs later, once the web page hands back a bank id. It goes through send again, so
        // isSending covers this charge as well.
        callBack: bankId => send(() => payBy(known(bankId), charge(payment, 'bank'))),
      })
    })

  return (
    <GiftScreen
      title={Strings.paymentTitle}
      isComing={fee === undefined}
      isSending={isSending}
      button={Strings.makePayment}
      onPress={() => dispatch(payUnlessUnheard(start))}
    >
      <GiftHead lead={Strings.donating} page={gift} sum={twoDecimals(Number(total))} />
      <FeeSummary
        amount={shortAmount(amount)}
        fee={fee ?? 0}
        total={total}
        texts={{ amount: Strings.donatingAmount, fee: Strings.CoverTransactionFee }}
        isCovered={isCovered}
        onToggle={() => setIsCovered(!isCovered)}
      />
    </GiftScreen>
  )
}
