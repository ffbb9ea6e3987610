import { useRef, useState } from 'react'

/**
 * Runs one piece of work at a time, and tells while it runs. What is asked for meanwhile, such as by a second tap, is
 * dropped: nothing comes back then.
 */
export const useSending = () => {
  const [isSending, setIsSending] = useState(false)
  const isRunning = useRef(false)
  const send = async <Result>(work: () => Promise<Result>): Promise<Result | undefined> => {
    // The state comes a moment too late for a double tap.
    if (isRunning.current) return
    isRunning.current = true
    setIsSending(true)
    try {
      return await work()
    } finally {
      isRunning.current = false
      setIsSending(false)
    }
  }
  return { isSending, send }
}
