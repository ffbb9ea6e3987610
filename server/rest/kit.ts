import type { Call } from '../http'
import type { User, World } from '../world'
import type { Text } from './texts'

export interface Reply {
  code: number
  msg?: string
  response?: unknown
  data?: unknown
}

/** What a handler gets to work with. */
export interface Ask {
  world: World
  /** Who asks, by the access token. */
  me: User
  body: Record<string, any>
  query: Record<string, string>
  /** A text of the server in the language of the caller. */
  say: (text: Text) => string
  headers: Call['headers']
}
/** For whoever asks, signed in or not. */
export type OpenAsk = Omit<Ask, 'me'> & { me?: User }

export type Run = (ask: Ask) => Reply | Promise<Reply>
export type OpenRun = (ask: OpenAsk) => Reply | Promise<Reply>

/** Method and path to what answers them. Only those marked `open` answer without a valid access token. */
export type Routes = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`, Run | { open: OpenRun }>
export const open = (run: OpenRun) => ({ open: run })

/** Ends a handler with a message for the user. */
export class Refusal extends Error {
  constructor(
    readonly text: Text,
    readonly code = 400,
    readonly more = '',
  ) {
    super(text)
  }
}
export const refuse = (text: Text, code?: number, more?: string): never => {
  throw new Refusal(text, code, more)
}
/** Refuses a field that holds what it should not. */
export const invalid = (field: string) => refuse('invalid', 400, field)

export const ok = (response: unknown = {}, msg?: string): Reply => ({ code: 200, msg, response })

/** The body, when it holds these fields. */
export const need = (body: Record<string, any>, ...fields: string[]) => {
  const missing = fields.filter(
    field => body[field] === undefined || body[field] === null || body[field] === '',
  )
  if (missing.length) refuse('missing', 400, missing.join(', '))
  return body
}

/** A list in the body; the app leaves some out. */
export const list = (body: Record<string, any>, field: string): any[] => {
  const value = body[field] ?? []
  return Array.isArray(value) ? value : invalid(field)
}

/** A field that some requests send as JSON text. */
export const parsed = (body: Record<string, any>, field: string) => {
  try {
    return typeof body[field] === 'string' ? JSON.parse(body[field] || 'null') : body[field]
  } catch {
    return invalid(field)
  }
}

export const find = <T extends { _id: string }>(rows: readonly T[], id: unknown): T =>
  rows.find(({ _id }) => _id === id) ?? refuse('gone', 404)

export const drop = <T>(rows: T[], where: (row: T) => boolean) => {
  const kept = rows.filter(row => !where(row))
  rows.splice(0, rows.length, ...kept)
}

const whole = (value: unknown, otherwise: number) => {
  const number = Number(value ?? otherwise)
  return Number.isInteger(number) && number >= 0 ? number : otherwise
}

/** The part of a list that was asked for. */
export const part = <T>(rows: readonly T[], { skip, limit }: Record<string, any>) => {
  const start = whole(skip, 0)
  return rows.slice(start, start + Math.min(whole(limit, 10), 100))
}
/** Code 225 tells that there are no rows left. */
export const codeFor = (rows: readonly unknown[]) => (rows.length ? 200 : 225)

/** One page of a list. */
export const page = <T>(rows: readonly T[], asked: Record<string, any>, view: (row: T) => unknown): Reply => {
  const data = part(rows, asked).map(view)
  return { code: codeFor(data), response: { data, totalRecord: rows.length } }
}

export const newestFirst = (a: { at: number }, b: { at: number }) => b.at - a.at
export const nearestFirst = (a: { distance?: number }, b: { distance?: number }) =>
  (a.distance ?? 1e6) - (b.distance ?? 1e6)

/** Whether one of the texts holds what somebody searches for. */
export const matches = (search: unknown, ...texts: string[]) => {
  const wanted = String(search ?? '')
    .trim()
    .toLowerCase()
  return texts.some(text => text.toLowerCase().includes(wanted))
}
