import { type ReactElement, useState } from 'react'
import type { Params } from '../navigation/resolve'
import { ListCard } from './cards/ListCard'
import { emptyWords } from './ListScreen'
import type { Listed, ListForm } from './listForm'
import { PreviewSection } from './PreviewSection'
import { Sections, useSectionTurn } from './Sections'
import { useHeardSearch } from './useHeardSearch'
import { useListRows } from './useListRows'

interface Preview {
  form: ListForm
  title?: string
  /** Draws cards that stand side by side, in place of rows. */
  card?(row: Listed): ReactElement
  /** Nothing shows while there are no rows. */
  isOptional?: boolean
  empty?: string
  /** Opens the whole list. Without it, further rows follow in place. */
  onSeeAll?: () => void
}
interface Props extends Preview {
  /** What the list is asked with. Another value asks anew. */
  params: Params
  /** Asks for more than this list, where nothing has come. */
  retry?: () => void
}

/** The first rows of a list, among other lists. */
export const ListPreview = ({ isOptional, retry, ...preview }: Props) => {
  const { form, params, title = form.title(params) } = preview
  const list = useListRows(form, params)
  useHeardSearch(params.searchKey ?? '', [list], title)
  useSectionTurn(list.loading)
  if (isOptional && !list.rows.length) return null
  return <RowsPreview {...preview} list={retry ? { ...list, retry } : list} />
}

/** The same for a screen that asks for the rows itself. */
export const RowsPreview = ({
  form,
  params,
  title = form.title(params),
  card,
  empty,
  onSeeAll,
  list,
}: Omit<Props, 'isOptional' | 'retry'> & { list: ReturnType<typeof useListRows<Listed, Params>> }) => {
  const { rows, loading, failed, refusal, retry, loadMore, loadingMore, hasMore } = list
  return (
    <PreviewSection
      title={title}
      rows={rows}
      {...{ loading, failed, refusal, retry, loadMore, loadingMore, hasMore, onSeeAll }}
      empty={empty ?? emptyWords(form, params, params.searchKey)}
      isStrip={!!card}
      renderRow={card ?? (row => <ListCard form={form} about={params} row={row} list={list} />)}
    />
  )
}

/** Lists one below the other, each with its first rows. A pull asks for all of them anew. */
export const ListPreviews = ({ lists }: { lists: readonly Preview[] }) => {
  const [params, setParams] = useState<Params>({})
  return (
    <Sections onRefresh={() => setParams({})}>
      {lists.map(list => (
        <ListPreview key={list.form.title(params)} params={params} {...list} />
      ))}
    </Sections>
  )
}
