import { useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EmptyListUI } from '../../components/CommonViews'
import { Screen } from '../../components/screen/Screen'
import { TextButton } from '../../components/TextButton'
import { TabScenes } from '../../components/tabs/TabScenes'
import { SearchBox } from '../../forms/inputs/SearchBox'
import { ListCard } from '../../lists/cards/ListCard'
import { ListPreviews } from '../../lists/ListPreview'
import { ListBody } from '../../lists/ListScreen'
import type { Listed } from '../../lists/listForm'
import { PreviewSection } from '../../lists/PreviewSection'
import { Lost } from '../../lists/paging/Lost'
import { Sections } from '../../lists/Sections'
import { useHeardSearch } from '../../lists/useHeardSearch'
import { useListRows } from '../../lists/useListRows'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { refreshSuggestions } from '../../network/searchAPI'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import { useSettled } from '../../utils/hooks'
import { appPictures } from '../../utils/pictures/pictures'
import { capitalize } from '../../utils/texts'
import { kindNames, kindOf, type SearchedKind, searchKinds } from './searchKinds'

/** What is found for the words that were typed last. While they are being typed, there is nothing yet. */
const useFound = (typed: string) => {
  const words = useSettled(typed, 800)
  const about = useMemo(() => ({ id: words }), [words])
  const lists = {
    people: useListRows(searchKinds.people.found, about),
    groups: useListRows(searchKinds.groups.found, about),
    business: useListRows(searchKinds.business.found, about),
    parishes: useListRows(searchKinds.parishes.found, about),
  }
  const listOf = (name: SearchedKind) =>
    typed === words ? lists[name] : { ...lists[name], rows: [], loading: true, failed: false }
  return { about, listOf }
}
type Found = ReturnType<typeof useFound>

interface AllProps extends Found {
  isSearching: boolean
  openTab: (name: SearchedKind) => void
}

/** The first of each kind: of what was found, or of what is suggested before anything is typed. */
const All = ({ about, listOf, isSearching, openTab }: AllProps) => {
  const suggestions = useAppSelector(state => state.searchReducer)
  const parts = kindNames.map(name => {
    const list = listOf(name)
    const { field, found } = kindOf(name)
    const shown = isSearching ? list : { rows: suggestions[field] as Listed[] }
    return { name, list, found, shown }
  })
  const filled = parts.filter(
    ({ shown }) => shown.rows.length || ('loading' in shown && (shown.loading || shown.failed)),
  )
  if (isSearching && parts.every(({ list }) => list.failed))
    return <Lost alone retry={() => parts.forEach(({ list }) => void list.retry())} />
  if (isSearching && !filled.length)
    return <EmptyListUI image={appPictures.notFound} title={Strings.sorryNotFound()} />
  return (
    <Sections>
      {filled.map(({ name, list, found, shown }, above) => (
        <PreviewSection
          key={name}
          above={above}
          title={found.title(about)}
          {...shown}
          loadMore={undefined}
          onSeeAll={() => openTab(name)}
          renderRow={row => <ListCard form={found} about={about} row={row} list={list} />}
        />
      ))}
    </Sections>
  )
}

/** Nothing was found, and perhaps there is nothing yet. */
const NotFound = ({ name }: { name: SearchedKind }) => {
  const { create } = kindOf(name)
  if (!create) return <EmptyListUI image={appPictures.notFound} title={Strings.sorryNotFound()} />
  const [route, params] = create.opens
  return (
    <View style={styles.missing}>
      <EmptyListUI
        image={appPictures.notFound}
        title={Strings.sorryNotFoundCreate('', String(Strings[create.word]).toLowerCase())}
        customStyle={styles.words}
      />
      <TextButton btnText={Strings.create} onPress={() => NavigationService.navigate(route, params)} />
    </View>
  )
}

/** Finds people, groups, businesses and parishes at once. */
export const Search = () => {
  const dispatch = useAppDispatch()
  const [typed, setTyped] = useState('')
  const [tab, setTab] = useState(0)
  const found = useFound(typed)
  const inSight = kindNames.filter((_, i) => !tab || tab === i + 1)
  useHeardSearch(typed.trim(), inSight.map(found.listOf))
  const hasSuggestions = useAppSelector(({ searchReducer }) =>
    kindNames.some(name => searchReducer[kindOf(name).field].length),
  )
  // The home screen has asked for them, unless that got lost.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    if (!hasSuggestions) dispatch(refreshSuggestions())
  }, [])

  const bodyOf = (name: SearchedKind) => {
    const { found: form, suggested, noSuggestion } = kindOf(name)
    const empty = String(Strings[noSuggestion])
    return typed ? (
      <ListBody
        form={form}
        about={found.about}
        list={found.listOf(name)}
        whenEmpty={<NotFound name={name} />}
      />
    ) : (
      <ListPreviews
        lists={[
          { form: suggested.recommended, empty },
          { form: suggested.near, empty },
        ]}
      />
    )
  }
  return (
    <Screen title={Strings.search} aboveKeyboard>
      <SearchBox value={typed} onChange={setTyped} autoFocus />
      <TabScenes
        current={tab}
        onChange={setTab}
        scenes={[
          {
            label: capitalize(Strings.all),
            body: (
              <All {...found} isSearching={!!typed} openTab={name => setTab(kindNames.indexOf(name) + 1)} />
            ),
          },
          ...kindNames.map(name => ({ label: String(Strings[kindOf(name).title]), body: bodyOf(name) })),
        ]}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  missing: { alignItems: 'center', paddingVertical: 48 },
  words: { height: 'auto', marginBottom: 16 },
})
