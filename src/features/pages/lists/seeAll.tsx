import { StyleSheet, View } from 'react-native'
import { coordinates } from '../../../device/position'
import { ListRows, ListScreen } from '../../../lists/ListScreen'
import { type Asked, type Listed, type ListForm, rowsFrom } from '../../../lists/listForm'
import type { PageRequest } from '../../../lists/paging/usePagedList'
import { Strings } from '../../../localization/Strings'
import { openEdition } from '../../../navigation/openEntity'
import type { ParamsOf } from '../../../navigation/RouteParams'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { ApiKey } from '../../../network/ApiEndpoints'
import type { BusinessRecord } from '../../../records/BusinessRecord'
import type { GroupRecord } from '../../../records/GroupRecord'
import type { ParishRecord } from '../../../records/ParishRecord'
import { pageName } from '../../../records/pageKinds'
import { isMe } from '../../../session/AppSingleToken'
import { AppStore } from '../../../store/AppStore'
import { ObservableStores } from '../../../store/ObservableStores'
import type { RootState } from '../../../store/reducers'
import type { ServerRecord } from '../../../types'
import { toast } from '../../../utils/notices'
import { ChatButton } from '../../chat/ChatButton'
import { openBusinessChat } from '../../chat/openChat'
import {
  businessListInFullPage,
  getBusinessInvitedList,
  getSavedBusiness,
  nearByBusinessListFilteredList,
  nearbyBusinessList,
  recommendedBusinessList,
  recommendedBusinessListFilteredList,
} from '../BusinessActions'
import { EditPageButton } from '../EditPageButton'
import { FollowButton } from '../follow/FollowButton'
import type { FollowKind } from '../follow/followState'
import {
  type GroupListQuery,
  getGroupInvitedList,
  getGroupNearByFilteredList,
  getGroupNearByList,
  getGroupRecommendedCategoryFilteredList,
  getGroupRecommendedList,
  getMyGroupsFullList,
} from '../GroupDiscoveryActions'
import { inviteText, PageInvitation } from '../PageInvitation'

/** For lists of what the user runs: nobody gives up a role there by a tap. */
const edit = (kind: 'group' | 'business') => (page: Listed) => <EditPageButton kind={kind} page={page} />
/** Who may follow a page, who runs it, and both at once. */
const followOrEdit = (kind: 'group' | 'business') => (page: Listed) => (
  <View style={styles.controls}>
    <FollowButton kind={kind} page={page} isInRow />
    <EditPageButton kind={kind} page={page} />
  </View>
)
/** A list of pages of one kind, which can be followed there. */
export const listOf = (
  kind: FollowKind,
  form: Pick<ListForm, 'title' | 'load'> & Partial<ListForm>,
): ListForm => ({
  entity: kind,
  empty: () => Strings.nodata,
  open: (page: ParishRecord & { businessId?: string }) =>
    page.isDelete ? toast(Strings.pageGone) : openEdition(kind, page.businessId ?? page._id),
  controls:
    kind === 'parish' ? page => <FollowButton kind="parish" page={page} isInRow /> : followOrEdit(kind),
  ...form,
})
const pageOf = ({ skip, limit }: Asked) => ({ skip, limit, coordinates: coordinates() })

/** A list of groups behind a heading: what it is asked with, and where the store keeps it. */
const groups = (
  title: 'recommended' | 'near' | 'groupIManage' | 'myGroups',
  load: (query: GroupListQuery) => ReturnType<ListForm['load']>,
  more: (params: ServerRecord) => Partial<GroupListQuery>,
  held: (state: RootState) => GroupRecord[],
) =>
  listOf('group', {
    title: () => Strings[title],
    load: asked => load({ ...pageOf(asked), ...more(asked.about) }),
    held,
    reloads: ['reloadMygroup', 'reloadDiscoverGroup'],
  })
const searched = ({ searchKey = '' }: ServerRecord) => ({ isSort: true, searchKey })
const category = () => ({ category: (AppStore().store.getState().GroupReducer.category_slug ?? '').trim() })

const businesses = (
  title: () => string,
  endpoint: ApiKey,
  action: () => string,
  more: (params: ServerRecord) => object = ({ searchKey = '' }) => ({ searchKey }),
) =>
  listOf('business', {
    title,
    load: asked =>
      businessListInFullPage({ ...pageOf(asked), action: action(), ...more(asked.about) }, endpoint),
    held: state => state.businessReducer.businessFullList,
    reloads: ['reloadMyBusinessEdit'],
  })
const businessCategory = ({ businessType = '' }: ServerRecord) => ({
  category: (ObservableStores.categoryStore.category.category_slug ?? '').trim(),
  businessType,
})
const parishes = (title: 'recommended' | 'near', action: string) =>
  listOf('parish', {
    title: () => Strings[title],
    load: rowsFrom('parishCommunity', asked => ({ ...pageOf(asked), action })),
    empty: () => Strings.sorryNoParish,
  })

const previewOf = (
  title: 'recommended' | 'near',
  load: (body: PageRequest) => ReturnType<ListForm['load']>,
  more: (params: ServerRecord) => object,
  held: (state: RootState) => BusinessRecord[],
) =>
  listOf('business', {
    title: () => Strings[title],
    load: asked => load({ ...pageOf(asked), ...more(asked.about) }),
    held,
    reloads: ['reloadDiscoverBusiness', 'reloadBusinessList'],
  })
