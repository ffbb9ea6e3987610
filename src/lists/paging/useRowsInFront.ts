import { useRef } from 'react'
import { useInFront } from './useInFront'
import { idOf } from './useLiveRows'

const beginsWith = (rows: readonly object[], own: readonly object[]) =>
  own.length
    ? rows.length >= own.length && own.every((row, place) => idOf(row) === idOf(rows[place]))
    : !rows.length

/**
 * Several open lists may fill the same place in the store in turn, each for another page. A covered one keeps its
 * own rows; when it returns and finds others, they are `isStrange` until it has asked for its own again.
 */
export const useRowsInFront = <Row extends object>(held: Row[]) => {
  const isInFront = useInFront()
  const wasInFront = useRef(isInFront)
  const own = useRef(held)
  const strange = useRef<Row[]>(undefined)
  if (isInFront && !wasInFront.current) strange.current = beginsWith(held, own.current) ? undefined : held
  wasInFront.current = isInFront
  if (isInFront && held !== strange.current) {
    own.current = held
    strange.current = undefined
  }
  return { own: own.current, isStrange: !!strange.current }
}
