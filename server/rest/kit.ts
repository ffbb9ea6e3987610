import { isUnseen } from '../../src/utils/isUnseen'
import { plain } from '../../src/utils/plain'
import { isOurs } from '../addresses'
import type { Form } from '../files'
import { fullName } from '../views'
import type { Spot, User, World } from '../world'
import type { Text } from './texts'

export interface Reply {
  code: number
  msg?: string
  response?: unknown
  data?: unknown
}

/** What a request carries, unchecked: it is read with `need`, `text`, `number` and the others below. */
export type Body = Record<string, unknown>

/** What a handler gets to work with. */
export interface Ask {
  world: World
  /** Who asks, by the access token. */
  me: User
  body: Body
  query: Record<string, string>
  /** What came as a form with a file in it. */
  form?: Form
  /** A text of the server in the language of the caller. */
  say: (text: Text) => string
  /** The caller's language, as an account keeps it. */
  language: number
  /** The access token that came with the request. */
  token: string
}
/** For whoever asks, signed in or not. */
export type OpenAsk = Omit<Ask, 'me'> & { me?: User }

export type Run = (ask: Ask) => Reply | Promise<Reply>
type OpenRun = (ask: OpenAsk) => Reply | Promise<Reply>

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

/** Names stand in every list, so they are short. */
const longest = (field: string) =>
  /(name|prefix|suffix)$/i.test(field) ? 100 : field === 'description' ? 10_000 : 2000
const checkText = (value: unknown, field: string): string => {
  if (typeof value !== 'string') return invalid(field)
  return value.length > longest(field) ? refuse('tooLong', 400, field) : value
}
/** A text of the body, empty when it has none. */
export const text = (body: Body, field: string) => checkText(body[field] ?? '', field)

const isEmpty = (value: unknown) =>
  typeof value === 'string' ? isUnseen(value) : value === undefined || value === null
const checkThere = (body: Body, fields: readonly string[]) => {
  const missing = fields.filter(field => isEmpty(body[field]))
  if (missing.length) refuse('missing', 400, missing.join(', '))
}
/** These texts of the body; none may be missing. */
export const need = <Field extends string>(body: Body, ...fields: Field[]) => {
  checkThere(body, fields)
  return Object.fromEntries(fields.map(field => [field, text(body, field)])) as Record<Field, string>
}

/** Some forms send their numbers as texts. */
const wholeNumber = (value: unknown) => {
  const number = typeof value === 'string' && value ? Number(value) : value
  return typeof number === 'number' && Number.isInteger(number) ? number : undefined
}
/** A whole number of the body. Without `otherwise` it may not be missing. */
export const number = (body: Body, field: string, [least, most]: [number, number], otherwise?: number) => {
  if (otherwise === undefined) checkThere(body, [field])
  const value = wholeNumber(body[field] ?? otherwise)
  return value !== undefined && value >= least && value <= most ? value : invalid(field)
}

export const isSpot = (loc: unknown): loc is Spot =>
  Array.isArray(loc) &&
  loc.length === 2 &&
  loc.every(Number.isFinite) &&
  Math.abs(loc[0]) <= 180 &&
  Math.abs(loc[1]) <= 90

/** A yes or no that may not be missing. */
export const flag = (body: Body, field: string) =>
  typeof body[field] === 'boolean' ? (body[field] as boolean) : invalid(field)

/** The same, as switches of lists say it. */
export const isEnabled = ({ action }: Body) =>
  action === 'enable' || action === 'disable' ? action === 'enable' : invalid('action')

/** A picture from anywhere else would tell its owner who looks at it, and when; a file's place on a phone is none. */
const checkPicture = (address: string, field: string) =>
  !address || isOurs(address) ? address : invalid(field)
export const picture = (body: Body, field: string) => checkPicture(text(body, field), field)
export const pictures = (body: Body, field: string) =>
  textList(body, field).map(address => checkPicture(address, field))