/** The directory of businesses holds its first ones beside the full list, of which the store has one. */
export const businessPreviews = {
  all: {
    recommended: previewOf(
      'recommended',
      recommendedBusinessList,
      ({ searchKey = '' }) => ({ searchKey }),
      state => state.businessReducer.recommendedBusiness,
    ),
    near: previewOf(
      'near',
      nearbyBusinessList,
      ({ searchKey = '' }) => ({ searchKey }),
      state => state.businessReducer.nearestBusiness,
    ),
  },
  category: {
    recommended: previewOf(
      'recommended',
      recommendedBusinessListFilteredList,
      businessCategory,
      state => state.businessReducer.filteredBusinessRecommendedList,
    ),
    near: previewOf(
      'near',
      nearByBusinessListFilteredList,
      businessCategory,
      state => state.businessReducer.filteredBusinessNearByList,
    ),
  },
}

/** The lists behind the sections of the discovery screens, by what they hold and by the section's title. */
export const seeAllLists = {
  all: {
    recommended: groups(
      'recommended',
      getGroupRecommendedList,
      searched,
      s => s.GroupReducer.recommendedData,
    ),
    near: groups('near', getGroupNearByList, searched, s => s.GroupReducer.nearData),
  },
  category: {
    recommended: groups(
      'recommended',
      getGroupRecommendedCategoryFilteredList,
      category,
      s => s.GroupReducer.groupRecommendedFilteredList,
    ),
    near: groups(
      'near',
      getGroupNearByFilteredList,
      () => ({ ...category(), isSort: true }),
      s => s.GroupReducer.groupNearByFilteredList,
    ),
  },
  CategoryBusiness: {
    recommended: businesses(
      () => Strings.recommended,
      'recommendBusinesList',
      () => 'recommend',
      businessCategory,
    ),
    near: businesses(
      () => Strings.near,
      'nearByBusinessList',
      () => 'nearby',
      businessCategory,
    ),
  },
  parish_community: { recommended: parishes('recommended', 'recommend'), near: parishes('near', 'nearby') },
}
export const mine = {
  'My Groups': groups(
    'myGroups',
    getMyGroupsFullList,
    () => ({ action: 'mygroups' }),
    s => s.GroupReducer.myGroups,
  ),
  'Group I Manage': {
    ...groups(
      'groupIManage',
      getMyGroupsFullList,
      () => ({ action: 'groupimanage' }),
      s => s.GroupReducer.groupIManage,
    ),
    controls: edit('group'),
  },
  Invites: listOf('group', {
    title: () => Strings.invites,
    load: asked => getGroupInvitedList(pageOf(asked)),
    held: state => state.GroupReducer.invites,
    reloads: ['reloadFriendRequests'],
    details: inviteText,
    controls: (page, reload) => <PageInvitation kind="group" page={page} onAnswered={reload} />,
  }),
}
export const businessInvites = listOf('business', {
  title: () => Strings.invites,
  load: ({ skip, limit }) => getBusinessInvitedList({ skip, limit }),
  held: state => state.businessReducer.businessInvites,
  reloads: ['reloadFriendRequests'],
  details: inviteText,
  controls: (page, reload) => <PageInvitation kind="business" page={page} onAnswered={reload} />,
})

const formOf = ({ selectedCategory: from, title = '' }: ParamsOf<'GroupList'>): ListForm => {
  if (!from) return mine[title as keyof typeof mine] ?? seeAllLists.all.near
  if (from === 'CategoryBusiness' && title === 'Invites') return businessInvites
  const source =
    from === 'categoryGroup' ? 'all' : from in seeAllLists ? (from as keyof typeof seeAllLists) : 'category'
  return seeAllLists[source][title === 'Recommended' ? 'recommended' : 'near']
}

/** All of what a section of a discovery screen shows the first of. */
export const GroupList = (props: ScreenProps<'GroupList'>) => (
  <ListScreen form={formOf(props.route.params)} {...props} />
)

const savedBusinesses = listOf('business', {
  title: () => Strings.savedBusiness,
  load: ({ skip, limit }) => getSavedBusiness({ skip, limit }),
  held: state => state.businessReducer.savedBusiness,
  reloads: ['reloadSavedBusiness'],
  empty: () => Strings.noSavedBusiness,
  controls: (business: BusinessRecord) => (
    <View style={styles.line}>
      {!isMe(business.businessCreatedById) && (
        <ChatButton name={pageName('business', business)} onPress={() => openBusinessChat(business)} />
      )}
      {followOrEdit('business')(business)}
    </View>
  ),
})
/** By the titles that ask for them, which are those of the user's language. */
const businessForms = (title?: string): ListForm =>
  title === Strings.recommended.toLowerCase()
    ? recommendedBusinesses
    : title === 'saved'
      ? savedBusinesses
      : title === Strings.businessIManage_
        ? managedBusinesses
        : nearbyBusinesses
const recommendedBusinesses = businesses(
  () => Strings.recommended,
  'recommendBusinesList',
  () => Strings.recommend,
)
const nearbyBusinesses = businesses(
  () => Strings.near,
  'nearByBusinessList',
  () => Strings.nearBy,
)
const managedBusinesses = {
  ...businesses(
    () => Strings.businessIManage,
    'myBusinessList',
    () => Strings.businessIManage_,
  ),
  controls: edit('business'),
}

export const BusinessList = (props: ScreenProps<'BusinessList'>) => (
  <ListScreen form={businessForms(props.route.params.title)} {...props} />
)
export const SavedBusinessNew = (props: ScreenProps) => <ListScreen form={savedBusinesses} {...props} />
const nothing = {}
export const SavedBusinessTab = () => <ListRows form={savedBusinesses} about={nothing} />

const styles = StyleSheet.create({
  controls: { alignItems: 'flex-end', gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center' },
})
