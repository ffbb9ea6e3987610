/**
 * The events between screens and what each one carries. A feature adds its own beside what emits them:
 *
 *     declare module '../../utils/AppEventBus' {
 *       interface AppEvents {
 *         reloadUserBadge: undefined
 *       }
 *     }
 */
export interface AppEvents {
  /** The user has signed out, or was signed out. */
  sessionEnded: undefined
}
export type AppEvent = keyof AppEvents

type Listener<Value> = (value: Value) => void
interface Handle {
  name: AppEvent
  listener: Listener<any>
}
type Given<Value> = undefined extends Value ? [value?: Value] : [value: Value]

const listeners = new Map<AppEvent, Set<Handle>>()

/** Named events between screens; every listener hears an event at once. */
export const AppEventBus = {
  emit<Name extends AppEvent>(name: Name, ...[value]: Given<AppEvents[Name]>) {
    for (const handle of [...(listeners.get(name) ?? [])]) handle.listener(value)
  },
  addEventListener<Name extends AppEvent>(name: Name, listener: Listener<AppEvents[Name]>): Handle {
    const handle = { name, listener }
    listeners.set(name, (listeners.get(name) ?? new Set()).add(handle))
    return handle
  },
  removeEventListener(handle: Handle) {
    listeners.get(handle.name)?.delete(handle)
  },
}
