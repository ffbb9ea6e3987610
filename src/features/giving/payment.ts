import { Strings } from '../../localization/Strings'
import { ApiEndpoints, type ApiKey } from '../../network/ApiEndpoints'
import { networkWithTimeout } from '../../network/networkManager'
import { withQuery } from '../../network/query'
import { type Answer, request, silent } from '../../network/request'
import { newMark } from '../../network/sendDraft'
import type { AppDispatch, AppThunk } from '../../store/actions'
import { AppEventBus } from '../../utils/AppEventBus'
import { ask } from '../../utils/ask'
import { log } from '../../utils/log'
import { showDialog } from '../../utils/notices'
import { settings } from '../../utils/settings'
import type { DonationParams, Payment } from './records'

/** Why a payment ends, in words for the donor. */
class Refusal extends Error {}

/** Does something about a payment, and tells the donor why it did not work. */
const attempt =
  <Result>(work: (dispatch: AppDispatch) => Promise<Result>): AppThunk<Promise<Result | undefined>> =>
  async dispatch => {
    try {
      return await work(dispatch)
    } catch (error) {
      const text = error instanceof Refusal ? error.message : Strings.networkRequestFailed
      if (text) showDialog({ text })
    }
  }

const send = (dispatch: AppDispatch, endpoint: ApiKey, body: object) =>
  dispatch(request(endpoint, { body, via: 'basic', loader: 'none', ...silent }))
/** What the server answers. After the end of the session there is nobody to tell. */
const taken = ({ outcome, reply }: Answer) => {
  if (outcome === 'ok') return reply
  throw new Refusal(outcome === 'late' ? '' : reply.msg || Strings.networkRequestFailed)
}

const noGift = { words: '', mark: '', isUnheard: false }
/**
 * The gift that is being paid: what it says, and the mark by which the server knows it again. While the answer to its
 * charge is missing, it may have been taken: whoever then pays the same once more pays the same request.
 */
let gift = noGift
AppEventBus.addEventListener('sessionEnded', () => {
  gift = noGift
})

const markOf = (body: object) => {
  const words = JSON.stringify(body)
  if (gift.words !== words) gift = { words, mark: newMark(), isUnheard: false }
  return gift.mark
}
const unheard = () => {
  gift = { ...gift, isUnheard: true }
  return new Refusal(Strings.paymentUnheard)
}

/** Asks before another gift follows one that may have been taken. */
export const confirmGift = (body: object, pay: () => void) =>
  gift.isUnheard && JSON.stringify(body) !== gift.words ? ask(Strings.giftUnheard, pay) : pay()

const portals = ['', 'stripe', 'wepay']
export const paymentRequest = (about: DonationParams, amount: string) => ({
  amount,
  donationFor: about.postOnType,
  donationForId: about.id,
  donationForName: about.name,
  beneficiary: about.beneficiary,
  isRecurring: about.isRecurring ? '1' : '0',
  repeatType: about.repeatType,
  note: about.note,
  paymentMethod: portals[about.portal] ?? '',
})

/** Registers a payment with the server, which then tells who carries it out. */
export const savePayment = (body: { amount: string }, portal: number) =>
  attempt(async dispatch => {
    const { response } = taken(await send(dispatch, 'savePaymentRequest', { ...body, mark: markOf(body) }))
    const payment: Payment = {
      paymentId: String(response._id ?? ''),
      checkOutId: String(response.checkOutId ?? ''),
      portal,
      amount: body.amount,
      stripePublicKey: String(response.stripePublicKey ?? ''),
      clientId: String(response.clientId ?? ''),
      clientSecret: String(response.clientSecret ?? ''),
    }
    return { payment, bankPage: response.wePayAchPaymentUrl, cardPage: response.url }
  })

/** A step of a payment. It is given what the step before came to, and gives what shall be charged. */
export type Step = (means: string, dispatch: AppDispatch) => Promise<string>

/** Takes the steps of a payment one after the other, up to the first that fails. */
export const pay =
  (...steps: Step[]): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const means = await dispatch(
      attempt(async () => {
        let held = ''
        for (const step of steps) held = await step(held, dispatch)
        return held
      }),
    )
    return { outcome: means === undefined ? 'refused' : 'ok', reply: { code: 0 } }
  }

/** Something that the donor has paid with before, or has chosen elsewhere. */
export const known =
  (id: string | number): Step =>
  async () =>
    String(id)

const tellOutside = async (url: string, type: string, body: string, headers: object = {}) => {
  const reply = await networkWithTimeout(url, {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': type, ...headers },
    body,
  })
  return reply.json()
}

/** Turns a card or a bank account into a token, which is good for one payment. */
export const token =
  (key: string, kind: 'card' | 'bank_account', fields: Record<string, string>): Step =>
  async () => {
    const named = Object.fromEntries(
      Object.entries(fields).map(([name, value]) => [`${kind}[${name}]`, value]),
    )
    const { id, error } = await tellOutside(
      `${settings.stripeApi}/v1/tokens`,
      'application/x-www-form-urlencoded',
      withQuery('', named).slice(1),
      { Authorization: `Bearer ${key}` },
    )
    if (error || !id) throw new Refusal(error?.message || Strings.networkRequestFailed)
    return id
  }

const wePay = async (page: 'createCreditCard' | 'authorizedCreditCard', body: object) => {
  const reply = await tellOutside(ApiEndpoints[page], 'application/json', JSON.stringify(body))
  if (reply.error || !reply.credit_card_id)
    throw new Refusal(reply.error_description || Strings.networkRequestFailed)
  return String(reply.credit_card_id)
}
export const createCard =
  ({ clientId }: Payment, card: object): Step =>
  () =>
    wePay('createCreditCard', {
      client_id: Number(clientId),
      ...card,
      card_on_file: false,
      auto_update: true,
      recurring: false,
    })
export const authorizeCard =
  ({ clientId, clientSecret }: Payment): Step =>
  card =>
    wePay('authorizedCreditCard', {
      client_id: Number(clientId),
      client_secret: clientSecret,
      credit_card_id: Number(card),
    })
/** Keeps the card for the next time. */
export const saveCard: Step = async (creditCardId, dispatch) => {
  taken(await send(dispatch, 'saveCreditCard', { creditCardId }))
  return creditCardId
}

/** Charges a registered payment. The server does so once, however often it is asked. */
export const charge =
  ({ paymentId, checkOutId }: Payment, paymentType: 'card' | 'bank'): Step =>
  async (creditCardId, dispatch) => {
    const body = { creditCardId, id: paymentId, checkOutId, paymentType }
    const answer = await send(dispatch, 'paymentDonation', body)
    if (answer.outcome === 'lost') throw unheard()
    const { status, message } = taken(answer).response?.paymentResponse ?? {}
    if (Number(status) !== 1) {
      gift = { ...gift, isUnheard: false }
      throw new Refusal(message || Strings.transactionFailed)
    }
    gift = noGift
    return creditCardId
  }

/** Charges a token at once, for a gift that has not been registered. */
export const chargeToken =
  (body: object): Step =>
  async (means, dispatch) => {
    const answer = await send(dispatch, 'makePaymentStripe', { token: means, ...body, mark: markOf(body) })
    if (answer.outcome === 'lost') throw unheard()
    gift = noGift
    taken(answer)
    return means
  }

/** Tells the server of a checkout that was completed on WePay's own page. */
export const reportCheckout =
  (id: string | undefined, checkOutId: string): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const answer = await send(dispatch, 'updatePaymentDetails', { id, checkOutId })
    if (answer.outcome === 'ok') gift = noGift
    else log('A completed checkout could not be reported', answer.outcome)
    return answer
  }
