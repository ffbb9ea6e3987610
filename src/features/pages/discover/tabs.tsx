import { type ComponentType, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PillBar } from '../../../components/PillBar'
import { Screen } from '../../../components/screen/Screen'
import { type StringKey, Strings } from '../../../localization/Strings'
import { SavedBusinessTab } from '../lists/seeAll'
import { DiscoverBusiness, DiscoverGroups } from './DiscoverPages'
import { MyBusinessNew, MyGroups } from './MyPages'

type Tab = [title: StringKey, Body: ComponentType<{ isTab?: boolean }>]

/** Lists under one header. A tab is drawn when it is first opened, and stays. */
const tabsOf = (title: StringKey, tabs: Tab[]) => () => {
  const [current, setCurrent] = useState(0)
  const [opened, setOpened] = useState([0])
  return (
    <Screen title={String(Strings[title])}>
      <PillBar
        pills={tabs.map(([tab], index) => ({
          label: String(Strings[tab]),
          isCurrent: index === current,
          onPress: () => {
            setCurrent(index)
            setOpened(before => [...before, index])
          },
        }))}
      />
      {tabs.map(([tab, Body], index) =>
        opened.includes(index) ? (
          <View key={tab} style={[styles.body, index !== current && styles.hidden]}>
            <Body isTab />
          </View>
        ) : null,
      )}
    </Screen>
  )
}

export const Groups = tabsOf('groups', [
  ['discover', DiscoverGroups],
  ['myGroups', MyGroups],
])
export const Business = tabsOf('business', [
  ['discover', DiscoverBusiness],
  ['MyBusiness', MyBusinessNew],
  ['savedBusiness', SavedBusinessTab],
])

const styles = StyleSheet.create({
  body: { flex: 1 },
  hidden: { display: 'none' },
})
