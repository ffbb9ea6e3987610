type Listener = (value?: any) => void
type Handle = { name: string; listener: Listener }

const listeners = new Map<string, Set<Handle>>()

/** Named events between screens; every listener hears an event at once. */
export const AppEventBus = {
  emit(name: string, value?: unknown) {
    for (const handle of [...(listeners.get(name) ?? [])]) handle.listener(value)
  },
  addEventListener(name: string, listener: Listener): Handle {
    const handle = { name, listener }
    listeners.set(name, (listeners.get(name) ?? new Set()).add(handle))
    return handle
  },
  removeEventListener(handle: Handle) {
    listeners.get(handle.name)?.delete(handle)
  },
}
