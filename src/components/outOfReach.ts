import type { ViewProps } from 'react-native'

/** For a view that stays while nobody shall reach it, by keyboard or by ear. Phones know no `inert`. */
export const outOfReach = (isAway: boolean): ViewProps => ({
  ...{ inert: isAway },
  importantForAccessibility: isAway ? 'no-hide-descendants' : 'auto',
  accessibilityElementsHidden: isAway,
})
