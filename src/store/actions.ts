import type { ThunkAction, ThunkDispatch } from 'redux-thunk'
import { type ActionType, ActionTypes } from './ActionTypes'
import type { RootState } from './reducers'

export interface AppAction {
  type: string
  payload?: any
  [field: string]: any
}
export type AppDispatch = ThunkDispatch<RootState, undefined, AppAction>
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, AppAction>

/** An action of the store. */
export const put = (type: ActionType, payload?: unknown): AppAction => ({ type: ActionTypes[type], payload })

/** A creator of such actions that passes its argument on as the payload. */
export const creator =
  <Payload = unknown>(type: ActionType) =>
  (payload?: Payload): AppAction =>
    put(type, payload)
