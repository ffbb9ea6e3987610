import { useMemo } from 'react'
import { StyleSheet } from 'react-native'
import { EmptyListUI } from '../../../components/CommonViews'
import { Screen } from '../../../components/screen/Screen'
import { entityIn } from '../../../lists/cards/ListCard'
import { RowsPreview } from '../../../lists/ListPreview'
import { pictureFor } from '../../../lists/ListScreen'
import type { ListForm } from '../../../lists/listForm'
import { Sections } from '../../../lists/Sections'
import { useListRows } from '../../../lists/useListRows'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { AppStore } from '../../../store/AppStore'
import { ObservableStores } from '../../../store/ObservableStores'
import type { ServerRecord } from '../../../types'
import { businessPreviews, seeAllLists } from '../lists/seeAll'
import { cardsOf } from '../PageCard'
import { CategoryTile } from './CategoryTile'

interface Props {
  title: string
  category: ServerRecord
  lists: Record<'recommended' | 'near', ListForm>
  /** How the see-all list knows the category. */
  selectedCategory: string
  params?: ServerRecord
  empty: string
}
const nothing: ServerRecord = {}

/** What there is of one category: recommended pages, and those near by. */
const CategoryPages = ({ title, category, lists, selectedCategory, params = nothing, empty }: Props) => {
  const sections = [
    {
      all: 'Recommended',
      form: lists.recommended,
      list: useListRows(lists.recommended, params),
      card: cardsOf(lists.recommended, params),
    },
    { all: 'Nearby', form: lists.near, list: useListRows(lists.near, params) },
  ]
  const shown = sections.filter(({ list }) => list.rows.length || list.loading || list.failed)
  const seeAll = (title: string) =>
    NavigationService.navigate('GroupList', { title, selectedCategory, ...params })
  return (
    <Screen title={title}>
      <Sections>
        <CategoryTile category={category} style={styles.head} />
        {shown.map(({ all, ...section }) => (
          <RowsPreview key={all} {...section} params={params} onSeeAll={() => seeAll(all)} />
        ))}
        {!shown.length && (
          <EmptyListUI
            image={pictureFor(lists.near, entityIn(lists.near, params))}
            title={empty}
            customStyle={styles.empty}
            customImageStyle={styles.picture}
          />
        )}
      </Sections>
    </Screen>
  )
}

/** The category that was chosen when the screen opened. Its slug may have blanks around it. */
export const CategoryGroups = () => {
  const category = useMemo(() => {
    const { category_name, category_slug = '' } = AppStore().store.getState().GroupReducer
    return { category_name, category_slug: category_slug.trim() }
  }, [])
  const isParishes = category.category_slug === 'parish_community'
  return (
    <CategoryPages
      title={Strings.groups}
      category={category}
      lists={isParishes ? seeAllLists.parish_community : seeAllLists.category}
      selectedCategory={category.category_slug}
      empty={Strings.noGroupForCategory}
    />
  )
}

export const CategoryBusiness = ({ route }: ScreenProps<'CategoryBusiness'>) => {
  const { businessType = '' } = route.params
  const category = useMemo(() => ObservableStores.categoryStore.category, [])
  return (
    <CategoryPages
      title={Strings.category}
      category={category}
      lists={businessPreviews.category}
      selectedCategory="CategoryBusiness"
      params={useMemo(() => ({ businessType }), [businessType])}
      empty={Strings.noBusinessForCategory}
    />
  )
}

const styles = StyleSheet.create({
  head: { minHeight: 120, marginHorizontal: 16, marginTop: 16 },
  empty: { height: 'auto', paddingVertical: 48 },
  picture: { height: 120, marginBottom: 12 },
})
