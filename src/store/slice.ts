import type { ServerRecord } from '../types'
import { type ActionType, ActionTypes } from './ActionTypes'
import type { AppAction } from './actions'

/** Turns a slice's state and an action's payload into the next state; the same state when nothing changes. */
export type Case<State> = (state: State, payload: any, action: AppAction) => State
export type Cases<State> = { [Type in ActionType]?: Case<State> }
export type Reducer<State> = (state: State | undefined, action: AppAction) => State

/** A value of the payload: a path such as "response.data" ("" for the payload itself), or a function. */
type Pick<State> = string | ((payload: any, state: State) => unknown)
type Match<State> = string | ((row: ServerRecord, payload: any, state: State) => boolean)
type ListOf<State> = keyof State & string
type Taken<State> = { [Field in ListOf<State>]?: Pick<State> }

const pick = (from: string | ((payload: any, state: any) => unknown), payload: any, state?: unknown): any =>
  typeof from === 'function'
    ? from(payload, state)
    : from.split('.').reduce((value, field) => (field ? value?.[field] : value), payload)

/** The start of a list of records, and of a record that has not come yet. */
export const noRows: ServerRecord[] = []
export const noRecord: ServerRecord | null = null

const rowsOf = (list: unknown): ServerRecord[] => (Array.isArray(list) ? list : [])

/** Whether a page of a list is its first. The lists' rules differ on purpose. */
export const firstPage = {
  skipIsZero: ({ skip }: ServerRecord) => !Number(skip),
  skipBelowLimit: ({ skip, limit }: ServerRecord) => Number(skip) < Number(limit),
  isFirstPage: ({ isFirstPage }: ServerRecord) => !!isFirstPage,
  pageIsZero: ({ pg }: ServerRecord) => !Number(pg),
  pageIsOne: ({ pageNumber }: ServerRecord) => Number(pageNumber) === 1,
}

/** Whether a page of a list is its last, by the number of its rows. */
export const lastPageBy = {
  /** Another action tells the end, so there may be more after a page that has come. */
  told: () => false,
  limit: (rows: ServerRecord[], { limit }: ServerRecord) => rows.length < Number(limit),
  ten: (rows: ServerRecord[]) => rows.length < 10,
  empty: (rows: ServerRecord[]) => !rows.length,
}

interface Page<State> {
  /** Where the payload holds the rows. */
  rows?: Pick<State>
  first?: (payload: ServerRecord) => boolean
  /** The field that says whether the last page has come, and the rule for it. */
  last?: { [Field in ListOf<State>]?: (rows: ServerRecord[], payload: any) => unknown }
  also?: Taken<State>
}

