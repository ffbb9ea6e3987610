import {
  type CSSProperties,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react'
import { enterRow, isSeen, rowBeingRead } from '../../platform/readerFocus/rows'
import { orderSoon } from './readingOrder'
import { type HearSize, tellSize } from './tellSize'

interface Props {
  ref?: Ref<Element>
  index: number
  style: CSSProperties
  onLayout: HearSize
  children?: ReactNode
}

const hearing = new WeakMap<Element, HearSize>()
const sizes = new ResizeObserver(rows => {
  for (const { target, borderBoxSize } of rows)
    tellSize(hearing.get(target), borderBoxSize[0].inlineSize, borderBoxSize[0].blockSize)
})

const hasKeyboard = matchMedia('(pointer: fine)').matches

/**
 * A row out of sight that now shows something else gives the focus to what is being read: a key would press what nobody
 * sees. A finger needs none of that, and a new focus would break off its swipe.
 */
const leave = (row: HTMLElement) => {
  if (!hasKeyboard || !row.contains(document.activeElement) || isSeen(row)) return
  const read = rowBeingRead()
  if (read) enterRow(read)
}

/**
 * The same in a browser. The list draws and measures it often while it scrolls, and a `View` would take several
 * times as long.
 */
export const RowFrame = ({ ref, index, style, onLayout, children }: Props) => {
  const frame = useRef<HTMLDivElement>(null)
  useImperativeHandle(ref, () => frame.current as Element, [])
  useLayoutEffect(() => {
    if (frame.current) hearing.set(frame.current, onLayout)
  }, [onLayout])
  useLayoutEffect(() => {
    const row = frame.current
    if (!row) return
    sizes.observe(row)
    return () => sizes.unobserve(row)
  }, [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each row that it shows
  useLayoutEffect(() => {
    if (!frame.current?.parentElement) return
    orderSoon(frame.current.parentElement)
    leave(frame.current)
  }, [index])
  return (
    <div
      ref={frame}
      data-place={index}
      style={{ display: 'flex', boxSizing: 'border-box', zIndex: 0, ...style }}
    >
      {children}
    </div>
  )
}
