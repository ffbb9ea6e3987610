import type { Answer, Call } from '../http'
import { paymentKeys, stripe, wepay } from '../outside/cards'
import { ask, expectCodes, expectRefusals, world } from './cases'

const gift = {
  amount: '20.85',
  donationFor: 'parish',
  donationForId: 'st-brigid',
  beneficiary: 'Roof and bells',
  isRecurring: '0',
  repeatType: '',
  note: '',
  paymentMethod: 'stripe',
}
const request = async (more: object = {}) =>
  (await ask('POST /savePaymentRequest', { ...gift, ...more }, 'maria')).response
const send = async (party: typeof stripe, path: string, body: object, authorization = '') => {
  const call = { method: 'POST', body, headers: { authorization }, path: '', query: {}, origin: '' } as Call
  return ((await party(world)(call, path)) as Answer).body as Record<string, any>
}
const token = (number: string, more: object = {}, key = paymentKeys.stripePublicKey) =>
  send(
    stripe,
    'v1/tokens',
    {
      'card[number]': number,
      'card[exp_month]': '04',
      'card[exp_year]': '2040',
      'card[cvc]': '123',
      ...more,
    },
    `Bearer ${key}`,
  )
const pay = async ({ _id, checkOutId }: Record<string, string>, creditCardId: string, who = 'maria') =>
  (await ask('POST /makeDonation', { id: _id, checkOutId, creditCardId, paymentType: 'card' }, who)).response
    .paymentResponse
const given = async (action: string) =>
  (await ask('POST /myDonations', { action, skip: 0, limit: 100, donationFor: 'parish' }, 'maria')).response
    .data as Record<string, any>[]

test('the processor names what is wrong with a card', async () => {
  const cases: [number: string, more: object, code: string][] = [
    ['4000-0000-0000-0002', {}, 'card_declined'],
    ['4000000000000069', {}, 'expired_card'],
    ['4000000000000127', {}, 'incorrect_cvc'],
    ['4242424242424241', {}, 'incorrect_number'],
    ['4242424242424242', { 'card[exp_year]': '20' }, 'expired_card'],
    ['4242424242424242', { 'card[cvc]': '1' }, 'incorrect_cvc'],
  ]
  for (const [number, more, code] of cases)
    expect({ number, ...(await token(number, more)) }).toMatchObject({ number, error: { code } })
  expect(await token('4242424242424242', {}, 'a guess')).toMatchObject({ error: { code: 'api_key_invalid' } })
})

test('a gift is charged once, also when its answer was lost', async () => {
  world.settings.silenceSeconds = 0.01
  const before = (await given('oneTime')).length
  const payment = await request()
  expect(await given('oneTime')).toHaveLength(before)
  const { id } = await token('4000000000000077')
  const first = await pay(payment, id)
  expect([first.status, await pay(payment, id)]).toEqual([1, first])
  expect(await given('oneTime')).toHaveLength(before + 1)
  // The token is spent, and another gift needs one of its own.
  expect(await pay(await request(), id)).toMatchObject({ status: 0 })
})

test('nothing is charged for a page that has gone meanwhile', async () => {
  const payment = await request({ donationFor: 'group', donationForId: 'quilts', beneficiary: '' })
  await ask('DELETE /deleteGroup', { id: 'quilts' }, 'ruth')
  const body = {
    id: payment._id,
    checkOutId: payment.checkOutId,
    creditCardId: '500142',
    paymentType: 'bank',
  }
  expect((await ask('POST /makeDonation', body, 'maria')).code).toBe(404)
})

test('a card that is refused may be followed by another one', async () => {
  const payment = await request()
  expect(await pay(payment, (await token('4000000000000341')).id)).toMatchObject({ status: 0 })
  expect((await given('oneTime'))[0]).toMatchObject({ _id: payment._id, paymentStatus: 2 })
  expect(await pay(payment, (await token('4242424242424242')).id)).toMatchObject({ status: 1 })
  expect((await given('oneTime'))[0]).toMatchObject({ _id: payment._id, paymentStatus: 1, amount: 20.85 })
})

