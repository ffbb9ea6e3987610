import type { FlashListRef } from '@shopify/flash-list'
import { type ComponentProps, useRef } from 'react'
import { PillBar } from '../components/tabs/PillBar'
import { PagedList } from './paging/PagedList'

interface Props<Row extends object> extends ComponentProps<typeof PagedList<Row>> {
  /** Left out where the reader has no choice. */
  chips?: readonly { id: string; label: string }[]
  /** The id of the chip whose rows are shown. */
  current?: string
  open: (id: string) => void
}

/** A list by categories: they stand above it side by side, and one is open. */
export const ChipList = <Row extends object>({ chips, current, open, ...rows }: Props<Row>) => {
  const list = useRef<FlashListRef<Row>>(null)
  const choose = (id: string) => {
    if (id === current) return
    // Another category begins at its top.
    list.current?.scrollToOffset({ offset: 0, animated: false })
    open(id)
  }
  return (
    <>
      {/* Its place is kept until they have come: nothing moves below a finger. */}
      {chips && (chips.length > 0 || rows.loading) && (
        <PillBar
          pills={chips.map(({ id, label }) => ({
            id,
            label,
            isCurrent: id === current,
            onPress: () => choose(id),
          }))}
        />
      )}
      <PagedList ref={list} {...rows} />
    </>
  )
}
