import { useEffect, useRef } from 'react'
import { useAppDispatch } from '../../store/AppStore'
import type { AppAction } from '../../store/Payloads'
import { useInFront } from './useInFront'

const idsOf = (value: unknown) =>
  [value].flat().map(record => (record instanceof Object && '_id' in record ? record._id : undefined))
/** Whether both hold the same records. What has happened to one of them since does not make it another. */
const isSame = (one: unknown, other: unknown) =>
  one === other || JSON.stringify(idsOf(one)) === JSON.stringify(idsOf(other))

/**
 * For a place in the store that several open screens fill in turn, such as the comments of the open post. A
 * covered screen goes on showing its own, and puts it back when it returns; `isBack` tells it then to ask what
 * has changed meanwhile.
 */
export const useOwnPlace = <Value>(held: Value, putBack: (own: Value) => AppAction) => {
  const dispatch = useAppDispatch()
  const isInFront = useInFront()
  const own = useRef(held)
  const isHeld = useRef(true)
  isHeld.current = isInFront && (isHeld.current || isSame(held, own.current))
  if (isHeld.current) own.current = held
  const isBack = isInFront && !isHeld.current
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each return
  useEffect(() => {
    if (!isBack) return
    isHeld.current = true
    dispatch(putBack(own.current))
  }, [isBack])
  return { own: own.current, isBack }
}
