import { AccessibilityInfo } from 'react-native'

let isReduced = false
const take = (now: boolean) => {
  isReduced = now
}
AccessibilityInfo.isReduceMotionEnabled().then(take)
AccessibilityInfo.addEventListener('reduceMotionChanged', take)

/**
 * Whether the user has asked the system for less motion: nothing big then moves by itself. The first answer, which
 * comes before the system's, is no.
 */
export const isMotionReduced = () => isReduced
