import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { ListCard } from '../../../lists/cards/ListCard'
import { emptyWords } from '../../../lists/ListScreen'
import type { ListForm } from '../../../lists/listForm'
import { PreviewSection } from '../../../lists/PreviewSection'
import { PullToRefresh } from '../../../lists/paging/PullToRefresh'
import { useListRows } from '../../../lists/useListRows'
import { openEdition } from '../../../navigation/openEntity'
import type { ServerRecord } from '../../../types'
import { getMiles } from '../../../utils/texts'
import type { FollowKind } from '../follow/followState'
import { PageCard } from '../PageCard'

export interface Preview {
  form: ListForm
  title?: string
  isStrip?: boolean
  /** Nothing shows while there are no rows. */
  isOptional?: boolean
  empty?: string
  /** Opens the whole list. Without it, further rows follow in place. */
  onSeeAll?: () => void
}
interface Props extends Preview {
  /** What the list is asked with. Another value asks anew. */
  params: ServerRecord
}

/** The first rows of a list, among other lists. */
export const ListPreview = ({ form, params, title, isStrip, isOptional, empty, onSeeAll }: Props) => {
  const list = useListRows(form, params)
  const { rows, loading, failed, refusal, retry, loadMore, loadingMore, hasMore } = list
  if (isOptional && !rows.length) return null
  const kind = form.entity as FollowKind
  return (
    <PreviewSection
      title={title ?? form.title(params)}
      rows={rows}
      {...{ loading, failed, refusal, retry, loadMore, loadingMore, hasMore, isStrip, onSeeAll }}
      empty={empty ?? emptyWords(form, params, params.searchKey)}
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

/** Lists one below the other, each with its first rows. A pull asks for all of them anew. */
export const ListPreviews = ({ lists }: { lists: readonly Preview[] }) => {
  const [params, setParams] = useState<ServerRecord>({})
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
