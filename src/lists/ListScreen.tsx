import { type ReactElement, useState } from 'react'
import { StyleSheet } from 'react-native'
import { FootButton } from '../components/FootButton'
import { Screen } from '../components/screen/Screen'
import { PillBar } from '../components/tabs/PillBar'
import { SearchBox } from '../forms/inputs/SearchBox'
import { Strings } from '../localization/Strings'
import type { Params } from '../navigation/resolve'
import type { ScreenProps } from '../navigation/ScreenProps'
import { type AppPicture, appPictures } from '../utils/pictures/pictures'
import type { EntityType } from './cards/EntityListCard'
import { entityIn, ListCard } from './cards/ListCard'
import type { Listed, ListForm } from './listForm'
import { PagedList } from './paging/PagedList'
import { nothingFor } from './useHeardSearch'
import { useListRows } from './useListRows'

/** What a list is about, and stays about: another page or person may be open by now. */
export const useAbout = <About,>(form: Pick<ListForm<Listed, About>, 'of'>, params: Params = {}) =>
  useState(() => form.of?.(params) ?? (params as About))[0]

/** The screen of a list. */
export const ListScreen = <Row extends Listed, About>({
  form,
  route,
}: { form: ListForm<Row, About> } & Pick<ScreenProps, 'route'>) => {
  const about = useAbout(form, route.params)
  return (
    <Screen header={form.bar} title={form.title(about)} aboveKeyboard>
      <ListRows form={form} about={about} />
    </Screen>
  )
}

interface Props<Row extends Listed, About> {
  form: ListForm<Row, About>
  about: About
}

/** The same without a frame, for a tab. Give an `about` that stays. */
export const ListRows = <Row extends Listed, About>({ form, about }: Props<Row, About>) => {
  const [typed, setTyped] = useState('')
  const tabs = Object.entries(form.tabs?.(about) ?? {})
  const [tab, setTab] = useState(tabs[0]?.[0] ?? '')
  const list = useListRows(form, about, typed, tab)
  const foot = form.foot?.(about)
  return (
    <>
      {(form.search !== undefined || form.searchIn) && (
        <SearchBox
          value={typed}
          onChange={setTyped}
          placeholder={form.searchHint?.()}
          autoFocus={form.isSearch}
        />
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
      <ListBody form={form} about={about} list={list} searched={typed.trim()} />
      {foot && <FootButton {...foot} />}
    </>
  )
}

interface BodyProps<Row extends Listed, About> {
  form: Omit<ListForm<Row, About>, 'title'>
  about: About
  list: ReturnType<typeof useListRows<Row, About>>
  searched?: string
  /** Stands in for the words of an empty list. */
  whenEmpty?: ReactElement
}

/** The rows alone, for a screen that asks for them itself. */
export const ListBody = <Row extends Listed, About>({
  form,
  about,
  list,
  searched = '',
  whenEmpty,
}: BodyProps<Row, About>) => {
  return (
    <PagedList
      {...list}
      header={form.above?.(about, searched)}
      empty={emptyWords(form, about, searched)}
      emptyPicture={pictureFor(form, entityIn(form, about), searched)}
      whenEmpty={whenEmpty}
      contentContainerStyle={styles.list}
      renderRow={row => <ListCard form={form} about={about} row={row} list={list} />}
    />
  )
}

/** What an empty list says. A search that finds nothing is no empty list: lists without words for it say so alike. */
export const emptyWords = <Row extends Listed, About>(
  form: Pick<ListForm<Row, About>, 'empty'>,
  about: About,
  searched = '',
) => {
  const usual = form.empty?.(about)
  const words = form.empty?.(about, searched) ?? Strings.nodata
  return searched && (words === usual || !usual) ? nothingFor(searched) : words.trim()
}

const nothingOf: Record<EntityType, AppPicture> = {
  user: 'noPeople',
  group: 'noPeople',
  parish: 'noParishes',
  business: 'noBusinesses',
  businessCategory: 'noBusinesses',
  event: 'noEvents',
}

/** What stands above the words of an empty list: a magnifying glass only where somebody has searched. */
export const pictureFor = (
  { emptyPicture, draw }: Pick<ListForm, 'emptyPicture' | 'draw'>,
  type: EntityType,
  searched = '',
) => {
  const usual = type === 'user' && draw ? 'notFound' : nothingOf[type]
  return appPictures[searched ? 'notFound' : (emptyPicture ?? usual)]
}

const styles = StyleSheet.create({
  list: { paddingBottom: 24 },
})
