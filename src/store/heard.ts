import type { Middleware } from 'redux'
import type { AppAction } from './Payloads'

const listeners = new Set<(action: AppAction) => void>()

/** Lets screens that keep rows of their own hear what happens to records. */
export const hearing: Middleware = () => next => action => {
  const result = next(action)
  for (const listener of listeners) listener(action as AppAction)
  return result
}

export const hearActions = (listener: (action: AppAction) => void) => {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}
