import { useState } from 'react'
import { SectionList, StyleSheet, Text } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { text } from '../../components/textStyles'
import { SearchBox } from '../../forms/inputs/SearchBox'
import { AppSingleToken } from '../../session/AppSingleToken'
import { useAppSelector } from '../../store/AppStore'
import { openExample } from './openExample'
import { type Area, routesOf } from './routes'

const whoIsIn: Record<Area, string> = {
  member: 'What a member can open',
  parish: 'What the account of a parish can open',
  newcomer: 'What can be opened before signing in',
}

/** The routes that can be opened from where one is, by feature. */
export const RouteList = () => {
  const [search, setSearch] = useState('')
  const isParish = useAppSelector(state => state.parishReducer.isParishLogin)
  const area = isParish ? 'parish' : AppSingleToken.accessToken ? 'member' : 'newcomer'
  const found = routesOf(area).filter(({ key, feature }) =>
    `${feature} ${key}`.toLowerCase().includes(search.trim().toLowerCase()),
  )
  const features = [...new Set(found.map(({ feature }) => feature))]
  return (
    <SectionList
      sections={features.map(feature => ({
        title: feature,
        data: found.filter(route => route.feature === feature),
      }))}
      keyExtractor={({ key }) => key}
      keyboardShouldPersistTaps="handled"
      ListHeaderComponent={<SearchBox value={search} onChange={setSearch} placeholder={whoIsIn[area]} />}
      renderSectionHeader={({ section }) => <Text style={styles.feature}>{section.title}</Text>}
      renderItem={({ item: { key } }) => (
        <PlatformTouchable onPress={() => openExample(key)} style={styles.row}>
          <Text style={styles.name}>{key}</Text>
        </PlatformTouchable>
      )}
    />
  )
}

const styles = StyleSheet.create({
  feature: { ...text.smallBold, padding: 16, paddingBottom: 6, backgroundColor: AppColors.ground },
  row: { paddingVertical: 12, paddingHorizontal: 16, backgroundColor: AppColors.white },
  name: text.body,
})
