import { from, type ScreenTable, several } from '../../navigation/screenTables'
import type {
  DonationParams,
  FixedFeeGift,
  FixedFeeParams,
  Gift,
  MeansParams,
  Payment,
  Receiver,
  SavedCard,
} from './records'

interface HistoryParams {
  donationFor?: string
  donationForId?: string
}

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    GivingWebPage: { url: string; title?: string }
    WebPagePay: {
      url: string
      /** What a completed checkout belongs to. */
      paymentId?: string
      gift?: Gift
      /** Gets the bank account that the donor has chosen. */
      callBack?: (bankId: string) => void
    }
    DonationPay: Receiver
    PaymentSelection: DonationParams
    DonationProcess: MeansParams
    CardSelection: DonationParams & { recentCards: SavedCard[] }
    CreditCardDetails: Payment
    BankDetails: Payment
    TransactionList: { entityData?: HistoryParams }
    OneTimeTransactionList: HistoryParams
    RecurringTransactionList: HistoryParams
    GiveDetailList: { title: string }
    PhoneVerification: FixedFeeParams & { isPhoneVerified?: boolean; phoneNumber?: string }
    Phoneverify: FixedFeeParams & { phoneNumber: string }
    DonationGive: FixedFeeParams
    MakeDonationPayment: FixedFeeGift
    CreditCardView: FixedFeeGift & { transactionFee?: number }
    ThankYouscreen: FixedFeeParams
  }
}

export const givingScreens: ScreenTable = {
  DonationPay: from('DonationPay', () => import('./DonationPay')),
  PaymentSelection: from('PaymentSelection', () => import('./PaymentSelection')),
  DonationProcess: from('DonationProcess', () => import('./DonationProcess')),
  CardSelection: from('CardSelection', () => import('./CardSelection')),
  GiveConfiguration: from('GiveConfiguration', () => import('./GiveConfiguration')),
  Give: from('Give', () => import('./Give')),
  ...several(['GivingWebPage', 'WebPagePay'], () => import('./PaymentPages')),
  ...several(['CreditCardDetails', 'BankDetails', 'CreditCardView'], () => import('./CardForms')),
  ...several(['ThankYouForDonating', 'ThankYouscreen'], () => import('./ThankYou')),
  ...several(
    ['TransactionList', 'OneTimeTransactionList', 'RecurringTransactionList'],
    async () => (await import('./TransactionList')).transactionLists,
  ),
  ...several(['GiveList', 'GiveDetailList'], () => import('./GiveList')),
  ...several(['DonationLocation', 'PhoneVerification', 'Phoneverify'], () => import('./PhoneVerification')),
  ...several(['DonationGive', 'MakeDonationPayment'], () => import('./DonationGive')),
}
