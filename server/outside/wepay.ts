import { randomInt } from 'node:crypto'
import type { Answer } from '../http'
import type { Party } from './party'

const refuse = (error_description: string): Answer => ({
  status: 400,
  body: { error: 'invalid_request', error_description },
})

/** Keeps cards for a payment and gives their numbers. Cards that end in 0002 are declined. */
export const cards = (): Party => {
  const kept = new Set<number>()
  return ({ method, body }, path) => {
    if (method !== 'POST') return
    if (path === 'v2/credit_card/create') {
      const digits = String(body?.cc_number ?? '').replace(/\D/g, '')
      const { expiration_year: year, expiration_month: month } = body ?? {}
      if (digits.length < 13) return refuse('The card number is not valid.')
      if (!(new Date(year, month) > new Date())) return refuse('The card has expired.')
      if (digits.endsWith('0002')) return refuse('The card was declined.')
      const credit_card_id = randomInt(1_000_000, 10_000_000)
      kept.add(credit_card_id)
      return { body: { credit_card_id, state: 'new' } }
    }
    if (path === 'v2/credit_card/authorize') {
      const { credit_card_id } = body ?? {}
      return kept.has(Number(credit_card_id))
        ? { body: { credit_card_id, state: 'authorized' } }
        : refuse('There is no such card.')
    }
  }
}
