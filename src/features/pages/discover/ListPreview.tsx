import { EntityListCard } from '../../../lists/EntityListCard'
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
  onSeeAll: () => void
}
const none: never[] = []

/** The first rows of a list, among other lists. */
export const ListPreview = ({ form, params, title, isStrip, isOptional, empty, onSeeAll }: Props) => {
  const { rows, loading, failed, refusal, retry, reload } = useListRows(form, params)
  useAppEvents(form.reloads ?? none, reload)
  if (isOptional && !rows.length) return null
  const kind = form.entity as FollowKind
  const open = (page: ServerRecord) => openEdition(kind, page._id)
  return (
    <PreviewSection
      title={title ?? form.title(params)}
      rows={rows}
      {...{ loading, failed, refusal, retry, isStrip, onSeeAll }}
      empty={empty ?? form.empty?.(params)}
      renderRow={page =>
        isStrip ? (
          <PageCard kind={kind} page={page} detail={getMiles(page)} onPress={() => open(page)} />
        ) : (
          <EntityListCard data={{ item: page }} type={kind} tapAction={open}>
            {form.controls?.(page, reload)}
          </EntityListCard>
        )
      }
    />
  )
}
