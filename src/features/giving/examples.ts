import { Strings } from '../../localization/Strings'
import { pageKinds, pageName } from '../../records/pageKinds'
import { AppStore } from '../../store/AppStore'
import { settings } from '../../utils/settings'
import { type Examples, examplePage, examplePages } from '../dev/examples'
import { paymentRequest, savePayment } from './payment'
import type { DonationParams, Receiver } from './records'

const receiver = async (portal: number): Promise<Receiver> => {
  const page = await examplePage('parish')
  const { parish: id } = examplePages
  const { picture } = pageKinds.parish.fields
  const profilePic = page?.[picture]
  return { id, postOnType: 'parish', name: pageName('parish', page ?? {}), profilePic, portal }
}
const gift = async (portal: number): Promise<DonationParams> => ({
  ...(await receiver(portal)),
  amount: 20.5,
  beneficiary: 'General fund',
  isRecurring: false,
  repeatType: '',
  note: '',
})
const card = (credit_card_id: number, credit_card_name: string, last_four: string) => ({
  credit_card_id,
  credit_card_name,
  last_four,
  expiration_month: 3,
  expiration_year: 2031,
  user_name: 'Maria Santos',
})
const payment = async (portal: number) => {
  const body = paymentRequest(await gift(portal), '20.5')
  const saved = await AppStore().store.dispatch(savePayment(body, portal))
  return saved!.payment
}
const fixedFee = { id: examplePages.parish, postOnType: 'parish', name: 'St. Brigid' }

export const examples: Examples = {
  BankDetails: () => payment(1),
  CardSelection: async () => ({
    ...(await gift(2)),
    recentCards: [
      card(3100201, 'Visa xxxxxx4242', '4242'),
      card(3100202, 'MasterCard xxxxxx4444', '4444'),
      card(3100203, 'Card xxxxxx0341', '0341'),
    ],
  }),
  CreditCardDetails: () => payment(1),
  CreditCardView: { ...fixedFee, amount: 50, isRecurring: false },
  DonationGive: fixedFee,
  DonationPay: () => receiver(2),
  DonationProcess: async () => ({ ...(await gift(1)), isPaymentTypeCard: true, isRecentSelected: false }),
  GiveDetailList: () => ({ title: Strings.near }),
  GivingWebPage: { url: `${settings.givingPortal}?page=holy-family`, title: 'Holy Family' },
  MakeDonationPayment: { ...fixedFee, amount: 50, isRecurring: false },
  PaymentSelection: () => gift(2),
  PhoneVerification: fixedFee,
  Phoneverify: { ...fixedFee, phoneNumber: '+12105550134' },
  ThankYouscreen: fixedFee,
  TransactionList: { entityData: { donationFor: 'parish', donationForId: '' } },
  WebPagePay: { url: settings.bankPaymentSite },
}
