import {
  type CSSProperties,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react'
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
    if (frame.current?.parentElement) orderSoon(frame.current.parentElement)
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
