import { randomInt } from 'node:crypto'
import type { Card, World } from '../world'
import { html, page } from './html'
import type { Party } from './party'

/** What the app's server hands out to those who are about to pay. */
export const paymentKeys = {
  stripePublicKey: 'pk_local_cards',
  clientId: '200100',
  clientSecret: 'local-client-secret',
}

/** Cards that end like this make trouble, as a real one would; all others pay. */
const troubles = {
  '0002': ['card_declined', 'Your card was declined.'],
  '0069': ['expired_card', 'Your card has expired.'],
  '0127': ['incorrect_cvc', 'Your card’s security code is incorrect.'],
} as const
/** Taken, and refused when it is charged. */
export const refusedLater = '0341'
/** The processor does not answer for this one. */
const silent = '0044'
/** Charged, and then the answer gets lost. */
export const lostAnswer = '0077'

/** The check digit of card numbers: finds a slip of the finger. */
const isNumber = (digits: string) =>
  /^\d{13,19}$/.test(digits) &&
  [...digits].reverse().reduce((sum, digit, i) => {
    const value = Number(digit) * (i % 2 ? 2 : 1)
    return sum + (value > 9 ? value - 9 : value)
  }, 0) %
    10 ===
    0

export const silence = (world: World) =>
  new Promise<void>(done => {
    setTimeout(done, world.settings.silenceSeconds * 1000).unref()
  })

interface Entered {
  number: unknown
  month: unknown
  year: unknown
  code: unknown
}
/** Looks at a card as it was typed: its last digits, or what is wrong with it. */
const check = async (world: World, { number, month, year, code }: Entered) => {
  const digits = String(number ?? '').replace(/\D/g, '')
  const last4 = digits.slice(-4)
  const full = Number(year) < 100 ? 2000 + Number(year) : Number(year)
  if (!isNumber(digits)) return { trouble: ['incorrect_number', 'Your card number is incorrect.'] }
  if (!(new Date(full, Number(month)).getTime() > world.now())) return { trouble: troubles['0069'] }
  if (!/^\d{3,4}$/.test(String(code))) return { trouble: troubles['0127'] }
  if (last4 === silent) await silence(world)
  const trouble = last4 in troubles ? troubles[last4 as keyof typeof troubles] : undefined
  const brand = { 4: 'Visa', 5: 'MasterCard', 3: 'American Express' }[digits[0]] ?? 'Card'
  return { trouble, last4, brand, month: Number(month), year: full }
}

/** Whoever names a card first may keep it, so nobody guesses its number. */
const keep = (world: World, card: Omit<Card, 'id'>, id = String(randomInt(1e9, 1e12))) => {
  world.cards.push({ id, ...card })
  return id
}

/** Turns a card or a bank account into a token, which is all that the app's server ever sees. */
export const stripe =
  (world: World): Party =>
  async ({ method, headers, body }, path) => {
    if (method !== 'POST' || path !== 'v1/tokens') return
    const refuse = (status: number, [code, message]: readonly string[]) => ({
      status,
      body: { error: { type: status === 402 ? 'card_error' : 'invalid_request_error', code, message } },
    })
    if (headers.authorization !== `Bearer ${paymentKeys.stripePublicKey}`)
      return refuse(401, ['api_key_invalid', 'Invalid API Key provided.'])
    const field = (name: string) => body?.[name]
    const portal = 'stripe'
    if (field('bank_account[account_number]')) {
      const name = field('bank_account[account_holder_name]') ?? ''
      if (!/^\d{9}$/.test(field('bank_account[routing_number]')))
        return refuse(400, ['routing_number_invalid', 'The routing number must have nine digits.'])
      const last4 = String(field('bank_account[account_number]')).slice(-4)
      const id = keep(
        world,
        { portal, last4, name, brand: 'Bank', month: 0, year: 0 },
        `btok_${randomInt(2 ** 40)}`,
      )
      return { body: { id, object: 'token', type: 'bank_account' } }
    }
    const { trouble, ...card } = await check(world, {
      number: field('card[number]'),
      month: field('card[exp_month]'),
      year: field('card[exp_year]'),
      code: field('card[cvc]'),
    })
    if (trouble || !card.last4) return refuse(402, trouble ?? [])
    const made = { ...card, portal, name: field('card[name]') ?? '' } as Omit<Card, 'id'>
    return { body: { id: keep(world, made, `tok_${randomInt(2 ** 40)}`), object: 'token', type: 'card' } }
  }

/** Keeps cards under a number, once they are authorised; and takes payments on pages of its own. */
export const wepay =
  (world: World): Party =>
  async ({ method, body }, path) => {
    const refuse = (error_description: string) => ({
      status: 400,
      body: { error: 'invalid_request', error_description },
    })
    const [, step, number] = /^(checkout|checkout_complete)\/(\d+)$/.exec(path) ?? []
    if (step) {
      const payment = world.payments.find(({ checkOutId }) => checkOutId === number)
      if (!payment) return
      const done = `/outside/wepay/checkout_complete/${number}`
      // Nobody pays the same checkout twice.
      if (step === 'checkout' && payment.isConfirmed)
        return { status: 303, headers: { Location: done }, body: {} }
      if (step === 'checkout_complete') {
        payment.isConfirmed = true
        return page(
          'Thank you',
          html`<main><h1>Thank you</h1><p class="lead">Your gift is on its way.</p></main>`,
        )
      }
      return page(
        'Pay by card',
        html`<main>
          <h1>Pay by card</h1>
          <p class="lead">Please confirm your gift of $${payment.amount.toFixed(2)}.</p>
          <a class="button" href="${done}">Confirm</a>
        </main>`,
      )
    }
    if (method !== 'POST') return
    const isKnown = String(body?.client_id) === paymentKeys.clientId
    if (path === 'v2/credit_card/create') {
      const { user_name: name, email, cc_number, cvv, expiration_month, expiration_year } = body ?? {}
      if (!isKnown) return refuse('The client is not known.')
      if (!name || !/^\S+@\S+\.\S+$/.test(email)) return refuse('The name or the e-mail address is missing.')
      const { trouble, ...card } = await check(world, {
        number: cc_number,
        month: expiration_month,
        year: expiration_year,
        code: cvv,
      })
      if (trouble) return refuse(trouble[1])
      const id = keep(world, { ...card, name, portal: 'wepay', isNew: true } as Omit<Card, 'id'>)
      return { body: { credit_card_id: Number(id), state: 'new' } }
    }
    if (path === 'v2/credit_card/authorize') {
      const card = world.cards.find(({ id }) => id === String(body?.credit_card_id))
      if (!isKnown || body.client_secret !== paymentKeys.clientSecret)
        return refuse('The client is not known.')
      if (!card) return refuse('There is no such card.')
      card.isNew = false
      return { body: { credit_card_id: Number(card.id), state: 'authorized' } }
    }
  }
