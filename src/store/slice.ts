import type { ServerRecord } from '../types'
import { type ActionType, ActionTypes } from './ActionTypes'
import type { AppAction, PathIn, PathTo, PayloadOf } from './Payloads'

/** Turns a slice's state and an action's payload into the next state; the same state when nothing changes. */
export type Case<State, Payload> = (state: State, payload: Payload, action: AppAction) => State
export type Cases<State> = { [Type in ActionType]?: Case<State, PayloadOf<Type>> }
export type Reducer<State> = (state: State | undefined, action: AppAction) => State

/** A row of a list, of whichever kind: the moves treat all of them alike. */
type Row = ServerRecord & { _id: any }
/** The record that a field of the state holds, alone or in a list. */
type RecordIn<Value> = Value extends readonly (infer Held)[] ? Held : NonNullable<Value>

/** A value of the payload: a path such as "response.data" ("" for the payload itself), or a function. */
type From<State, Payload, Value> =
  PathTo<Value, Payload> | ((payload: Payload, state: State) => Value | null | undefined)
type Match<State, Held, Payload = any> =
  PathIn<Payload> | ((row: RecordIn<Held>, payload: Payload, state: State) => unknown)
type ListOf<State> = keyof State & string
/** The fields that the whole payload fits. */
type FieldFor<State, Payload> = {
  [Field in ListOf<State>]: [Payload] extends [State[Field] | null | undefined] ? Field : never
}[ListOf<State>]
type Taken<State, Payload = any> = { [Field in ListOf<State>]?: From<State, Payload, State[Field]> }

const pick = (from: unknown, payload: any, state?: unknown): any =>
  typeof from === 'function'
    ? from(payload, state)
    : String(from)
        .split('.')
        .reduce((value, field) => (field ? value?.[field] : value), payload)

/** The start of a list of records, and of a record that has not come yet. */
export const noRows: never[] = []
export const noRecord = null

const rowsOf = (list: unknown): Row[] => (Array.isArray(list) ? list : [])

/** Whether a page of a list is its first. The lists' rules differ on purpose. */
export const firstPage = {
  skipIsZero: ({ skip }: { skip?: unknown }) => !Number(skip),
  skipBelowLimit: ({ skip, limit }: { skip?: unknown; limit?: unknown }) => Number(skip) < Number(limit),
  isFirstPage: ({ isFirstPage }: { isFirstPage?: unknown }) => !!isFirstPage,
  pageIsZero: ({ pg }: { pg?: unknown }) => !Number(pg),
  pageIsOne: ({ pageNumber }: { pageNumber?: unknown }) => Number(pageNumber) === 1,
}

/** Whether a page of a list is its last, by the number of its rows. */
export const lastPageBy = {
  /** Another action tells the end, so there may be more after a page that has come. */
  told: () => false,
  limit: (rows: unknown[], { limit }: { limit?: unknown }) => rows.length < Number(limit),
  ten: (rows: unknown[]) => rows.length < 10,
  empty: (rows: unknown[]) => !rows.length,
}

/** Needs `rows` where the payload has none at the usual place. */
type PageOptions<State, Payload, List> =
  'response.data' extends PathTo<List, Payload>
    ? [options?: Page<State, Payload, List>]
    : [options: Page<State, Payload, List> & { rows: From<State, Payload, List> }]

interface Page<State, Payload, List> {
  /** Where the payload holds the rows, if not at "response.data". */
  rows?: From<State, Payload, List>
  first?: (payload: Payload) => boolean
  /** The field that says whether the last page has come, and the rule for it. */
  last?: { [Field in ListOf<State>]?: (rows: Row[], payload: Payload) => unknown }
  also?: Taken<State, Payload>
}

