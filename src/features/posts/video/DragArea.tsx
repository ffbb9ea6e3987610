import type { ReactElement } from 'react'

export interface DragAreaProps {
  /** Hears how far from its left edge the finger is. */
  onDrag: (x: number) => void
  children: ReactElement
}

/** What is dragged here keeps the touch by itself: only iPhones need more. */
export const DragArea = ({ children }: DragAreaProps) => children
