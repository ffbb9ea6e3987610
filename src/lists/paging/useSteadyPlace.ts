import type { FlashListRef } from '@shopify/flash-list'
import { type RefObject, useRef } from 'react'
import { tellMoved } from '../../components/meantPress'
import { idOf } from '../../records/recordChange'

/** Less than this far below the first row, the reader is at the top. */
const top = 100

/**
 * The list keeps the first row in sight in its place when others come in above it. At its top it shows them instead, and
 * it does not follow a row that moves alone, such as a conversation with a new message.
 */
export const useSteadyPlace = <Row>(
  rows: readonly Row[],
  keyOf: (row: Row, index: number) => string,
  { current: list }: RefObject<FlashListRef<Row> | null>,
  isOn: boolean,
) => {
  const drawn = useRef(rows)
  const before = drawn.current
  drawn.current = rows
  if (!isOn || !list || before === rows) return
  // The rows of another search or tab begin at their top. For one drawing the list leaves its place alone.
  if (!before.length) return list.prepareForLayoutAnimationRender()

  const { startIndex, endIndex } = list.computeVisibleIndices()
  const seen = before.slice(startIndex, endIndex + 1).map((row, i) => keyOf(row, startIndex + i))
  const keys = rows.map(keyOf)
  const [read, next] = seen.map(key => keys.indexOf(key))
  const isAtTop = list.getAbsoluteLastScrollOffset() - list.getFirstItemOffset() < top
  // What comes between two rows, such as an advertisement, leaves them where they are.
  const hasGoneUp = read < startIndex && next > read + 1
  const isKept = !isAtTop && read >= 0 && !hasGoneUp
  if (!isKept) list.prepareForLayoutAnimationRender()
  const first = isKept ? read : startIndex
  const moved = rows.slice(first, first + seen.length).filter((_, i) => keys[first + i] !== seen[i])
  const places = new Set<unknown>(moved.map(row => idOf(row ?? {})))
  if (places.size) tellMoved(place => places.has(place))
}
