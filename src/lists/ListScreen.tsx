import { Fragment, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { MainButton } from '../components/MainButton'
import { PillBar } from '../components/PillBar'
import { Screen } from '../components/screen/Screen'
import { RoundOutlineTextButton, RoundTextButton } from '../components/TextButton'
import { SearchBox } from '../forms/SearchBox'
import { Strings } from '../localization/Strings'
import { openEntity } from '../navigation/openEntity'
import type { Params } from '../navigation/resolve'
import type { ScreenProps } from '../navigation/ScreenProps'
import { useAppDispatch } from '../store/AppStore'
import type { ServerRecord } from '../types'
import { ask } from '../utils/ask'
import { useAppEvents } from '../utils/hooks'
import { appPictures } from '../utils/pictures/pictures'
import { EntityListCard, type EntityType, nameOn } from './EntityListCard'
import type { Listed, ListForm, RowButton } from './listForm'
import { PagedList } from './PagedList'
import { useListRows } from './useListRows'

const none: never[] = []

/** What a list is about, and stays about: another page or person may be open by now. */
export const useAbout = <Row extends Listed, About>(form: ListForm<Row, About>, params: Params = {}) =>
  useState(() => form.of?.(params) ?? (params as About))[0]

interface ButtonProps extends RowButton {
  name: string
  onDone: (changes: object | null) => void
}

/** Sends once at a time, so that a second tap does not undo the first. */
const ListButton = ({ text, isMain, send, question, changes, name, onDone }: ButtonProps) => {
  const dispatch = useAppDispatch()
  const [isBusy, setIsBusy] = useState(false)
  if (isBusy) return <ActivityIndicator color={AppColors.appTheme} style={styles.busy} />
  const run = async () => {
    if (!send) return
    setIsBusy(true)
    const { outcome } = await dispatch(send())
    setIsBusy(false)
    if (outcome === 'ok' && changes !== undefined) onDone(changes)
  }
  const Button = isMain ? RoundTextButton : RoundOutlineTextButton
  const press = () => (question ? ask(question, run) : run())
  return <Button btnText={text} label={`${text} ${name}`} disabled={!send} onPress={press} />
}

/** The screen of a list. */
export const ListScreen = <Row extends Listed, About>({
  form,
  route,
}: { form: ListForm<Row, About> } & Pick<ScreenProps, 'route'>) => {
  const about = useAbout(form, route.params)
  return (
    <Screen header={form.bar} title={form.title(about)}>
      <ListRows form={form} about={about} />
    </Screen>
  )
}

/** The same without a frame, for a tab. Give an `about` that stays. */
export const ListRows = <Row extends Listed, About>({
  form,
  about,
}: {
  form: ListForm<Row, About>
  about: About
}) => {
  const [typed, setTyped] = useState('')
  const tabs = Object.entries(form.tabs?.(about) ?? {})
  const [tab, setTab] = useState(tabs[0]?.[0] ?? '')
  const { change, all: _all, ...list } = useListRows(form, about, typed, tab)
  useAppEvents(form.reloads ?? none, list.reload)
  const type = form.entityOf?.(about) ?? form.entity ?? 'user'
  const open = (row: ServerRecord) =>
    form.open
      ? form.open(row as Row, about)
      : openEntity(
          type === 'businessCategory' ? 'business' : type,
          // Some lists keep an id of their own for each person.
          type === 'user' ? { ...row, _id: row.userId ?? row._id } : row,
        )
  const foot = form.foot?.(about)

  const drawCard = (row: Row) => (
    <EntityListCard
      data={{ item: row }}
      type={type}
      name={form.name?.(row)}
      details={form.details?.(row)}
      tapAction={form.isClosed ? undefined : open}
    >
      {/* The list draws other rows in the same place: what is under way belongs to its own row. */}
      <Fragment key={`controls ${row._id}`}>{form.controls?.(row, list.reload)}</Fragment>
      {form.buttons && (
        <View key={row._id} style={styles.buttons}>
          {form.buttons(row, about).map(button => (
            <ListButton
              key={button.text}
              {...button}
              name={nameOn(type, row)}
              onDone={changes => change(row._id, changes)}
            />
          ))}
        </View>
      )}
    </EntityListCard>
  )
  return (
    <>
      {(form.search !== undefined || form.searchIn) && (
        <SearchBox value={typed} onChange={setTyped} placeholder={form.searchHint?.()} />
      )}
      {tabs.length > 0 && (
        <PillBar
          pills={tabs.map(([name, label]) => ({
            label,
            isCurrent: name === tab,
            onPress: () => setTab(name),
          }))}
        />
      )}
      <PagedList
        {...list}
        header={form.above?.(about)}
        empty={(form.empty?.(about) ?? Strings.nodata).trim()}
        emptyPicture={pictureFor(form, type)}
        contentContainerStyle={styles.list}
        renderRow={row => (form.draw ? form.draw(row, list.reload) : drawCard(row))}
      />
      {foot && (
        <View style={styles.foot}>
          <MainButton {...foot} />
        </View>
      )}
    </>
  )
}

/** What stands above the words of an empty list. */
export const pictureFor = (
  { emptyPicture, draw }: Pick<ListForm, 'emptyPicture' | 'draw'>,
  type: EntityType,
) => appPictures[emptyPicture ?? (type === 'user' && !draw ? 'noPeople' : 'notFound')]

const styles = StyleSheet.create({
  list: { paddingBottom: 24 },
  buttons: { alignItems: 'stretch', gap: 8 },
  busy: { minWidth: 76, minHeight: 40 },
  foot: { padding: 16, backgroundColor: AppColors.white },
})
