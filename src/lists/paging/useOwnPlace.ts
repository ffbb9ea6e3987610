import { useEffect, useRef } from 'react'
import { idOf } from '../../records/recordChange'
import { useAppDispatch } from '../../store/AppStore'
import type { AppAction } from '../../store/Payloads'
import { useInFront } from '../../utils/useInFront'

const idsOf = (value: unknown) => [value].flat().map(record => record && idOf(record))
/** Whether it holds the same records, and maybe more. What has happened to one of them does not make it another. */
const goesOn = (held: unknown, own: unknown) => {
  const [there, wanted] = [idsOf(held), idsOf(own)]
  return wanted.length ? wanted.every((id, place) => id === there[place]) : !there.length
}

/**
 * For a place in the store that several open screens fill in turn, such as the comments of the open post. A
 * covered screen goes on showing its own. When it returns and finds others there, it `isBack` until its own are
 * there again: at once where it can `putBack` them, else once they are loaded anew.
 */
export const useOwnPlace = <Value>(held: Value, putBack?: (own: Value) => AppAction) => {
  const dispatch = useAppDispatch()
  const isInFront = useInFront()
  const wasInFront = useRef(isInFront)
  const own = useRef(held)
  const others = useRef<{ held: Value }>(undefined)
  if (isInFront && !wasInFront.current) others.current = goesOn(held, own.current) ? undefined : { held }
  wasInFront.current = isInFront
  if (isInFront && held !== others.current?.held) {
    own.current = held
    others.current = undefined
  }
  const isBack = !!others.current
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each return
  useEffect(() => {
    if (isBack && putBack) dispatch(putBack(own.current))
  }, [isBack])
  return { own: own.current, isBack }
}
