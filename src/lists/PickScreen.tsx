import { useRef, useState } from 'react'
import { View } from 'react-native'
import { FootButton } from '../components/FootButton'
import { Screen } from '../components/screen/Screen'
import { SearchBox } from '../forms/inputs/SearchBox'
import type { ScreenProps } from '../navigation/ScreenProps'
import { useAppDispatch } from '../store/AppStore'
import { useSending } from '../utils/useSending'
import { entityIn } from './cards/ListCard'
import { TickCard } from './cards/TickCard'
import { emptyWords, pictureFor, useAbout } from './ListScreen'
import type { Listed, PickForm } from './listForm'
import { PagedList } from './paging/PagedList'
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
  const { isSending, send } = useSending()
  const list = useListRows(form, about, typed)
  const [first] = useState(() => form.first?.() ?? [])
  const seen = useRef(new Map<string, Row>()).current
  for (const row of [...first, ...list.all]) seen.set(row._id, row)
  const chosen = ticked.flatMap(id => seen.get(id) ?? [])
  const type = entityIn(form, about)
  const searched = typed.trim()
  // A search of the server brings other rows in place of the ticked ones; one on the screen only hides them.
  const findsNobody = !form.searchIn && !!searched && !list.rows.length

  const toggle = (id: string) =>
    setTicked(held => (held.includes(id) ? held.filter(other => other !== id) : [...held, id]))
  const take = () =>
    send(async () => {
      const taking = form.take(chosen, about)
      const answer = taking && (await dispatch(taking))
      if (!form.stays && (!answer || answer.outcome === 'ok')) navigation.goBack()
    })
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
    <Screen title={form.title(about)} loading={isSending} aboveKeyboard>
      {(form.search !== undefined || form.searchIn) && (
        <SearchBox value={typed} onChange={setTyped} placeholder={form.searchHint?.()} />
      )}
      <PagedList
        {...list}
        extraData={ticked}
        empty={emptyWords(form, about, searched)}
        emptyPicture={pictureFor(form, type, searched)}
        header={<View>{first.map(drawRow)}</View>}
        renderRow={drawRow}
      />
      <FootButton text={form.button()} disabled={!chosen.length || isSending || findsNobody} onPress={take} />
    </Screen>
  )
}
