import { useState } from 'react'
import { useHardwareBack } from '../../utils/hooks'

/**
 * Leaves a screen that has done its work once the user has read so: whether it is leaving, and what starts it.
 * The screen is to be covered meanwhile: the steps below it no longer lead anywhere.
 */
export const useLeaveSoon = (leave: () => void, delay: number) => {
  const [isLeaving, setIsLeaving] = useState(false)
  useHardwareBack(() => {}, isLeaving)
  const start = () => {
    setIsLeaving(true)
    setTimeout(leave, delay)
  }
  return [isLeaving, start] as const
}
