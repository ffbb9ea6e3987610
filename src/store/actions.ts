import type { ThunkAction, ThunkDispatch } from 'redux-thunk'
import { type ActionType, ActionTypes } from './ActionTypes'
import type { AppAction, PayloadOf } from './Payloads'
import type { RootState } from './reducers'

export type AppDispatch = ThunkDispatch<RootState, undefined, AppAction>
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, AppAction>

/** The payload as an argument: left out where the action needs none. */
type Given<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload]

/** An action of the store. */
export const put = <Type extends ActionType>(
  type: Type,
  ...[payload]: Given<PayloadOf<Type>>
): AppAction => ({ type: ActionTypes[type], payload })

/** A creator of such actions that passes its argument on as the payload. */
export const creator =
  <Type extends ActionType>(type: Type) =>
  (...payload: Given<PayloadOf<Type>>): AppAction =>
    put(type, ...payload)

/** Several of them at once, by name. */
export const creators = <const Table extends Record<string, ActionType>>(table: Table) =>
  Object.fromEntries(Object.entries(table).map(([name, type]) => [name, creator(type)])) as unknown as {
    [Name in keyof Table]: (...payload: Given<PayloadOf<Table[Name]>>) => AppAction
  }
