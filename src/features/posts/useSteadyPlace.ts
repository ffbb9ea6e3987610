import type { FlashListRef } from '@shopify/flash-list'
import { useRef } from 'react'

/** Less than this far down, the reader is at the top. */
const top = 100

/**
 * For a list that keeps what is read in its place when rows come in above it: at its top it shows them
 * instead. Gives the list's ref.
 */
export const useSteadyPlace = <Row>(rows: readonly Row[]) => {
  const list = useRef<FlashListRef<Row>>(null)
  const drawn = useRef(rows)
  if (drawn.current !== rows) {
    drawn.current = rows
    // For one drawing the list leaves its place alone.
    if ((list.current?.getAbsoluteLastScrollOffset() ?? 0) < top)
      list.current?.prepareForLayoutAnimationRender()
  }
  return list
}
