import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs'
import { useState } from 'react'
import { StyleSheet, Text, TextInput, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { IconButton } from '../../components/IconButton'
import { noOutline } from '../../components/noOutline'
import { Screen } from '../../components/screen/Screen'
import { PillBar } from '../../components/tabs/PillBar'
import type { TabIcon } from '../../components/tabs/TabIcon'
import { text } from '../../components/textStyles'
import { type StringKey, Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { buildTopTabs } from '../../navigation/topTabs'
import { AppEventBus } from '../../utils/AppEventBus'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    /** What the user's own parishes are narrowed down to. */
    searchMyParish: string
  }
}

interface Tab {
  label: StringKey
  icon: Parameters<typeof TabIcon>[0]['icon']
  title: StringKey
  /** Hears what is typed into the search above the tab, and what is sent off. */
  onType?: (text: string) => void
  onSearch?: (text: string) => void
}

const tabs: Record<string, Tab> = {
  FindParish: {
    label: 'discover',
    icon: 'compass-outline',
    title: 'parishFinder',
    onSearch: searchText =>
      NavigationService.navigate('FindParishFullScreen', { searchText, searchEnabled: true, data: 'search' }),
  },
  FollowedParishes: {
    label: 'yourParishes',
    icon: 'chapel',
    title: 'yourParishes',
    onType: text => AppEventBus.emit('searchMyParish', text),
  },
  AddParish: { label: 'create', icon: 'add-circle-outline', title: 'add_your_parish' },
}

/** The title of the open tab, or its search. */
const Head = ({ title, onType, onSearch }: Tab) => {
  const [isSearching, setIsSearching] = useState(false)
  const [typed, setTyped] = useState('')
  const send = () => typed.trim() && onSearch?.(typed.trim())
  const change = (text: string) => {
    setTyped(text)
    onType?.(text)
  }
  // What the list below is narrowed down to stays in sight.
  const filter = onType && typed.trim() ? `: ${typed.trim()}` : ''
  return (
    <View style={styles.head}>
      <IconButton icon="arrow-back" label={Strings.goBack} onPress={() => NavigationService.back()} />
      {isSearching ? (
        <TextInput
          autoFocus
          autoCorrect={false}
          accessibilityLabel={Strings.search}
          placeholder={Strings.search}
          placeholderTextColor={AppColors.appText}
          returnKeyType="search"
          value={typed}
          onChangeText={change}
          onSubmitEditing={send}
          style={styles.input}
        />
      ) : (
        <Text accessibilityRole="header" numberOfLines={2} style={styles.title}>
          {Strings[title] + filter}
        </Text>
      )}
      {isSearching && onSearch && <IconButton icon="search" label={Strings.search} onPress={send} />}
      {(onType || onSearch) && (
        <IconButton
          icon={isSearching ? 'close' : 'search'}
          label={isSearching ? Strings.close : Strings.search}
          onPress={() => setIsSearching(!isSearching)}
        />
      )}
    </View>
  )
}

const Bar = ({ state, navigation }: MaterialTopTabBarProps) => {
  const current = state.routes[state.index].name
  return (
    <View style={styles.bar}>
      {state.routes.map(({ key, name }) => (
        <View key={key} style={name !== current && styles.hidden}>
          <Head {...tabs[name]} />
        </View>
      ))}
      <PillBar
        pills={state.routes.map(({ name }) => ({
          label: Strings[tabs[name].label],
          icon: tabs[name].icon,
          isCurrent: name === current,
          onPress: () => navigation.navigate(name),
        }))}
      />
    </View>
  )
}

const Tabs = buildTopTabs('ParishFinderTabs', {
  tabBar: (props: MaterialTopTabBarProps) => <Bar {...props} />,
  screenOptions: { lazy: true, swipeEnabled: false },
})

/** Parishes to discover, the user's own, and the form for one that is missing. */
export const ParishFinder = () => (
  <Screen header="none">
    <Tabs />
  </Screen>
)

const styles = StyleSheet.create({
  bar: { backgroundColor: AppColors.white },
  hidden: { display: 'none' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 52, paddingHorizontal: 14 },
  title: { ...text.title, flex: 1 },
  input: {
    ...text.input,
    ...noOutline,
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    paddingVertical: 0,
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: AppColors.ground,
  },
})
