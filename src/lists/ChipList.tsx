import type { ComponentProps } from 'react'
import { PillBar } from '../components/tabs/PillBar'
import { PagedList } from './paging/PagedList'

interface Props<Row extends object> extends ComponentProps<typeof PagedList<Row>> {
  chips: readonly { id: string; label: string }[]
  /** The id of the chip whose rows are shown. */
  current?: string
  open: (id: string) => void
}

/** A list by categories: they stand above it side by side, and one is open. */
export const ChipList = <Row extends object>({ chips, current, open, ...list }: Props<Row>) => (
  <>
    {chips.length > 0 && (
      <PillBar
        pills={chips.map(({ id, label }) => ({
          id,
          label,
          isCurrent: id === current,
          onPress: () => id !== current && open(id),
        }))}
      />
    )}
    {/* Another category begins at its top. */}
    <PagedList key={current} {...list} />
  </>
)
