import type { PageKind } from '../../records/pageKinds'
import type { Draft } from '../../store/slices/drafts'

/** The page that a gift is for. */
export interface Receiver {
  id: string
  postOnType: Exclude<PageKind, 'event'>
  name: string
  /** Who handles the gifts: 1 Stripe, 2 WePay. */
  portal: number
  profilePic?: string
  country?: string
}

/** What the donor has decided, handed on from screen to screen. */
export interface DonationParams extends Receiver {
  amount: number
  beneficiary: string
  isRecurring: boolean
  /** How often, in the words that the donor saw. */
  repeatType: string
  note: string
}

/** How it is to be paid. */
export interface MeansParams extends DonationParams {
  isPaymentTypeCard: boolean
  isRecentSelected: boolean
  recentCard?: SavedCard
}

/** A card that the member has saved with WePay. */
export interface SavedCard {
  credit_card_id: string | number
  credit_card_name?: string
  last_four: string
  expiration_month: number | string
  expiration_year: number | string
  user_name?: string
}

/** A gift as it was sent. While no answer tells what became of it, it is among the drafts. */
export interface Gift extends Draft {
  donationFor: string
  donationForId: string
  /** Where it stands among the donor's transactions. */
  tab: 'oneTime' | 'recurring'
}

/** What the server is told of a payment before it is made. */
export interface PaymentRequest {
  amount: string
  donationFor: string
  donationForId: string
  donationForName?: string
  beneficiary?: string
  isRecurring?: '1' | '0'
  repeatType?: string
  note?: string
  paymentMethod?: string
}

/** A payment as the server has registered it, with the keys of whoever carries it out. Never stored or logged. */
export interface Payment {
  asked: PaymentRequest
  gift: Gift
  paymentId: string
  checkOutId: string
  portal: number
  /** What it comes to, as the server was told. */
  amount: string
  stripePublicKey: string
  clientId: string
  clientSecret: string
}

export interface DonationTransaction {
  _id: string
  donationFor: string
  donationForName: string
  donationForProfilePic?: string
  beneficiary?: string
  amount?: number | string
  paymentStatus: number
  createdAt: string
  repeatType?: string
  note?: string
}

/** What the older road, which begins with a phone number, hands on. */
export interface FixedFeeParams {
  id?: string
  postOnType?: string
  name?: string
  /** The donor has changed a number that was verified. */
  moreBack?: boolean
  portal?: number
}
export interface FixedFeeGift extends FixedFeeParams {
  amount: number
  isRecurring: boolean
}
