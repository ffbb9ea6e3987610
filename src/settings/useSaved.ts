import { useRef, useState } from 'react'
import type { Answer } from '../network/request'
import { useAppDispatch } from '../store/AppStore'
import type { AppThunk } from '../store/actions'
import { useSending } from '../utils/useSending'

/**
 * A setting that is saved as soon as it changes. The new value shows at once, and gives way to the one that the server
 * holds when it is refused.
 */
export const useSaved = <Value>(held: Value, save: (value: Value) => AppThunk<Promise<Answer>>) => {
  const dispatch = useAppDispatch()
  const { isSending, send } = useSending()
  const newest = useRef(held)
  newest.current = held
  /** What was chosen, until `held` moves on from what it was when that had been saved. */
  const [own, setOwn] = useState<{ in: Value; value: Value }>()
  const value = own && (isSending || own.in === held) ? own.value : held
  const change = (next: Value) =>
    send(async () => {
      setOwn({ in: held, value: next })
      const { outcome } = await dispatch(save(next))
      setOwn(outcome === 'ok' ? { in: newest.current, value: next } : own)
    })
  return { value, change, isSending }
}
