import { StyleSheet, View } from 'react-native'
import { Screen } from '../../../components/screen/Screen'
import { PagedList } from '../../../lists/paging/PagedList'
import { useOwnList } from '../../../lists/paging/useOwnList'
import { type StringKey, Strings } from '../../../localization/Strings'
import type { ParamsOf } from '../../../navigation/RouteParams'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { type Request, silent } from '../../../network/request'
import { AppStore } from '../../../store/AppStore'
import { ObservableStores } from '../../../store/ObservableStores'
import type { ServerRecord, ServerReply } from '../../../types'
import { groupCategorySelect } from '../GroupDiscoveryActions'
import { CategoryTile } from './CategoryTile'

interface Kind {
  title: (params: ParamsOf<'Categories'>) => string
  endpoint: ApiKey
  empty: StringKey
  ask: () => Request & { rowsOf: (reply: ServerReply) => ServerRecord[] }
  /** Shows what there is of a category. */
  open: (
    category: ServerRecord,
    navigation: ScreenProps['navigation'],
    params: ParamsOf<'Categories'>,
  ) => void
  /** Is no choice for a form. */
  isClosed?: (category: ServerRecord) => boolean
}

const asked = (query: Request['query']) => () => ({
  via: 'get' as const,
  query,
  rowsOf: ({ response }: ServerReply): ServerRecord[] => response,
  ...silent,
})

const group: Kind = {
  title: () => Strings.category,
  endpoint: 'groupCategoryList',
  empty: 'nodata',
  ask: asked({}),
  open: (category, navigation) => {
    AppStore().store.dispatch(groupCategorySelect(category))
    navigation.navigate('CategoryGroups')
  },
  // Parishes have a form of their own.
  isClosed: ({ category_name }) => category_name === 'Parish Community',
}
const business: Kind = {
  title: ({ openFor, businessType }) =>
    openFor === 'selection'
      ? Strings.category
      : businessType === 1
        ? Strings.companies
        : Strings.businessServices,
  endpoint: 'category',
  empty: 'businessCategoryNotFound',
  ask: asked({ type: 'business' }),
  open: (category, navigation, { businessType }) => {
    ObservableStores.categoryStore.categoryData(category)
    navigation.navigate('CategoryBusiness', { businessType })
  },
}

/** The categories of groups or businesses, to browse or for a form. */
const CategoryList = ({
  kind: { title, endpoint, empty, ask, open, isClosed },
  navigation,
  route,
}: { kind: Kind } & ScreenProps<'Categories'>) => {
  const { params } = route
  const list = useOwnList(endpoint, ask, { isWhole: true })
  const isPicking = params.openFor === 'selection'
  const press = (item: ServerRecord, index: number) => {
    if (!isPicking) return open(item, navigation, params)
    params.categorySelected?.({ item, index })
    navigation.goBack()
  }
  return (
    <Screen title={title(params)}>
      <PagedList
        {...list}
        numColumns={2}
        keyOf={(category, index) => category.category_slug ?? String(index)}
        empty={String(Strings[empty])}
        contentContainerStyle={styles.list}
        renderRow={(category, index) => (
          <View style={styles.cell}>
            <CategoryTile
              category={category}
              disabled={isPicking && isClosed?.(category)}
              onPress={() => press(category, index)}
            />
          </View>
        )}
      />
    </Screen>
  )
}

export const Categories = (props: ScreenProps<'Categories'>) => <CategoryList kind={group} {...props} />
export const BusinessCategoryList = (props: ScreenProps<'BusinessCategoryList'>) => (
  <CategoryList kind={business} {...props} />
)

const styles = StyleSheet.create({
  list: { padding: 10, paddingBottom: 32 },
  cell: { flex: 1, padding: 6 },
})
