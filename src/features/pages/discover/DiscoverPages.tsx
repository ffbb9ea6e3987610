import { useEffect, useMemo, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { KeyboardSpace } from '../../../components/screen/KeyboardSpace'
import { Screen } from '../../../components/screen/Screen'
import { type Pill, PillBar } from '../../../components/tabs/PillBar'
import { mostInBars, textScale } from '../../../components/textStyles'
import { SearchBox } from '../../../forms/inputs/SearchBox'
import { ListPreview } from '../../../lists/ListPreview'
import type { ListForm } from '../../../lists/listForm'
import { Sections } from '../../../lists/Sections'
import { SkeletonList } from '../../../lists/skeleton/SkeletonList'
import { type StringKey, Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { RouteCall } from '../../../navigation/RouteParams'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import type { ServerRecord } from '../../../types'
import { useApiLoading, useSettled } from '../../../utils/hooks'
import { getGroupCategoryList, groupCategorySelect } from '../GroupDiscoveryActions'
import { businessInvites, businessPreviews, mine, seeAllLists } from '../lists/seeAll'
import { cardsOf } from '../PageCard'
import { CategoryTile } from './CategoryTile'

const go = ([route, params]: RouteCall) => NavigationService.navigate(route, params)

/** The kinds of groups, as the server lists them. */
const GroupCategories = ({ round }: { round: number }) => {
  const dispatch = useAppDispatch()
  const categories = useAppSelector(state => state.GroupReducer.categoryData)
  const isLoading = useApiLoading('groupCategoryList')
  // biome-ignore lint/correctness/useExhaustiveDependencies: each round asks anew
  useEffect(() => {
    dispatch(getGroupCategoryList())
  }, [dispatch, round])
  const open = (category: ServerRecord) => {
    dispatch(groupCategorySelect(category))
    go(['CategoryGroups'])
  }
  return isLoading && !categories.length ? (
    <SkeletonList loaderType="groupCategory" number={4} horizontal scrollEnabled={false} />
  ) : (
    <Categories categories={categories} onPress={open} />
  )
}
/** The two kinds of businesses lead to the same categories. */
const BusinessKinds = () => (
  <Categories
    categories={[
      { category_slug: 'business', category_name: Strings.companies, type: 1 },
      { category_slug: 'business_services', category_name: Strings.businessServices, type: 2 },
    ]}
    onPress={({ type }) => go(['BusinessCategoryList', { openFor: 'Business', businessType: type }])}
  />
)

const Categories = ({
  categories,
  onPress,
}: {
  categories: ServerRecord[]
  onPress: (category: ServerRecord) => void
}) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={styles.categories}
  >
    {categories.map(category => (
      <CategoryTile
        key={category.category_slug}
        category={category}
        onPress={() => onPress(category)}
        style={categories.length < 3 ? styles.wide : styles.tile}
      />
    ))}
  </ScrollView>
)

interface Discovery {
  pills: { label: StringKey; icon: Pill['icon']; opens?: RouteCall }[]
  Kinds: (props: { round: number }) => React.ReactElement
  invites: ListForm
  lists: Record<'recommended' | 'near', ListForm>
  /** Where each section's whole list is. */
  all: (section: 'invites' | 'recommended' | 'near', searchKey: string) => RouteCall
}

const discoveries: Record<'group' | 'business', Discovery> = {
  group: {
    pills: [
      { label: 'discover', icon: 'compass-outline' },
      { label: 'myGroups', icon: 'people-outline', opens: ['MyGroups'] },
      { label: 'create', icon: 'add-circle-outline', opens: ['CreateEditGroup'] },
    ],
    Kinds: GroupCategories,
    invites: mine.Invites,
    lists: seeAllLists.all,
    all: (section, searchKey) =>
      section === 'invites'
        ? ['GroupList', { title: 'Invites' }]
        : [
            'GroupList',
            {
              title: section === 'near' ? 'Nearby' : 'Recommended',
              selectedCategory: 'categoryGroup',
              searchKey,
            },
          ],
  },
  business: {
    pills: [
      { label: 'discover', icon: 'compass-outline' },
      { label: 'MyBusiness', icon: 'briefcase-outline', opens: ['MyBusinessNew'] },
      { label: 'saved', icon: 'bookmark-outline', opens: ['SavedBusinessNew'] },
      { label: 'create', icon: 'add-circle-outline', opens: ['CreateEditBusiness'] },
    ],
    Kinds: BusinessKinds,
    invites: businessInvites,
    lists: businessPreviews.all,
    all: (section, searchKey) =>
      section === 'invites'
        ? ['GroupList', { title: 'Invites', selectedCategory: 'CategoryBusiness' }]
        : [
            'BusinessList',
            { title: section === 'near' ? Strings.nearBy : Strings.recommended.toLowerCase(), searchKey },
          ],
  },
}

interface Props {
  kind: keyof typeof discoveries
  /** Stands in a tab, under the header of another screen. */
  isTab?: boolean
}

/** Where a member finds groups or businesses: by kind, by invitation, recommended ones and those near by. */
const DiscoverPages = ({ kind, isTab }: Props) => {
  const { pills, Kinds, invites, lists, all } = discoveries[kind]
  const [typed, setTyped] = useState('')
  const [round, setRound] = useState(0)
  const searchKey = useSettled(typed.trim(), 800)
  // A pull asks for everything anew, and so does a second try: without a connection, all of it got lost.
  const refresh = () => setRound(round + 1)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each round is a new question
  const params = useMemo(() => ({ searchKey }), [searchKey, round])
  // Nobody searches for invitations.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each round is a new question
  const others = useMemo(() => ({}), [round])
  const seeAll = (section: Parameters<Discovery['all']>[0]) => () => go(all(section, searchKey))

  const content = (
    <>
      {!isTab && (
        <PillBar
          pills={pills.map(({ label, icon, opens }) => ({
            label: String(Strings[label]),
            icon,
            isCurrent: !opens,
            onPress: opens && (() => go(opens)),
          }))}
        />
      )}
      <SearchBox value={typed} onChange={setTyped} />
      <Sections onRefresh={refresh}>
        <Kinds round={round} />
        <ListPreview
          form={invites}
          params={others}
          isOptional
          title={Strings.adminInvites}
          onSeeAll={seeAll('invites')}
        />
        <ListPreview
          form={lists.recommended}
          params={params}
          card={cardsOf(lists.recommended, params)}
          retry={refresh}
          onSeeAll={seeAll('recommended')}
        />
        <ListPreview form={lists.near} params={params} retry={refresh} onSeeAll={seeAll('near')} />
      </Sections>
    </>
  )
  return isTab ? (
    <KeyboardSpace>{content}</KeyboardSpace>
  ) : (
    <Screen title={Strings.discover} aboveKeyboard>
      {content}
    </Screen>
  )
}

export const DiscoverGroups = (props: Omit<Props, 'kind'>) => (
  <DiscoverPages kind="group" isTab={props.isTab} />
)
export const DiscoverBusiness = (props: Omit<Props, 'kind'>) => (
  <DiscoverPages kind="business" isTab={props.isTab} />
)

const styles = StyleSheet.create({
  categories: { flexGrow: 1, gap: 10, paddingHorizontal: 16, paddingTop: 16 },
  tile: { width: 118 * Math.min(textScale, mostInBars) },
  wide: { flex: 1 },
})
