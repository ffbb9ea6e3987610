import { ListCard } from '../../../lists/ListCard'
import type { ListForm } from '../../../lists/listForm'
import { PreviewSection } from '../../../lists/PreviewSection'
import { useListRows } from '../../../lists/useListRows'
import { openEdition } from '../../../navigation/openEntity'
import type { ServerRecord } from '../../../types'
import { useAppEvents } from '../../../utils/hooks'
import { getMiles } from '../../../utils/texts'
import type { FollowKind } from '../follow/followState'
import { PageCard } from '../PageCard'

interface Props {
  form: ListForm
  /** What the list is asked with. Another value asks anew. */
  params: ServerRecord
  title?: string
  isStrip?: boolean
  /** Nothing shows while there are no rows. */
  isOptional?: boolean
  empty?: string
  /** Opens the whole list. Without it, further rows follow in place. */
  onSeeAll?: () => void
}
const none: never[] = []

/** The first rows of a list, among other lists. */
export const ListPreview = ({ form, params, title, isStrip, isOptional, empty, onSeeAll }: Props) => {
  const list = useListRows(form, params)
  const { rows, reload, loading, failed, refusal, retry, loadMore, loadingMore, hasMore } = list
  useAppEvents(form.reloads ?? none, reload)
  if (isOptional && !rows.length) return null
  const kind = form.entity as FollowKind
  return (
    <PreviewSection
      title={title ?? form.title(params)}
      rows={rows}
      {...{ loading, failed, refusal, retry, loadMore, loadingMore, hasMore, isStrip, onSeeAll }}
      empty={empty ?? form.empty?.(params)}
      renderRow={row =>
        isStrip ? (
          <PageCard
            kind={kind}
            page={row}
            detail={getMiles(row)}
            onPress={() => (form.open ? form.open(row, params) : openEdition(kind, row._id))}
          />
        ) : (
          <ListCard form={form} about={params} row={row} list={list} />
        )
      }
    />
  )
}
