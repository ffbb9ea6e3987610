import { useState } from 'react'
import { AddButton, underButton } from '../../components/AddButton'
import { CardMenu } from '../../components/CardButtons'
import type { IconName } from '../../components/Icon'
import { IconButton } from '../../components/IconButton'
import { AppHeaderStyles } from '../../components/screen/AppHeaderStyles'
import { Screen } from '../../components/screen/Screen'
import { SearchBox } from '../../forms/inputs/SearchBox'
import { type ListForm, rowsFrom } from '../../lists/listForm'
import { PagedList } from '../../lists/paging/PagedList'
import { useListRows } from '../../lists/useListRows'
import { type StringKey, Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { useReport } from '../posts/reports/useReport'
import { PrayerCard } from './PrayerCard'
import type { PrayerRequest } from './records'

const prayers: Omit<ListForm<PrayerRequest>, 'title'> = {
  load: rowsFrom('prayerRequestList', ({ skip, limit, search, tab }) => ({
    skip,
    limit,
    search,
    sort: Number(tab),
  })),
  search: 1,
}
const everybody = {}

/** The server's orders, by their numbers. Until one is chosen it is 0. */
const orders: [sort: number, text: StringKey, icon: IconName][] = [
  [1, 'nowTranding', 'trending-up'],
  [2, 'mostRecent', 'time-outline'],
  [3, 'localPrayerRequest', 'location-outline'],
]

/** What members ask others to pray for. */
export const Prayer = ({ navigation }: ScreenProps<'Prayer'>) => {
  const [typed, setTyped] = useState('')
  const [sort, setSort] = useState(0)
  const { add, change, ...list } = useListRows(prayers, everybody, typed, String(sort))
  const { report, dialog } = useReport({
    reportType: 'prayer',
    reportFrom: 'prayerPage',
    onReported: ({ _id }) => change(_id, null),
  })
  return (
    <Screen
      title={Strings.prayerRequest}
      controls={
        <CardMenu
          entries={orders.map(([order, label, icon]) => ({
            icon,
            text: String(Strings[label]),
            open: () => setSort(order),
          }))}
          customButton={open => (
            <IconButton
              icon="swap-vertical"
              label={Strings.sort}
              onPress={open}
              style={AppHeaderStyles.control}
            />
          )}
        />
      }
    >
      <SearchBox value={typed} onChange={setTyped} />
      <PagedList
        {...list}
        skeleton="comments"
        empty={Strings.noRecordFound}
        {...underButton}
        renderRow={prayer => (
          <PrayerCard prayer={prayer} change={change} reload={list.reload} report={report} />
        )}
      />
      <AddButton
        label={Strings.requestPrayer}
        onPress={() => navigation.navigate('CreateEditPrayer', { createPrayer: add })}
      />
      {dialog}
    </Screen>
  )
}
