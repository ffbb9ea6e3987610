import type { FlashListRef } from '@shopify/flash-list'
import { type RefObject, useEffect, useRef } from 'react'
import { Strings } from '../../localization/Strings'
import { announce } from '../../platform/announce'
import { useAppEvent } from '../../utils/hooks'
import { useInFront } from '../../utils/useInFront'
import type { PostRow } from './postRows'

/** Scrolls to the post that the member has just written, as soon as the list holds it, and tells readers of it. */
export const useNewPostInSight = (
  rows: readonly PostRow[],
  list: RefObject<FlashListRef<PostRow> | null>,
  /** The bar of a page lies over the top of its list. */
  isUnderBar: boolean,
) => {
  const isInFront = useInFront()
  const written = useRef<{ id: string; isReading: boolean }>(undefined)
  useAppEvent('postWritten', id => {
    // Whoever has left the composer over a long upload reads on here.
    written.current = { id, isReading: isInFront }
  })
  useEffect(() => {
    if (!written.current) return
    const { id, isReading } = written.current
    const index = rows.findIndex(({ post }) => post?._id === id)
    if (index < 0) return
    written.current = undefined
    announce(Strings.PostSharedSuccessfully)
    if (isReading) return
    // With the gap above it: a list that is not quite at its top cannot be pulled to refresh.
    const viewOffset = isUnderBar ? -(list.current?.getWindowSize().height ?? 0) / 8 : -8
    list.current?.scrollToIndex({ index, animated: true, viewOffset })
  }, [rows, list, isUnderBar])
}
