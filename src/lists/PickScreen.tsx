import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { MainButton } from '../components/MainButton'
import { Screen } from '../components/screen/Screen'
import { SearchBox } from '../forms/SearchBox'
import type { ScreenProps } from '../navigation/ScreenProps'
import { useAppDispatch } from '../store/AppStore'
import { emptyWords, pictureFor, useAbout } from './ListScreen'
import type { Listed, PickForm } from './listForm'
import { PagedList } from './PagedList'
import { TickCard } from './TickCard'
import { useListRows } from './useListRows'

/** A list to tick in. Ticks stay while a search hides their rows, or brings others. */
export const PickScreen = <Row extends Listed, About>({
  form,
  navigation,
  route,
}: { form: PickForm<Row, About> } & ScreenProps) => {
  const dispatch = useAppDispatch()
  const about = useAbout(form, route.params)
  const [typed, setTyped] = useState('')
  const [ticked, setTicked] = useState(() => form.start?.(about) ?? [])
  const [isSending, setIsSending] = useState(false)
  const { all, add: _add, change: _change, ...list } = useListRows(form, about, typed)
  const [first] = useState(() => form.first?.() ?? [])
  const seen = useRef(new Map<string, Row>()).current
  for (const row of [...first, ...all]) seen.set(row._id, row)
  const chosen = ticked.flatMap(id => seen.get(id) ?? [])
  const type = form.entityOf?.(about) ?? form.entity ?? 'user'
  const searched = typed.trim()

  const toggle = (id: string) =>
    setTicked(held => (held.includes(id) ? held.filter(other => other !== id) : [...held, id]))
  const take = async () => {
    const send = form.take(chosen, about)
    setIsSending(true)
    const answer = send && (await dispatch(send))
    setIsSending(false)
    if (!form.stays && (!answer || answer.outcome === 'ok')) navigation.goBack()
  }
  const drawRow = (row: Row) => {
    const isTaken = !!form.isTaken?.(row, about)
    return (
      <TickCard
        key={row._id}
        record={row}
        type={type}
        name={form.name?.(row)}
        details={form.details?.(row)}
        isTicked={isTaken || ticked.includes(row._id)}
        disabled={isTaken}
        onPress={() => toggle(row._id)}
      />
    )
  }
  return (
    <Screen title={form.title(about)} loading={isSending}>
      {(form.search !== undefined || form.searchIn) && (
        <SearchBox value={typed} onChange={setTyped} placeholder={form.searchHint?.()} />
      )}
      <PagedList
        {...list}
        extraData={ticked}
        empty={emptyWords(form, about, searched)}
        emptyPicture={pictureFor(form, type)}
        header={<View>{first.map(drawRow)}</View>}
        renderRow={drawRow}
      />
      <View style={styles.foot}>
        <MainButton
          text={form.button()}
          disabled={!chosen.length || isSending || (!!searched && !list.rows.length)}
          onPress={take}
        />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  foot: { padding: 16, backgroundColor: AppColors.white },
})
