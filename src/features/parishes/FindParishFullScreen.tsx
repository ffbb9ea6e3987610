import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { Screen } from '../../components/screen/Screen'
import { TextButton } from '../../components/TextButton'
import { PagedList } from '../../lists/PagedList'
import { useOwnPages } from '../../lists/useOwnPages'
import type { PageRequest } from '../../lists/usePagedList'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { ParishRecord } from '../../records/ParishRecord'
import { coordinates } from '../../utils/device/position'
import { appPictures } from '../../utils/pictures/pictures'
import { FollowRow } from './FollowRow'

/** All parishes that the server suggests, has near by, or finds. */
export function FindParishFullScreen({ navigation, route }: ScreenProps<'FindParishFullScreen'>) {
  const { data, searchEnabled, searchText = '' } = route.params
  const ask = useCallback(
    (page: PageRequest) => ({
      body: {
        ...page,
        ...(searchEnabled ? { search: searchText } : { action: data }),
        coordinates: coordinates(),
      },
      rowsOf: ({ response }: { response?: any }): ParishRecord[] =>
        searchEnabled ? response.recommendation : response.data,
    }),
    [data, searchEnabled, searchText],
  )
  const list = useOwnPages('parishCommunity', ask)
  const titles = { recommend: Strings.parishesSuggested, nearby: Strings.parishesNearby, search: searchText }

  return (
    <Screen title={titles[data]}>
      <PagedList
        {...list}
        rows={list.rows as ParishRecord[]}
        emptyPicture={appPictures.noParishes}
        emptyTitle={Strings.nodata}
        empty={Strings.sorryNoParish}
        contentContainerStyle={styles.list}
        footer={
          !list.rows.length && !list.loading && !list.failed ? (
            <View style={styles.missing}>
              <TextButton btnText={Strings.create} onPress={() => navigation.navigate('CreateParish')} />
            </View>
          ) : null
        }
        renderRow={parish => <FollowRow parish={parish} />}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  list: { paddingTop: 14, paddingBottom: 24 },
  missing: { alignItems: 'center' },
})
