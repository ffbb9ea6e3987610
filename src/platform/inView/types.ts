import type { View } from 'react-native'

/** How much of a view is inside the window. */
export type Place = 'away' | 'partly' | 'wholly'

/** Tells where a view is, now and whenever that changes, until the returned function is called. */
export type WatchInView = (view: View, onChange: (place: Place) => void) => () => void
