import { AppStore } from '../store/AppStore'

const holders = new Set<() => boolean>()
/** Tells of what waits outside the store's drafts to be sent. */
export const holdsUnsent = (hasSome: () => boolean) => void holders.add(hasSome)

/** Whether the end of the session would take away something that has not gone out yet. */
export const hasUnsent = () =>
  // A gift without an answer has gone out.
  AppStore()
    .store.getState()
    .drafts.drafts.some(({ room }) => room !== 'gifts') || [...holders].some(hasSome => hasSome())
