import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { text } from '../../components/textStyles'
import { PreviewSection } from '../../lists/PreviewSection'
import { Sections } from '../../lists/Sections'
import { useHeardSearch } from '../../lists/useHeardSearch'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { useAppEvent, useSettled } from '../../utils/hooks'
import type { AnyParish } from '../pages/ParishActions'
import { DirectoryFooter, PickerFrame } from './PickerFrame'
import { PickRow } from './PickRow'
import {
  type ParishSource,
  parishSources,
  useBothSources,
  useParishes,
  useStoredParishes,
} from './parishSources'
import { usePicks } from './usePicks'

/** Lets a member pick parishes, of the app and of the directory, for the form that opened it. */
export function SelectParish({ navigation, route }: ScreenProps<'SelectParish'>) {
  /** The picker of the parish editor keeps its picks, and offers to add what is missing. */
  const isEditors = route.name === 'ParishFind'
  const sources: ParishSource[] = isEditors ? ['directory', 'app'] : ['app', 'directory']
  const { userType, gpsLocation, update } = route.params
  const [typed, setTyped] = useState('')
  const search = useSettled(typed.trim())
  const { picks, toggle, follow, isPicked, result } = usePicks([], isEditors)
  const { lists, refreshing, refresh } = useBothSources(
    { search, gpsLocation },
    isEditors ? useStoredParishes : useParishes,
  )
  useHeardSearch(search, Object.values(lists))
  useAppEvent('reLoadParishApi', lists.app.refresh)

  const handOver = (parishes: unknown[]) => {
    update?.(parishes)
    navigation.goBack()
  }

  const openAll = (source: ParishSource) =>
    navigation.navigate(isEditors ? 'ParishFindDetailList' : parishSources[source].seeAll, {
      ...{ source, search, userType, gpsLocation, picks },
      update: handOver,
    })

  return (
    <PickerFrame
      {...{ search: typed, onSearch: setTyped, picks, toggle }}
      hasStrip={userType === 2}
      onSave={() => handOver(result)}
    >
      <Sections refreshing={refreshing} onRefresh={refresh}>
        {isEditors && (
          <PlatformTouchable onPress={() => navigation.navigate('AddParish')} style={styles.add}>
            <Text style={styles.addText}>{Strings.DontSeeYourClickHere}</Text>
          </PlatformTouchable>
        )}
        {sources.map(source => {
          const { rows, loading, failed, retry } = lists[source]
          return (
            <PreviewSection
              key={source}
              title={Strings[parishSources[source].title]}
              rows={rows as AnyParish[]}
              {...{ loading, failed, retry }}
              renderRow={parish => <PickRow {...{ parish, isEditors, isPicked, toggle, follow }} />}
              onSeeAll={() => openAll(source)}
            />
          )
        })}
        <DirectoryFooter />
      </Sections>
    </PickerFrame>
  )
}

const styles = StyleSheet.create({
  add: { minHeight: 44, justifyContent: 'flex-end', paddingTop: 16, paddingHorizontal: 16 },
  addText: { ...text.smallBold, textAlign: 'center' },
})
