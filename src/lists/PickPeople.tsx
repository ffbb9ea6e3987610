import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { MainButton } from '../components/MainButton'
import { Screen } from '../components/screen/Screen'
import type { PickForm } from '../features/pages/lists/picked'
import { SearchBox } from '../forms/SearchBox'
import type { ScreenProps } from '../navigation/ScreenProps'
import { useAppDispatch } from '../store/AppStore'
import type { ServerRecord } from '../types'
import { appPictures } from '../utils/pictures/pictures'
import { aboutOf, useListRows } from './ListScreen'
import { PagedList } from './PagedList'
import { TickCard } from './TickCard'

/** People to tick. Ticks stay while a search hides their rows. */
export const PickPeople = ({ form, navigation, route }: { form: PickForm } & ScreenProps) => {
  const dispatch = useAppDispatch()
  const [about] = useState(() => aboutOf(form, route.params ?? {}))
  const [typed, setTyped] = useState('')
  const [ticked, setTicked] = useState(() => form.start?.(about) ?? [])
  const [isSending, setIsSending] = useState(false)
  const { all, change: _change, ...list } = useListRows(form, about, typed)
  const [first] = useState(() => form.first?.() ?? [])
  const people = [...first, ...all].filter(({ _id }) => ticked.includes(_id))
  const type = typeof form.entity === 'function' ? form.entity(about) : form.entity

  const toggle = (id: string) =>
    setTicked(held => (held.includes(id) ? held.filter(other => other !== id) : [...held, id]))
  const take = async () => {
    const send = form.take(people, about)
    setIsSending(true)
    const answer = send && (await dispatch(send))
    setIsSending(false)
    if (!answer || answer.outcome === 'ok') navigation.goBack()
  }
  const drawRow = (person: ServerRecord) => {
    const isTaken = !!form.isTaken?.(person, about)
    return (
      <TickCard
        key={person._id}
        record={person}
        type={type}
        details={form.details?.(person)}
        isTicked={isTaken || ticked.includes(person._id)}
        disabled={isTaken}
        onPress={() => toggle(person._id)}
      />
    )
  }
  return (
    <Screen title={form.title(about)} loading={isSending}>
      {form.search !== undefined && (
        <SearchBox value={typed} onChange={setTyped} placeholder={form.searchHint?.()} />
      )}
      <PagedList
        {...list}
        extraData={ticked}
        empty={form.empty(about)}
        emptyPicture={appPictures.noPeople}
        header={<View>{first.map(drawRow)}</View>}
        renderRow={drawRow}
      />
      <View style={styles.foot}>
        <MainButton text={form.button()} disabled={!people.length || isSending} onPress={take} />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  foot: { padding: 16, backgroundColor: AppColors.white },
})
