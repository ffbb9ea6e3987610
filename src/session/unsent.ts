import { otherTabs } from '../platform/otherTabs'
import { AppStore } from '../store/AppStore'
import type { Draft } from '../store/slices/drafts'

const holders = new Set<() => boolean>()
/** Tells of what waits outside the store's drafts to be sent. */
export const holdsUnsent = (hasSome: () => boolean) => void holders.add(hasSome)

/** What is being written in another tab: the end of the session closes that one, too. */
const writtenElsewhere = (): Draft[] => {
  try {
    return JSON.parse(JSON.parse(otherTabs.kept('persist:drafts') ?? '{}').drafts ?? '[]')
  } catch {
    return []
  }
}

/** Whether the end of the session would take away something that has not gone out yet. */
export const hasUnsent = () =>
  // A gift without an answer has gone out.
  [...AppStore().store.getState().drafts.drafts, ...writtenElsewhere()].some(
    ({ room }) => room !== 'gifts',
  ) || [...holders].some(hasSome => hasSome())
