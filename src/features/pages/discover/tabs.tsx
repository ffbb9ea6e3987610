import { type ComponentType, useState } from 'react'
import { Screen } from '../../../components/screen/Screen'
import { TabScenes } from '../../../components/tabs/TabScenes'
import { type StringKey, Strings } from '../../../localization/Strings'
import { SavedBusinessTab } from '../lists/seeAll'
import { DiscoverBusiness, DiscoverGroups } from './DiscoverPages'
import { MyBusinessNew, MyGroups } from './MyPages'

type Tab = [title: StringKey, Body: ComponentType<{ isTab?: boolean }>]

/** Lists under one header. */
const tabsOf = (title: StringKey, tabs: Tab[]) => () => {
  const [current, setCurrent] = useState(0)
  return (
    <Screen title={String(Strings[title])}>
      <TabScenes
        scenes={tabs.map(([tab, Body]) => ({ label: String(Strings[tab]), body: <Body isTab /> }))}
        current={current}
        onChange={setCurrent}
      />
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
