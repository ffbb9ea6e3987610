import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { ApiEndpoints, type ApiKey } from '../../network/ApiEndpoints'
import { networkWithTimeout } from '../../network/networkManager'
import { withQuery } from '../../network/query'
import { type Answer, type Handler, request, silent } from '../../network/request'
import { dropDraft, keepDraft, newMark } from '../../network/sendDraft'
import type { AppDispatch, AppThunk } from '../../store/actions'
import { log } from '../../utils/log'
import { showDialog } from '../../utils/notices'
import { settings } from '../../utils/settings'
import type { DonationParams, Gift, Payment, PaymentRequest } from './records'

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

const send = (dispatch: AppDispatch, endpoint: ApiKey, body: object, ok?: Handler) =>
  dispatch(request(endpoint, { body, via: 'basic', loader: 'none', ...silent, ok }))
/** What the server answers. After the end of the session there is nobody to tell. */
const taken = ({ outcome, reply }: Answer) => {
  if (outcome === 'ok') return reply
  throw new Refusal(outcome === 'late' ? '' : reply.msg || Strings.networkRequestFailed)
}

const room = 'gifts'
/** Whatever is paid is a gift of its own, under a mark of its own. */
const newGift = (donationFor: string, donationForId: string, isRecurring: boolean): Gift => ({
  _id: newMark(),
  room,
  donationFor,
  donationForId,
  tab: isRecurring ? 'recurring' : 'oneTime',
})

/** Nobody knows whether this gift was taken: only the donor's transactions tell. */
const lookFirst = ({ tab, donationFor, donationForId }: Gift) =>
  showDialog({
    text: Strings.giftUnheard,
    buttons: [
      { text: Strings.cancel, isCancel: true },
      {
        text: Strings.transactions,
        onPress: () =>
          NavigationService.navigateToStackAction(
            tab === 'recurring' ? 'RecurringTransactionList' : 'OneTimeTransactionList',
            { donationFor, donationForId },
          ),
      },
    ],
  })

/** Goes on to pay, unless the donor has yet to see what became of a gift that was left without an answer. */
export const payUnlessUnheard =
  (pay: () => void): AppThunk =>
  (_, getState) => {
    const unheard = getState().drafts.drafts.findLast((draft): draft is Gift => draft.room === room)
    if (unheard) lookFirst(unheard)
    else pay()
  }

/** The donor has seen these transactions, and with them what became of the gifts. */
export const seenGifts =
  (tab: string, donationForId = ''): AppThunk =>
  (dispatch, getState) => {
    for (const draft of getState().drafts.drafts)
      if (draft.room === room && draft.tab === tab && draft.donationForId === donationForId)
        dispatch(dropDraft(draft._id))
  }

/** The marks of gifts that got no answer: whoever pays again from the same form gives once more. */
const unanswered = new Set<string>()

/** Sends a charge. The gift is kept until an answer tells what became of it, over a restart of the app, too. */
const sendCharge = async (
  dispatch: AppDispatch,
  gift: Gift,
  endpoint: ApiKey,
  body: object,
  check?: Handler,
) => {
  dispatch(keepDraft(gift))
  const answer = await send(dispatch, endpoint, body, check)
  // Without an answer it may have charged all the same.
  if (answer.outcome === 'lost') {
    unanswered.add(gift._id)
    lookFirst(gift)
    throw new Refusal('')
  }
  dispatch(dropDraft(gift._id))
  return taken(answer)
}

const portals = ['', 'stripe', 'wepay']
export const paymentRequest = (about: DonationParams, amount: string): PaymentRequest => ({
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

const register = async (dispatch: AppDispatch, asked: PaymentRequest, portal: number) => {
  const gift = newGift(asked.donationFor, asked.donationForId, asked.isRecurring === '1')
  const { response } = taken(await send(dispatch, 'savePaymentRequest', { ...asked, mark: gift._id }))
  const payment: Payment = {
    asked,
    gift,
    paymentId: String(response._id ?? ''),
    checkOutId: String(response.checkOutId ?? ''),
    portal,
    amount: asked.amount,
    stripePublicKey: String(response.stripePublicKey ?? ''),
    clientId: String(response.clientId ?? ''),
    clientSecret: String(response.clientSecret ?? ''),
  }
  return { payment, bankPage: response.wePayAchPaymentUrl, cardPage: response.url }
}
/** Registers a payment with the server, which then tells who carries it out. */
export const savePayment = (asked: PaymentRequest, portal: number) =>
  attempt(dispatch => register(dispatch, asked, portal))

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

/** An answer that does not say whether the gift was taken is none. */
const checkStatus: Handler = ({ response }) => {
  if (response?.paymentResponse?.status === undefined) throw new Error('The payment has no status')
}

/** Charges a registered payment. After one that was left without an answer, a new one is registered and charged. */
export const charge =
  (payment: Payment, paymentType: 'card' | 'bank'): Step =>
  async (creditCardId, dispatch) => {
    const { gift, paymentId, checkOutId } = unanswered.has(payment.gift._id)
      ? (await register(dispatch, payment.asked, payment.portal)).payment
      : payment
    const body = { creditCardId, id: paymentId, checkOutId, paymentType }
    const { response } = await sendCharge(dispatch, gift, 'paymentDonation', body, checkStatus)
    const { status, message } = response.paymentResponse
    if (Number(status) !== 1) throw new Refusal(message || Strings.transactionFailed)
    return creditCardId
  }

/** Charges a token at once, for a gift that has not been registered. */
export const chargeToken =
  (body: { type: string; paymentFor: string; isRecurring: boolean | '' }): Step =>
  async (means, dispatch) => {
    const gift = newGift(body.type, body.paymentFor, !!body.isRecurring)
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