/** Reads those of these fields that the body holds, by their names in one line: a form, ready to be kept. */
const form =
  <T>(read: (body: Body, field: string) => T) =>
  (body: Body, fields: string): Record<string, T> =>
    Object.fromEntries(
      fields
        .split(' ')
        .filter(field => body[field] !== undefined)
        .map(field => [field, read(body, field)]),
    )
export const formTexts = form(text)
export const formFlags = form(flag)
export const formPictures = form(picture)

/** A list in the body; the app leaves some out. */
export const list = (body: Body, field: string): unknown[] => {
  const value = body[field] ?? []
  return Array.isArray(value) && value.length <= 1000 ? value : invalid(field)
}
export const textList = (body: Body, field: string) => list(body, field).map(value => checkText(value, field))
/** A list of records, each to be read like a body of its own. */
export const recordList = (body: Body, field: string) =>
  list(body, field).map(value => (value && typeof value === 'object' ? (value as Body) : invalid(field)))

/** A record that some requests send as JSON text, empty when there is none. */
export const parsed = (body: Body, field: string): Body => {
  let value = body[field] || '{}'
  try {
    if (typeof value === 'string') value = JSON.parse(value)
  } catch {
    return invalid(field)
  }
  return value && typeof value === 'object' ? (value as Body) : invalid(field)
}

/** The file that came with a form. */
export const sentFile = ({ form }: Ask) => {
  const file = form?.get('img')
  return file && typeof file !== 'string' ? file : refuse('missing', 400, 'img')
}

export const find = <T extends { _id: string }>(rows: readonly T[], id: unknown): T =>
  rows.find(({ _id }) => _id === id) ?? refuse('gone', 404)

export const drop = <T>(rows: T[], where: (row: T) => boolean) => {
  const kept = rows.filter(row => !where(row))
  rows.splice(0, rows.length, ...kept)
}

/**
 * The part of a list that was asked for. A first page lacks a row, like one with something that its reader may not see:
 * apps have to read on behind what they asked for, not behind what they got.
 */
export const part = <T>(rows: readonly T[], { skip, limit }: Body) => {
  const start = Math.max(wholeNumber(skip) ?? 0, 0)
  const length = Math.min(Math.max(wholeNumber(limit) ?? 10, 0), 1000)
  // Who asks for a few, or for no page, gets all of them.
  const missing = start || (limit && length >= 10) ? 1 : 0
  return rows.slice(Math.max(start - missing, 0), start + length - missing)
}
/** Code 225 tells that there are no rows left. */
export const codeFor = (rows: readonly unknown[]) => (rows.length ? 200 : 225)

/** One page of a list, each row as `view` shows it. */
export const page = <T>(rows: readonly T[], asked: Body, view: (row: T) => unknown = row => row) => {
  const data = part(rows, asked).map(view)
  return { code: codeFor(data), response: { data, totalRecord: rows.length } }
}

/** A list that does not page. */
export const whole = (data: readonly unknown[]) => ({
  code: codeFor(data),
  response: { data, totalRecord: data.length },
})

/** A list for screens that page and for those that do not: who asks for no page gets all rows. */
export const pageOrWhole = <T>(rows: readonly T[], asked: Body, view: (row: T) => unknown = row => row) =>
  asked.limit === undefined ? whole(rows.map(view)) : page(rows, asked, view)

export const newestFirst = (a: { at: number }, b: { at: number }) => b.at - a.at
export const nearestFirst = (a: { distance?: number }, b: { distance?: number }) =>
  (a.distance ?? 1e6) - (b.distance ?? 1e6)
export const mostEndorsedFirst = (a: { endorsedCount?: number }, b: { endorsedCount?: number }) =>
  (b.endorsedCount ?? 0) - (a.endorsedCount ?? 0)

/** Whether one of the texts holds what somebody searches for. */
export const matches = (search: string, ...texts: string[]) => {
  const wanted = plain(search.trim())
  return texts.some(text => plain(text).includes(wanted))
}

/** Whether somebody goes by what is searched for: the name as it shows, titles included, or the username. */
export const isCalled = (search: string, user: User) => matches(search, fullName(user), user.username)
