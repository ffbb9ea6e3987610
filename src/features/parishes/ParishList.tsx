import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { text } from '../../components/textStyles'
import { PagedList } from '../../lists/paging/PagedList'
import { useHeardSearch } from '../../lists/useHeardSearch'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { idOf } from '../../records/recordChange'
import { useSettled } from '../../utils/hooks'
import { appPictures } from '../../utils/pictures/pictures'
import type { AnyParish } from '../pages/ParishActions'
import { FollowRow } from './FollowRow'
import { DirectoryFooter, PickerFrame } from './PickerFrame'
import { PickRow } from './PickRow'
import { type ParishSource, useParishes, useStoredParishes } from './parishSources'
import { usePicks } from './usePicks'

const forms: Record<string, { source?: ParishSource; isEditors?: true }> = {
  PewfoldParish: { source: 'app' },
  MassParish: { source: 'directory' },
  ParishFindDetailList: { isEditors: true },
}

/** All parishes of the app, or of the directory. */
export function ParishList({ navigation, route }: ScreenProps<'ParishFindDetailList'>) {
  const { gpsLocation, userType, update } = route.params
  const { isEditors, source = route.params.source ?? 'app' } = forms[route.name]
  const [typed, setTyped] = useState(route.params.search ?? '')
  const search = useSettled(typed.trim())
  const useRows = isEditors ? useStoredParishes : useParishes
  const list = useRows(source, { search, gpsLocation })
  useHeardSearch(search, [list])
  const { picks, toggle, follow, isPicked, result } = usePicks(route.params.picks, isEditors)

  const save = () => {
    // The picker below closes itself, with all that was picked.
    navigation.goBack()
    update?.(result)
  }

  return (
    <PickerFrame
      {...{ search: typed, onSearch: setTyped, picks, toggle }}
      hasStrip={userType === 2}
      onSave={update && save}
    >
      <PagedList
        {...list}
        rows={list.rows as AnyParish[]}
        keyOf={parish => String(idOf(parish))}
        extraData={picks}
        header={
          source === 'app' ? (
            <Text style={styles.source}>{`${Strings.PROVIDED_BY} ${Strings.PEWFOLD}`}</Text>
          ) : null
        }
        emptyPicture={appPictures.noParishes}
        emptyTitle={Strings.nodata}
        contentContainerStyle={styles.list}
        footer={source === 'directory' ? <DirectoryFooter /> : null}
        renderRow={parish =>
          update ? (
            <PickRow {...{ parish, isEditors, isPicked, toggle, follow }} />
          ) : (
            <FollowRow parish={parish} />
          )
        }
      />
    </PickerFrame>
  )
}

const styles = StyleSheet.create({
  list: { paddingTop: 14, paddingBottom: 24 },
  source: { ...text.small, paddingHorizontal: 16, paddingBottom: 10, textAlign: 'center' },
})
