import { Strings } from '../../localization/Strings'
import { ApiEndpoints, type ApiKey } from '../../network/ApiEndpoints'
import { networkWithTimeout } from '../../network/networkManager'
import { withQuery } from '../../network/query'
import { type Answer, request, silent } from '../../network/request'
import { dropDraft, keepDraft, newMark } from '../../network/sendDraft'
import type { AppDispatch, AppThunk } from '../../store/actions'
import { ask } from '../../utils/ask'
import { log } from '../../utils/log'
import { showDialog } from '../../utils/notices'
import { settings } from '../../utils/settings'
import type { DonationParams, Gift, Payment } from './records'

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

const room = 'gifts'
/** A gift under a mark of its own, with what was said of it. */
const giftOf = (body: object): Gift => ({ _id: newMark(), room, words: JSON.stringify(body) })

/**
 * Gives the gift that is meant. While nobody knows whether one that says the same was taken, only the donor can tell:
 * that one goes out under its old mark, and is charged once. Any other gift is preceded by the advice to look first.
 */
export const confirmGift =
  (body: object, pay: (gift: Gift) => void): AppThunk =>
  (dispatch, getState) => {
    const next = giftOf(body)
    const unheard = getState().drafts.drafts.filter((draft): draft is Gift => draft.room === room)
    const same = unheard.findLast(({ words }) => words === next.words)
    const doubtful = unheard.filter(({ isLookedUp }) => !isLookedUp)
    if (same)
      showDialog({
        text: Strings.giftAgainOrAnother,
        buttons: [
          { text: Strings.cancel, isCancel: true },
          { text: Strings.anotherGift, onPress: () => pay(next) },
          { text: Strings.sameGiftAgain, onPress: () => pay(same) },
        ],
      })
    else if (doubtful.length)
      ask(Strings.giftUnheard, () => {
        for (const gift of doubtful) dispatch(keepDraft({ ...gift, isLookedUp: true }))
        pay(next)
      })
    else pay(next)
  }

/** Sends a charge. The gift is kept until an answer tells what became of it, over a restart of the app, too. */
const sendCharge = async (dispatch: AppDispatch, gift: Gift, endpoint: ApiKey, body: object) => {
  dispatch(keepDraft(gift))
  const answer = await send(dispatch, endpoint, body)
  // Without an answer it may have charged all the same.
  if (answer.outcome === 'lost') throw new Refusal(Strings.paymentUnheard)
  dispatch(dropDraft(gift._id))
  return taken(answer)
}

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
export const savePayment = (body: { amount: string }, portal: number, gift = giftOf(body)) =>
  attempt(async dispatch => {
    const { response } = taken(await send(dispatch, 'savePaymentRequest', { ...body, mark: gift._id }))
    const payment: Payment = {
      gift,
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
  ({ gift, paymentId, checkOutId }: Payment, paymentType: 'card' | 'bank'): Step =>
  async (creditCardId, dispatch) => {
    const body = { creditCardId, id: paymentId, checkOutId, paymentType }
    const { response } = await sendCharge(dispatch, gift, 'paymentDonation', body)
    const { status, message } = response?.paymentResponse ?? {}
    if (Number(status) !== 1) throw new Refusal(message || Strings.transactionFailed)
    return creditCardId
  }

/** Charges a token at once, for a gift that has not been registered. */
export const chargeToken =
  (body: object, gift = giftOf(body)): Step =>
  async (means, dispatch) => {
    await sendCharge(dispatch, gift, 'makePaymentStripe', { token: means, ...body, mark: gift._id })
    return means
  }

/** Tells the server of a checkout that was completed on WePay's own page. */
export const reportCheckout =
  (id: string | undefined, checkOutId: string, gift?: Gift): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const answer = await send(dispatch, 'updatePaymentDetails', { id, checkOutId })
    if (answer.outcome !== 'ok') log('A completed checkout could not be reported', answer.outcome)
    else if (gift) dispatch(dropDraft(gift._id))
    return answer
  }
