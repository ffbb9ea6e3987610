import { randomInt } from 'node:crypto'
import { pageKinds } from '../../src/records/pageKinds'
import { lostAnswer, paymentKeys, refusedLater, silence } from '../outside/cards'
import { findPage } from '../pages'
import { pick } from '../pick'
import { told } from '../told'
import type { Payment, User, World } from '../world'
import {
  type Ask,
  drop,
  find,
  flag,
  invalid,
  need,
  newestFirst,
  number,
  ok,
  page,
  part,
  type Routes,
  type Run,
  refuse,
  text,
} from './kit'
import { discovered, openPage } from './pages/pageRows'
import { sendPasscode, usePasscode } from './people/signIn'
import type { Text } from './texts'

const day = 86_400_000
const portals = ['stripe', 'wepay'] as const
/** Percent and dollars that a payment costs, by card and by bank. */
const fees = {
  stripe: [
    [2.9, 0.3],
    [0.8, 0],
  ],
  wepay: [
    [2.9, 0.3],
    [1, 0.3],
  ],
}

/** What a page collects for, when it says nothing else. */
const funds = [
  'General fund',
  'Roof and bells',
  'Soup, bread and coffee for whoever comes, and a bag to take home on Fridays',
  'Young people',
  'Candles',
]
const fundsOf = (one: Record<string, any>): string[] => one.funds ?? funds

/** A page that takes gifts. */
const findReceiver = (ask: Ask, kind: string, id: string) => {
  const { page: one, ...found } = openPage(ask, id)
  if (found.kind !== kind) invalid('donationFor')
  return one.isAcceptDonation ? { ...found, page: one } : refuse('takesNoGifts', 403)
}
const dollars = (value: unknown) => {
  const amount = /^\d+(\.\d{1,2})?$/.test(String(value)) ? Number(value) : 0
  return amount >= 1 && amount <= 100_000 ? amount : invalid('amount')
}

const addPayment = (
  ask: Ask,
  about: Pick<Payment, 'amount' | 'donationFor' | 'donationForId'> & Partial<Payment>,
) => {
  const { world, me } = ask
  const payment: Payment = {
    _id: world.newId('payment'),
    at: world.now(),
    by: me._id,
    beneficiary: '',
    isRecurring: false,
    repeatType: '',
    note: '',
    // Nobody guesses that of somebody else.
    checkOutId: String(randomInt(1e9, 1e12)),
    paymentStatus: 0,
    ...about,
  }
  world.payments.push(payment)
  return payment
}
const mine = (world: World, me: User, id: string) => {
  const payment = find(world.payments, id)
  return payment.by === me._id ? payment : refuse('notAllowed', 403)
}

/** The next gift of a series, by the words that the donor chose. */
const repeat = (ask: Ask, { _id, chargedWith, isConfirmed, checkOutId, ...payment }: Payment) => {
  const days = /month|mes|buwan/i.test(payment.repeatType)
    ? 30
    : /2|ikalawa/i.test(payment.repeatType)
      ? 14
      : 7
  addPayment(ask, { ...payment, at: ask.world.now() + days * day, paymentStatus: 3 })
}
/** Banks take their days. */
const settle = (ask: Ask, payment: Payment, chargedWith: string, isBank = false) => {
  Object.assign(payment, { paymentStatus: isBank ? 0 : 1, at: ask.world.now(), chargedWith })
  if (payment.isRecurring) repeat(ask, payment)
}

/** Bank accounts that the hosted page offers. */
const banks = ['500142', '500177']
/** Charges a payment once: whoever asks again, because the answer was lost, hears the same. */
const charge = async (ask: Ask, payment: Payment, means: string) => {
  const { world, me } = ask
  const answer = (status: 0 | 1, message: Text) => ({ status, message })
  if (payment.chargedWith) return answer(1, 'giftReceived')
  const card = world.cards.find(({ id, isNew, by = me._id }) => id === means && !isNew && by === me._id)
  if (!card && !banks.includes(means)) return answer(0, 'cardUnknown')
  // A token is good for one payment.
  if (card?.portal === 'stripe' && world.payments.some(({ chargedWith }) => chargedWith === means))
    return answer(0, 'cardUnknown')
  if (card?.last4 === refusedLater) {
    Object.assign(payment, { paymentStatus: 2, at: world.now() })
    return answer(0, 'cardDeclined')
  }
  settle(ask, payment, means, !card || card.brand === 'Bank')
  if (card?.last4 === lostAnswer) await silence(world)
  return answer(1, 'giftReceived')
}

