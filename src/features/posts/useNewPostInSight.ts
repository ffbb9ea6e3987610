import type { FlashListRef } from '@shopify/flash-list'
import { type RefObject, useEffect, useRef } from 'react'
import { useAppEvent } from '../../utils/hooks'
import type { PostRow } from './postRows'

/** Scrolls to the post that the member has just written, as soon as the list holds it. */
export const useNewPostInSight = (
  rows: readonly PostRow[],
  list: RefObject<FlashListRef<PostRow> | null>,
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
    list.current?.scrollToIndex({ index, animated: true })
  }, [rows, list])
}
