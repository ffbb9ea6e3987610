import { Platform } from 'react-native'
import { AppStore } from '../store/AppStore'
import { savedDrafts } from '../store/draftsOfTabs'

const holders = new Set<() => boolean>()
/** Tells of what waits outside the store's drafts to be sent. */
export const holdsUnsent = (hasSome: () => boolean) => void holders.add(hasSome)
const isHeld = () => [...holders].some(hasSome => hasSome())

// A reload would end it.
if (Platform.OS === 'web')
  window.addEventListener('beforeunload', event => isHeld() && event.preventDefault())

/** Whether the end of the session would take away something that has not gone out yet. */
export const hasUnsent = () =>
  // The end of the session closes other tabs, too. A gift without an answer has gone out.
  [...AppStore().store.getState().drafts.drafts, ...savedDrafts()].some(({ room }) => room !== 'gifts') ||
  isHeld()
