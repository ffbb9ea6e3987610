import { ScrollView, StyleSheet } from 'react-native'
import { EmptyListUI } from '../../../components/CommonViews'
import { Screen } from '../../../components/screen/Screen'
import { EntityListCard } from '../../../lists/cards/EntityListCard'
import { PreviewSection } from '../../../lists/PreviewSection'
import { Lost } from '../../../lists/paging/Lost'
import { PullToRefresh } from '../../../lists/paging/PullToRefresh'
import { type PageRequest, usePagedList } from '../../../lists/paging/usePagedList'
import { SkeletonList } from '../../../lists/skeleton/SkeletonList'
import { type StringKey, Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { RouteKey } from '../../../navigation/navigators'
import { openEdition } from '../../../navigation/openEntity'
import type { Answer } from '../../../network/request'
import type { AnyPage } from '../../../records/pageKinds'
import { useAppSelector } from '../../../store/AppStore'
import type { AppThunk } from '../../../store/actions'
import type { RootState } from '../../../store/reducers'
import type { AppEvent } from '../../../utils/AppEventBus'
import { useAppEvents } from '../../../utils/hooks'
import { type AppPicture, appPictures } from '../../../utils/pictures/pictures'
import { getMyBusiness } from '../BusinessActions'
import { EditPageButton } from '../EditPageButton'
import { getMyGroups } from '../GroupDiscoveryActions'

interface Own {
  title: StringKey
  /** One reply brings the first rows of all sections. */
  load: (page: PageRequest) => AppThunk<Promise<Answer>>
  sections: {
    title: StringKey
    rows: (state: RootState) => AnyPage[]
    all: [route: RouteKey, params: () => object]
  }[]
  reloads: AppEvent[]
  empty: { title?: StringKey; text: StringKey; picture: AppPicture }
}

const own: Record<'group' | 'business', Own> = {
  group: {
    title: 'myGroups',
    load: getMyGroups,
    sections: [
      {
        title: 'groupIManage',
        rows: state => state.GroupReducer.groupIManage,
        all: ['GroupList', () => ({ title: 'Group I Manage' })],
      },
      {
        title: 'myGroups',
        rows: state => state.GroupReducer.myGroups,
        all: ['GroupList', () => ({ title: 'My Groups' })],
      },
    ],
    reloads: ['reloadMygroup'],
    empty: { text: 'UHaveNoGroup', picture: 'noPeople' },
  },
  business: {
    title: 'MyBusiness',
    load: getMyBusiness,
    sections: [
      {
        title: 'businessIManage',
        rows: state => state.businessReducer.businessIManage,
        all: ['BusinessList', () => ({ title: Strings.businessIManage_ })],
      },
    ],
    reloads: ['reloadMyBusinessEdit'],
    empty: { title: 'DoUHaveBusSerViceProvider', text: 'HelpOtherProfNetword', picture: 'noBusinesses' },
  },
}

interface Props {
  kind: keyof typeof own
  isTab?: boolean
}

/** The groups, or the businesses, that the user runs or belongs to. */
const MyPages = ({ kind, isTab }: Props) => {
  const { title, load, sections, reloads, empty } = own[kind]
  const lists = useAppSelector(
    state => sections.map(({ rows }) => rows(state)),
    (one, other) => one.every((rows, index) => rows === other[index]),
  )
  const any = lists.flat()
  const paging = usePagedList(load, any, { isWhole: true })
  useAppEvents(reloads, paging.reload)

  const content = paging.loading ? (
    <SkeletonList loaderType="group" number={6} scrollEnabled={false} />
  ) : paging.failed && !any.length ? (
    <Lost retry={paging.retry} alone />
  ) : (
    <ScrollView
      refreshControl={<PullToRefresh refreshing={paging.refreshing} onRefresh={paging.refresh} />}
      contentContainerStyle={styles.sections}
    >
      {!any.length && (
        <EmptyListUI
          image={appPictures[empty.picture]}
          title={String(Strings[empty.title ?? empty.text])}
          subtitle={empty.title && String(Strings[empty.text])}
        />
      )}
      {sections.map(({ title, all: [route, params] }, index) =>
        lists[index].length ? (
          <PreviewSection
            key={title}
            title={String(Strings[title])}
            rows={lists[index]}
            onSeeAll={() => NavigationService.navigate(route, params())}
            renderRow={page => (
              <EntityListCard
                data={{ item: page }}
                type={kind}
                tapAction={({ _id, businessId }) => openEdition(kind, businessId ?? _id)}
              >
                <EditPageButton kind={kind} page={page} />
              </EntityListCard>
            )}
          />
        ) : null,
      )}
    </ScrollView>
  )
  return isTab ? content : <Screen title={String(Strings[title])}>{content}</Screen>
}

export const MyGroups = ({ isTab }: Omit<Props, 'kind'>) => <MyPages kind="group" isTab={isTab} />
export const MyBusinessNew = ({ isTab }: Omit<Props, 'kind'>) => <MyPages kind="business" isTab={isTab} />

const styles = StyleSheet.create({ sections: { paddingBottom: 32 } })
