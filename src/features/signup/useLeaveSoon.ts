import { useEffect, useState } from 'react'
import { useHardwareBack } from '../../utils/hooks'

/**
 * Leaves a screen that has done its work once the user has read so: whether it is leaving, and what starts it.
 * The screen is to be covered meanwhile: the steps below it no longer lead anywhere.
 */
export const useLeaveSoon = (leave: () => void, delay: number) => {
  const [isLeaving, setIsLeaving] = useState(false)
  useHardwareBack(() => {}, isLeaving)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new drawing must not start the delay anew
  useEffect(() => {
    if (!isLeaving) return
    // The session may end first, and the screen with it.
    const timer = setTimeout(leave, delay)
    return () => clearTimeout(timer)
  }, [isLeaving])
  return [isLeaving, () => setIsLeaving(true)] as const
}
