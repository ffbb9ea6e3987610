import type { FlashListRef } from '@shopify/flash-list'
import { type RefObject, useEffect, useRef } from 'react'
import { Strings } from '../../localization/Strings'
import { announce } from '../../platform/announce'
import { useAppEvent } from '../../utils/hooks'
import type { PostRow } from './postRows'

/** Scrolls to the post that the member has just written, as soon as the list holds it, and tells readers of it. */
export const useNewPostInSight = (
  rows: readonly PostRow[],
  list: RefObject<FlashListRef<PostRow> | null>,
  /** The bar of a page lies over the top of its list. */
  isUnderBar: boolean,
) => {
  const written = useRef<string>(undefined)
  useAppEvent('postWritten', id => {
    written.current = id
  })
  useEffect(() => {
    if (!written.current) return
    const index = rows.findIndex(({ post }) => post?._id === written.current)
    if (index < 0) return
    written.current = undefined
    announce(Strings.PostSharedSuccessfully)
    // With the gap above it: a list that is not quite at its top cannot be pulled to refresh.
    const viewOffset = isUnderBar ? -(list.current?.getWindowSize().height ?? 0) / 5 : -8
    list.current?.scrollToIndex({ index, animated: true, viewOffset })
  }, [rows, list, isUnderBar])
}