const donation = (world: World, payment: Payment) => {
  const { kind, page: one } = findPage(world, payment.donationForId) ?? {}
  const fields = kind && pageKinds[kind].fields
  return {
    ...pick(payment, told.gift),
    createdAt: new Date(payment.at).toISOString(),
    donationForName: (fields && one?.[fields.name]) ?? '',
    donationForProfilePic: (fields && one?.[fields.picture]) ?? '',
  }
}

const savedCards =
  (portal: (typeof portals)[number]): Run =>
  ({ world, me }) => {
    const held = world.cards.filter(one => one.portal === portal && one.by === me._id)
    return ok({
      cards: held.map(({ id, brand, last4, month, year, name }) =>
        portal === 'stripe'
          ? { id, brand, last4, exp_month: month, exp_year: year, name }
          : {
              credit_card_id: Number(id),
              credit_card_name: `${brand} xxxxxx${last4}`,
              last_four: last4,
              expiration_month: month,
              expiration_year: year,
              user_name: name,
            },
      ),
    })
  }

const phoneIn = (ask: Ask) => {
  const { phoneNumber } = need(ask.body, 'phoneNumber')
  return /^\+?\d{8,15}$/.test(phoneNumber) ? phoneNumber : invalid('phoneNumber')
}

/** Gifts to pages: what for, what it costs, by card or bank, and what has been given. */
export const givingRoutes: Routes = {
  'POST /getBeneficiaries': ask => {
    const { beneficiaryFor, beneficiaryForId } = need(ask.body, 'beneficiaryFor', 'beneficiaryForId')
    return ok({ categoryArray: fundsOf(findReceiver(ask, beneficiaryFor, beneficiaryForId).page) })
  },
  'POST /getTransactionFee': ({ body }) => {
    const [means, portal] = [number(body, 'paymentMethod', [1, 2]), number(body, 'paymentType', [1, 2])]
    const [feePercent, additionalFee] = fees[portals[portal - 1]][means - 1]
    return ok({ data: { feePercent, additionalFee, currency: 'USD' } })
  },
  'POST /savePaymentRequest': ask => {
    const { body } = ask
    const { donationFor, donationForId } = need(body, 'donationFor', 'donationForId')
    const { page: one } = findReceiver(ask, donationFor, donationForId)
    const [beneficiary, note] = [text(body, 'beneficiary'), text(body, 'note')]
    if (beneficiary && !fundsOf(one).includes(beneficiary)) invalid('beneficiary')
    if (note.length > 500) refuse('tooLong', 400, 'note')
    const isRecurring = number(body, 'isRecurring', [0, 1], 0) === 1
    if (text(body, 'paymentMethod') && !portals.some(name => name === body.paymentMethod))
      invalid('paymentMethod')
    const payment = addPayment(ask, {
      amount: dollars(body.amount),
      donationFor,
      donationForId,
      beneficiary,
      note,
      isRecurring,
      repeatType: isRecurring ? need(body, 'repeatType').repeatType : '',
    })
    const { _id, checkOutId } = payment
    const pages = { wePayAchPaymentUrl: '/outside/bank', url: `/outside/wepay/checkout/${checkOutId}` }
    return ok({ _id, checkOutId, ...paymentKeys, ...pages })
  },
  'POST /makeDonation': async ask => {
    const { world, me, body } = ask
    const { id, checkOutId, creditCardId } = need(body, 'id', 'checkOutId', 'creditCardId')
    const { paymentType } = need(body, 'paymentType')
    if (paymentType !== 'card' && paymentType !== 'bank') invalid('paymentType')
    const payment = mine(world, me, id)
    if (payment.checkOutId !== checkOutId) invalid('checkOutId')
    // Its page may have gone, or take nothing any more. Whoever asks again for an answer hears it all the same.
    if (!payment.chargedWith) findReceiver(ask, payment.donationFor, payment.donationForId)
    const { status, message } = await charge(ask, payment, creditCardId)
    return ok({ paymentResponse: { status, message: ask.say(message) } })
  },
  /** A payment that was made on the processor's own page. */
  'POST /updatePaymentDetails': ask => {
    const { world, me, body } = ask
    const { checkOutId } = need(body, 'checkOutId')
    const payment = world.payments.find(one => one.checkOutId === checkOutId) ?? refuse('gone', 404)
    if (payment.by !== me._id || (body.id && body.id !== payment._id)) refuse('notAllowed', 403)
    if (!payment.isConfirmed) refuse('cardDeclined')
    if (!payment.chargedWith) settle(ask, payment, checkOutId)
    return ok()
  },
  /** The short road: a token pays at once, and only once. */
  'POST /makePayment': async ask => {
    const { world, me, body } = ask
    const { token, type, paymentFor } = need(body, 'token', 'type', 'paymentFor')
    const paid = world.payments.find(one => one.chargedWith === token && one.by === me._id)
    if (paid) return ok({}, ask.say('giftReceived'))
    findReceiver(ask, type, paymentFor)
    const isRecurring = body.isRecurring ? flag(body, 'isRecurring') : false
    const about = { amount: dollars(body.amount), donationFor: type, donationForId: paymentFor }
    const payment = addPayment(ask, { ...about, isRecurring, repeatType: isRecurring ? 'Every Month' : '' })
    const { status, message } = await charge(ask, payment, token)
    return status ? ok({}, ask.say(message)) : refuse(message)
  },

  'GET /getAllCreditCard/stripe': savedCards('stripe'),
  'GET /getAllCreditCard/wepay': savedCards('wepay'),
  'POST /saveCreditCardId': ({ world, me, body }) => {
    const { creditCardId } = need(body, 'creditCardId')
    const card = world.cards.find(({ id, isNew }) => id === creditCardId && !isNew) ?? refuse('cardUnknown')
    if (card.by && card.by !== me._id) refuse('notAllowed', 403)
    // A card that is entered again takes the place of the old one.
    drop(
      world.cards,
      one => one !== card && one.by === me._id && one.portal === card.portal && one.last4 === card.last4,
    )
    card.by = me._id
    return ok()
  },

  'POST /myDonations': ({ world, me, body }) => {
    const action = text(body, 'action')
    if (action !== 'oneTime' && action !== 'recurring') invalid('action')
    const { donationFor } = need(body, 'donationFor')
    if (!['group', 'parish', 'business'].includes(donationFor)) invalid('donationFor')
    const about = text(body, 'donationForId')
    // A request that nobody has paid for is no gift yet.
    const isGift = ({ paymentStatus, chargedWith }: Payment) => paymentStatus > 0 || !!chargedWith
    const rows = world.payments.filter(
      one =>
        one.by === me._id &&
        isGift(one) &&
        one.isRecurring === (action === 'recurring') &&
        (!about || one.donationForId === about),
    )
    return page(rows.sort(newestFirst), body, row => donation(world, row))
  },
  'POST /cancelPayment': ({ world, me, body }) => {
    const payment = mine(world, me, need(body, 'id').id)
    if (payment.paymentStatus !== 3) refuse('notAllowed', 403)
    payment.paymentStatus = 4
    return ok()
  },

  /** Businesses that work for others. */
  'POST /businessList': ask => {
    if (need(ask.body, 'category').category !== 'nonprofit') invalid('category')
    const asked = { ...ask, body: { ...ask.body, category: '' } }
    const rows = (action: 'nearby' | 'recommend') =>
      discovered(asked, 'business', action).filter(({ _id }) => find(ask.world.business, _id).isNonprofit)
    const action = text(ask.body, 'action')
    if (action === 'nearby' || action === 'recommend') return page(rows(action), ask.body)
    if (action) invalid('action')
    return ok({ recommendation: part(rows('recommend'), ask.body), nearby: part(rows('nearby'), ask.body) })
  },

  'POST /generateOTP': ask => {
    const phone = phoneIn(ask)
    if (ask.body.action !== 'sms' && ask.body.action !== 'call') invalid('action')
    sendPasscode(ask, phone, phone)
    return ok({}, ask.say('passcodeSent'))
  },
  'POST /verifyPhone': ask => {
    const phoneNumber = phoneIn(ask)
    usePasscode(ask.world, phoneNumber, need(ask.body, 'otp').otp)
    Object.assign(ask.me, { phoneNumber, isPhoneVerify: true })
    return ok()
  },
}