test('a card is kept once it is authorised, for its owner alone', async () => {
  const { clientId: client_id, clientSecret: client_secret } = paymentKeys
  const form = {
    client_id,
    user_name: 'Ruth',
    email: 'ruth@a.example',
    cc_number: '4242424242424242',
    cvv: '123',
    expiration_month: 4,
    expiration_year: 2040,
  }
  const { credit_card_id } = await send(wepay, 'v2/credit_card/create', form)
  const keep = { creditCardId: String(credit_card_id) }
  expect((await ask('POST /saveCreditCardId', keep, 'ruth')).code).toBe(400)
  expect(
    await send(wepay, 'v2/credit_card/authorize', { client_id, client_secret: 'x', credit_card_id }),
  ).toHaveProperty('error')
  await send(wepay, 'v2/credit_card/authorize', { client_id, client_secret, credit_card_id })
  await expectCodes([
    ['ruth', 'POST /saveCreditCardId', keep, 200],
    ['maria', 'POST /saveCreditCardId', keep, 403],
  ])
  expect((await ask('GET /getAllCreditCard/wepay', {}, 'ruth')).response.cards).toEqual([
    expect.objectContaining({ credit_card_id, last_four: '4242', user_name: 'Ruth' }),
  ])
  expect(await pay(await request(), keep.creditCardId)).toMatchObject({ status: 0 })
})

test('a recurring gift announces the next one, which can be cancelled once', async () => {
  const payment = await request({ isRecurring: '1', repeatType: 'Cada 2 semanas' })
  await pay(payment, '3100201')
  const next = (await given('recurring')).find(
    ({ paymentStatus, repeatType }) => paymentStatus === 3 && repeatType === 'Cada 2 semanas',
  )
  expect(Math.round((Date.parse(next?.createdAt) - Date.now()) / 86_400_000)).toBe(14)
  await expectCodes([
    ['ruth', 'POST /cancelPayment', { id: next?._id }, 403],
    ['maria', 'POST /cancelPayment', { id: next?._id }, 200],
    ['maria', 'POST /cancelPayment', { id: next?._id }, 403],
    ['maria', 'POST /cancelPayment', { id: payment._id }, 403],
  ])
})

test('a payment on the processor’s page counts when it was confirmed there', async () => {
  const { _id: id, checkOutId } = await request({ paymentMethod: 'wepay' })
  const report = () => ask('POST /updatePaymentDetails', { id, checkOutId }, 'maria')
  expect((await report()).code).toBe(400)
  await send(wepay, `checkout_complete/${checkOutId}`, {})
  const before = (await given('oneTime')).length
  expect([(await report()).code, (await report()).code]).toEqual([200, 200])
  expect(await given('oneTime')).toHaveLength(before + 1)
})

test('a gift that makes no sense is refused by its field', async () => {
  await expectCodes([
    ['maria', 'POST /savePaymentRequest', { ...gift, donationFor: 'group', donationForId: 'jigsaw' }, 403],
    [
      'thomas',
      'POST /savePaymentRequest',
      { ...gift, donationFor: 'group', donationForId: 'night-shift' },
      403,
    ],
  ])
  await expectRefusals([
    ['POST /savePaymentRequest', { ...gift, amount: '0.5' }, 'amount'],
    ['POST /savePaymentRequest', { ...gift, amount: '1e3' }, 'amount'],
    ['POST /savePaymentRequest', { ...gift, donationFor: 'group' }, 'donationFor'],
    ['POST /savePaymentRequest', { ...gift, beneficiary: 'A yacht' }, 'beneficiary'],
    ['POST /savePaymentRequest', { ...gift, isRecurring: '1' }, 'repeatType'],
    ['POST /generateOTP', { phoneNumber: '(210) 555', action: 'sms' }, 'phoneNumber'],
  ])
})