/** The moves that the cases of a slice are made of. A builder of cases for several slices takes `moves<any>`. */
export const moves = <State extends object>(initial = {} as State) => {
  type Field = ListOf<State>
  type Move = Case<State>
  /** Values taken from the payload; one that it lacks is the field's start value. */
  const taken = (fields: Taken<State>, payload: any, state: State) =>
    Object.fromEntries(
      Object.entries(fields).map(([field, from]) => [
        field,
        pick(from as Pick<State>, payload, state) ?? initial[field as Field],
      ]),
    )
  const merge = (state: State, values: object): State =>
    Object.entries(values).every(([field, value]) => Object.is(state[field as Field], value))
      ? state
      : { ...state, ...values }

  /** Fields taken from the payload. With a field's name alone, the whole payload. */
  const set =
    (fields: Field | Taken<State>): Move =>
    (state, payload) =>
      merge(
        state,
        taken(typeof fields === 'string' ? ({ [fields]: '' } as Taken<State>) : fields, payload, state),
      )

  /** Fixed values. */
  const fix =
    (values: Partial<State>): Move =>
    state =>
      merge(state, values)

  /** A page of rows: the first replaces the list, a later one is appended. */
  const page =
    (
      list: Field,
      { rows = 'response.data', first = firstPage.skipIsZero, last = {}, also = {} }: Page<State> = {},
    ): Move =>
    (state, payload) => {
      const arrived = rowsOf(pick(rows, payload, state))
      const held = first(payload ?? {}) ? [] : rowsOf(state[list])
      return merge(state, {
        [list]: [...held, ...arrived],
        ...Object.fromEntries(
          Object.entries(last).map(([field, rule]) => [
            field,
            (rule as (...args: unknown[]) => unknown)(arrived, payload),
          ]),
        ),
        ...taken(also, payload, state),
      })
    }

  /** No more rows: the flag goes up, and a first page without rows empties the list. */
  const lastPage =
    (flag: Field, list?: Field, isFirst: (payload: any) => boolean = payload => payload?.skip === 0): Move =>
    (state, payload) =>
      merge(state, { [flag]: true, ...(list && isFirst(payload) ? { [list]: [] } : {}) })

  const matcher = (match: Match<State>, payload: any, state: State) => {
    if (typeof match === 'function') return (row: ServerRecord) => match(row, payload, state)
    const id = pick(match, payload, state)
    return (row: ServerRecord) => id !== undefined && row._id === id
  }

  /**
   * Changes the rows that match in each of the lists; a field may also hold a single record. `match` names
   * the id in the payload, or tells.
   */
  const patchRows =
    (
      fields: Field | Field[],
      match: Match<State>,
      patch: (row: ServerRecord, payload: any, state: State) => ServerRecord,
    ): Move =>
    (state, payload) => {
      const matches = matcher(match, payload, state)
      const changed: Record<string, ServerRecord | ServerRecord[]> = {}
      for (const field of [fields].flat() as Field[]) {
        const held = state[field] as ServerRecord | ServerRecord[] | null
        const rows = Array.isArray(held) ? held : held ? [held] : []
        if (!rows.some(matches)) continue
        const next = rows.map(row => (matches(row) ? { ...row, ...patch(row, payload, state) } : row))
        changed[field] = Array.isArray(held) ? next : next[0]
      }
      return merge(state, changed)
    }

  const dropRows =
    (lists: Field | Field[], match: Match<State>): Move =>
    (state, payload) => {
      const matches = matcher(match, payload, state)
      const changed: Record<string, ServerRecord[]> = {}
      for (const list of [lists].flat() as Field[]) {
        const rows = rowsOf(state[list])
        if (rows.some(matches)) changed[list] = rows.filter(row => !matches(row))
      }
      return merge(state, changed)
    }

  /** Ids whose request runs: payload {`id`, `action`} adds the id (true) or takes every copy away (false). */
  const toggleId =
    (list: Field): Move =>
    (state, { id, action }) => {
      const ids = (state[list] ?? []) as unknown[]
      return merge(state, { [list]: action ? [...ids, id] : ids.filter(held => held !== id) })
    }

  const prepend =
    (list: Field, row: Pick<State> = ''): Move =>
    (state, payload) =>
      merge(state, { [list]: [pick(row, payload, state), ...rowsOf(state[list])] })

  const append =
    (list: Field, row: Pick<State> = ''): Move =>
    (state, payload) =>
      merge(state, { [list]: [...rowsOf(state[list]), ...[pick(row, payload, state) ?? []].flat()] })

  /** Replaces the row with the same `_id`, or puts the record in front (or at the end). */
  const upsert =
    (list: Field, row: Pick<State> = '', place: 'front' | 'end' = 'front'): Move =>
    (state, payload) => {
      const record = pick(row, payload, state)
      const rows = rowsOf(state[list])
      const known = rows.some(held => held._id === record._id)
      const added = place === 'front' ? [record, ...rows] : [...rows, record]
      return merge(state, {
        [list]: known ? rows.map(held => (held._id === record._id ? record : held)) : added,
      })
    }

  /** Keeps the first rows of a list. */
  const cut =
    (list: Field, count: number): Move =>
    state =>
      merge(state, { [list]: rowsOf(state[list]).slice(0, count) })

  /** One case after the other. */
  const all =
    (...cases: Move[]): Move =>
    (state, payload, action) =>
      cases.reduce((next, step) => step(next, payload, action), state)

  return { set, fix, page, lastPage, patchRows, dropRows, toggleId, prepend, append, upsert, cut, all }
}

export type Moves<State extends object> = ReturnType<typeof moves<State>>

/** A slice of the store: its first state and what each action makes of it. */
export const slice = <State extends object>(
  initial: State,
  makeCases: (moves: Moves<State>, initial: State) => Cases<State>,
): Reducer<State> => {
  const cases = new Map(
    Object.entries(makeCases(moves(initial), initial)).map(([type, change]) => [
      ActionTypes[type as ActionType],
      change as Case<State>,
    ]),
  )
  return (state = initial, action) => cases.get(action.type)?.(state, action.payload, action) ?? state
}
