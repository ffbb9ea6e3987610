import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { Screen } from '../../components/screen/Screen'
import { TextButton } from '../../components/TextButton'
import { coordinates } from '../../device/position'
import { PagedList } from '../../lists/paging/PagedList'
import { useOwnList } from '../../lists/paging/useOwnList'
import type { PageRequest, Paging } from '../../lists/paging/usePagedList'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { ParishRecord } from '../../records/ParishRecord'
import { idOf } from '../../records/recordChange'
import { useAppEvent } from '../../utils/hooks'
import { appPictures } from '../../utils/pictures/pictures'
import type { AnyParish } from '../pages/ParishActions'
import { FollowRow } from './FollowRow'
import { useParishes } from './parishSources'

/** The app's own parishes that the server suggests, has near by, or finds. */
const useCommunity = (asked: { action: string } | { search: string }) => {
  const key = JSON.stringify(asked)
  const ask = useCallback(
    (page: PageRequest) => ({
      body: { ...page, ...JSON.parse(key), coordinates: coordinates() },
      rowsOf: ({ response }: { response?: any }): ParishRecord[] => response.data ?? response.recommendation,
    }),
    [key],
  )
  const list = useOwnList('parishCommunity', ask)
  useAppEvent('positionChanged', list.reload)
  return list
}

const Parishes = ({ title, list }: { title: string; list: Paging }) => (
  <Screen title={title}>
    <PagedList
      {...list}
      rows={list.rows as AnyParish[]}
      keyOf={parish => String(idOf(parish))}
      emptyPicture={appPictures.noParishes}
      emptyTitle={Strings.nodata}
      empty={Strings.sorryNoParish}
      contentContainerStyle={styles.list}
      footer={
        !list.rows.length && !list.loading && !list.failed ? (
          <View style={styles.missing}>
            <TextButton btnText={Strings.create} onPress={() => NavigationService.navigate('CreateParish')} />
          </View>
        ) : null
      }
      renderRow={parish => <FollowRow parish={parish} />}
    />
  </Screen>
)

const titles = { recommend: 'parishesSuggested', nearby: 'parishesNearby' } as const
const Discovered = ({ data }: { data: keyof typeof titles }) => (
  <Parishes title={Strings[titles[data]]} list={useCommunity({ action: data })} />
)

const sameChurch = (a: AnyParish) => (b: AnyParish) =>
  a.name === b.name && a.church_address_city_name === b.church_address_city_name

/** What has the name, first in the app and then in the directory. */
const Found = ({ search }: { search: string }) => {
  const own = useCommunity({ search })
  const directory = useParishes('directory', { search })
  const known = own.rows as ParishRecord[]
  const others = (directory.rows as AnyParish[]).filter(church => !known.some(sameChurch(church)))
  const both = [own, directory]
  const lost = both.find(({ failed }) => failed)
  const list: Paging = {
    ...own,
    rows: [...known, ...others],
    loading: both.some(({ loading }) => loading) && !known.length,
    loadingMore: both.some(({ loadingMore }) => loadingMore),
    failed: !!lost,
    refusal: lost?.refusal,
    hasMore: both.some(({ hasMore }) => hasMore),
    loadMore: () => {
      for (const { loadMore } of both) loadMore()
    },
    retry: async () => lost?.retry(),
    refresh: () => {
      for (const { refresh } of both) refresh()
    },
  }
  return <Parishes title={search} list={list} />
}

/** All parishes that the server suggests, has near by, or finds. */
export const FindParishFullScreen = ({ route }: ScreenProps<'FindParishFullScreen'>) => {
  const { data, searchEnabled, searchText = '' } = route.params
  return searchEnabled || data === 'search' ? <Found search={searchText} /> : <Discovered data={data} />
}

const styles = StyleSheet.create({
  list: { paddingTop: 14, paddingBottom: 24 },
  missing: { alignItems: 'center' },
})