/** The moves that the cases of a slice are made of. A builder of cases for several slices takes `moves<any>`. */
export const moves = <State extends object>(initial = {} as State) => {
  type Field = ListOf<State>
  type Move<Payload> = Case<State, Payload>
  /** Values taken from the payload; one that it lacks is the field's start value, and a list stays a list. */
  const taken = (fields: object, payload: any, state: State) =>
    Object.fromEntries(
      Object.entries(fields).map(([field, from]) => {
        const start = initial[field as Field]
        const value = pick(from, payload, state) ?? start
        return [field, Array.isArray(start) && !Array.isArray(value) ? start : value]
      }),
    )
  const merge = (state: State, values: object): State =>
    Object.entries(values).every(([field, value]) => Object.is(state[field as Field], value))
      ? state
      : { ...state, ...values }

  /** Fields taken from the payload. With a field's name alone, the whole payload. */
  const set =
    <Payload = any>(fields: NoInfer<FieldFor<State, Payload> | Taken<State, Payload>>): Move<Payload> =>
    (state, payload) =>
      merge(state, taken(typeof fields === 'string' ? { [fields]: '' } : fields, payload, state))

  /** Fixed values. */
  const fix =
    (values: Partial<State>): Move<any> =>
    state =>
      merge(state, values)

  /** A page of rows: the first replaces the list, a later one is appended. */
  const page =
    <Payload = any, Name extends Field = Field>(
      list: Name,
      ...[options = {}]: NoInfer<PageOptions<State, Payload, State[Name]>>
    ): Move<Payload> =>
    (state, payload) => {
      const {
        rows,
        first = firstPage.skipIsZero,
        last = {},
        also = {},
      } = options as Page<State, any, unknown>
      const arrived = rowsOf(pick(rows ?? 'response.data', payload, state))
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
    (
      flag: Field,
      list?: Field,
      isFirst: (payload: any) => boolean = payload => payload?.skip === 0,
    ): Move<any> =>
    (state, payload) =>
      merge(state, { [flag]: true, ...(list && isFirst(payload) ? { [list]: [] } : {}) })

  const matcher = (match: unknown, payload: any, state: State) => {
    if (typeof match === 'function') return (row: Row): boolean => !!match(row, payload, state)
    const id = pick(match, payload, state)
    return (row: Row) => id !== undefined && row._id === id
  }

  /**
   * Changes the rows that match in each of the lists; a field may also hold a single record. `match` names
   * the id in the payload, or tells.
   */
  const patchRows =
    <Payload = any, Name extends Field = Field>(
      fields: Name | readonly Name[],
      match: NoInfer<Match<State, State[Name], Payload>>,
      patch: (
        row: NoInfer<RecordIn<State[Name]>>,
        payload: NoInfer<Payload>,
        state: State,
      ) => NoInfer<Partial<RecordIn<State[Name]>>>,
    ): Move<Payload> =>
    (state, payload) => {
      const matches = matcher(match, payload, state)
      const change = patch as (row: Row, payload: Payload, state: State) => object
      const changed: Record<string, Row | Row[]> = {}
      for (const field of [fields].flat() as Field[]) {
        const held = state[field] as Row | Row[] | null
        const rows = Array.isArray(held) ? held : held ? [held] : []
        if (!rows.some(matches)) continue
        const next = rows.map(row => (matches(row) ? { ...row, ...change(row, payload, state) } : row))
        changed[field] = Array.isArray(held) ? next : next[0]
      }
      return merge(state, changed)
    }

  /** Takes the rows that match out of each of the lists; a field may also hold a single record. */
  const dropRows =
    <Payload = any, Name extends Field = Field>(
      lists: Name | readonly Name[],
      match: NoInfer<Match<State, State[Name], Payload>>,
    ): Move<Payload> =>
    (state, payload) => {
      const matches = matcher(match, payload, state)
      const changed: Record<string, Row[] | null> = {}
      for (const field of [lists].flat() as Field[]) {
        const held = state[field] as Row | Row[] | null
        if (!held) continue
        if (Array.isArray(held)) {
          if (held.some(matches)) changed[field] = held.filter(row => !matches(row))
        } else if (matches(held)) changed[field] = null
      }
      return merge(state, changed)
    }

  /** Ids whose request runs: payload {`id`, `action`} adds the id (true) or takes every copy away (false). */
  const toggleId =
    (list: Field): Move<{ id: unknown; action: boolean }> =>
    (state, { id, action }) => {
      const ids = (state[list] ?? []) as unknown[]
      return merge(state, { [list]: action ? [...ids, id] : ids.filter(held => held !== id) })
    }

  const prepend =
    <Payload = any, Name extends Field = Field>(
      list: Name,
      row?: NoInfer<From<State, Payload, RecordIn<State[Name]>>>,
    ): Move<Payload> =>
    (state, payload) =>
      merge(state, { [list]: [pick(row ?? '', payload, state), ...rowsOf(state[list])] })

  const append =
    <Payload = any, Name extends Field = Field>(
      list: Name,
      row?: NoInfer<From<State, Payload, RecordIn<State[Name]> | State[Name]>>,
    ): Move<Payload> =>
    (state, payload) =>
      merge(state, { [list]: [...rowsOf(state[list]), ...[pick(row ?? '', payload, state) ?? []].flat()] })

  /** Replaces the row with the same `_id`, or puts the record in front (or at the end). */
  const upsert =
    <Payload = any, Name extends Field = Field>(
      list: Name,
      row?: NoInfer<From<State, Payload, RecordIn<State[Name]>>>,
      place: 'front' | 'end' = 'front',
    ): Move<Payload> =>
    (state, payload) => {
      const record = pick(row ?? '', payload, state)
      const rows = rowsOf(state[list])
      const known = rows.some(held => held._id === record._id)
      const added = place === 'front' ? [record, ...rows] : [...rows, record]
      return merge(state, {
        [list]: known ? rows.map(held => (held._id === record._id ? record : held)) : added,
      })
    }

  /** Keeps the first rows of a list. */
  const cut =
    (list: Field, count: number): Move<any> =>
    state =>
      merge(state, { [list]: rowsOf(state[list]).slice(0, count) })

  /** One case after the other. */
  const all =
    <Payload = any>(...cases: Move<Payload>[]): Move<Payload> =>
    (state, payload, action) =>
      cases.reduce((next, step) => step(next, payload, action), state)

  return { set, fix, page, lastPage, patchRows, dropRows, toggleId, prepend, append, upsert, cut, all }
}

type Moves<State extends object> = ReturnType<typeof moves<State>>

/** A slice of the store: its first state and what each action makes of it. */
export const slice = <State extends object>(
  initial: State,
  makeCases: (moves: Moves<State>, initial: State) => Cases<NoInfer<State>>,
): Reducer<State> => {
  const cases = new Map(
    Object.entries(makeCases(moves(initial), initial)).map(([type, change]) => {
      if (!Object.hasOwn(ActionTypes, type)) throw new Error(`No action is called ${type}`)
      return [ActionTypes[type as ActionType], change as Case<State, any>]
    }),
  )
  return (state = initial, action) => cases.get(action.type)?.(state, action.payload, action) ?? state
}
