import { useEffect, useRef, useState } from 'react'

/** Whether a name is still free; nothing while it was not asked for, or the answer got lost. */
export type Availability = 'checking' | 'free' | 'taken' | undefined

/**
 * Asks while the user types whether what is typed is free. Only the answer to the newest text counts.
 * `check` gives nothing when no answer came.
 */
export const useAvailability = (check: (text: string) => Promise<boolean | undefined>, delay = 0) => {
  const [state, setState] = useState<Availability>()
  const newest = useRef('')
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const ask = async (text: string) => {
    clearTimeout(timer.current)
    newest.current = text
    setState('checking')
    const isFree = await check(text)
    if (newest.current === text) setState(isFree === undefined ? undefined : isFree ? 'free' : 'taken')
    return isFree
  }
  return {
    state,
    /** Asks at once. */
    ask,
    /** Asks when the user has paused; an empty text is not asked about. */
    typed(text: string) {
      clearTimeout(timer.current)
      newest.current = text
      setState(text ? 'checking' : undefined)
      if (text) timer.current = setTimeout(() => ask(text), delay)
    },
  }
}
