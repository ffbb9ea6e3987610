import { CommonActions, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect } from 'react'
import { NavigationService } from '../../navigation/NavigationService'

/** The screens on the way to a gift. */
const steps = [
  'DonationLocation',
  'PhoneVerification',
  'Phoneverify',
  'DonationGive',
  'MakeDonationPayment',
  'CreditCardView',
  'DonationPay',
  'PaymentSelection',
  'CardSelection',
  'DonationProcess',
  'CreditCardDetails',
  'BankDetails',
  'WebPagePay',
]

/** Thanks for a gift. They close the road to it, and so come wherever the donor is by now. */
export const giveThanks = () => NavigationService.navigateToStackAction('ThankYouForDonating')

/** Closes what led to this screen once the gift is made: Back leads out, and never to a button that pays again. */
export const useEndOfRoad = (isPaid = true) => {
  const navigation = useNavigation()
  const { key } = useRoute()
  useEffect(() => {
    if (!isPaid) return
    navigation.dispatch(state => {
      const routes = state.routes.filter(route => route.key === key || !steps.includes(route.name))
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 })
    })
  }, [navigation, key, isPaid])
}
