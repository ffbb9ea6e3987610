import { type ReactElement, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import type { Params } from '../navigation/resolve'
import { ListCard } from './cards/ListCard'
import { emptyWords } from './ListScreen'
import type { Listed, ListForm } from './listForm'
import { PreviewSection } from './PreviewSection'
import { PullToRefresh } from './paging/PullToRefresh'
import { useHeardSearch } from './useHeardSearch'
import { useListRows } from './useListRows'

export interface Preview {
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
}

/** The first rows of a list, among other lists. */
export const ListPreview = ({ form, params, title, card, isOptional, empty, onSeeAll }: Props) => {
  const list = useListRows(form, params)
  const name = title ?? form.title(params)
  useHeardSearch(params.searchKey ?? '', [list], name)
  const { rows, loading, failed, refusal, retry, loadMore, loadingMore, hasMore } = list
  if (isOptional && !rows.length) return null
  return (
    <PreviewSection
      title={name}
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
    <ScrollView
      keyboardShouldPersistTaps="handled"
      refreshControl={<PullToRefresh refreshing={false} onRefresh={() => setParams({})} />}
      contentContainerStyle={styles.lists}
    >
      {lists.map(list => (
        <ListPreview key={list.form.title(params)} params={params} {...list} />
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ lists: { paddingBottom: 32 } })
