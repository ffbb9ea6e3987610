import type {
  MaterialTopTabBarProps,
  MaterialTopTabNavigationOptions,
} from '@react-navigation/material-top-tabs'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { TabIcon } from '../../components/tabs/TabIcon'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { buildTopTabs } from '../../navigation/topTabs'
import { AddPostTabButton } from './composeButtons'
import { EditionShell } from './EditionShell'
import { NotificationBellButton } from './NotificationBellButton'
import { useNewNameEverywhere } from './ownProfile'
import { mainBar } from './ToMainBar'

/** Five places of the same width: the third is for the button of a new post, the last for the settings. */
const MainTabBar = ({ state, navigation }: MaterialTopTabBarProps) => {
  const current = state.routes[state.index].name
  const tab = (key: string, label: string, icon: 'home' | 'compass') => (
    <PlatformTouchable
      accessibilityRole="tab"
      aria-selected={current === key}
      accessibilityLabel={label}
      onPress={() => navigation.navigate(key)}
      style={styles.tab}
    >
      <TabIcon icon={current === key ? icon : `${icon}-outline`} focused={current === key} />
    </PlatformTouchable>
  )
  return (
    <View nativeID={mainBar} accessibilityRole="tablist" style={styles.bar}>
      {tab('Home', Strings.home, 'home')}
      {tab('Connect', Strings.connect, 'compass')}
      <View style={styles.tab} />
      <NotificationBellButton focused={current === 'Notification'} navigation={navigation} />
    </View>
  )
}

const Tabs = buildTopTabs('TabNavigator', {
  tabBarPosition: 'bottom',
  tabBar: MainTabBar,
  screenOptions: {
    lazy: true,
    swipeEnabled: true,
    animationEnabled: false,
  } satisfies MaterialTopTabNavigationOptions,
})

/** The member's home base: the main tabs, with the buttons for a new post and for the settings over their bar. */
export function LandingPage({ navigation }: ScreenProps) {
  const { bottom } = useSafeAreaInsets()
  useNewNameEverywhere()
  const buttons = (
    <>
      <View style={[styles.centre, { bottom }]}>
        <AddPostTabButton />
      </View>
      <PlatformTouchable
        accessibilityLabel={Strings.settings}
        onPress={() => navigation.navigate('SettingMenu')}
        style={[styles.settings, { bottom }]}
      >
        <TabIcon icon="person-circle-outline" size={28} />
      </PlatformTouchable>
    </>
  )
  return (
    <EditionShell navigation={navigation} over={buttons}>
      <View style={[styles.tabs, { paddingBottom: bottom }]}>
        <Tabs />
      </View>
    </EditionShell>
  )
}

const height = 48.1
const edge = { borderTopWidth: StyleSheet.hairlineWidth, borderColor: AppColors.line }

const styles = StyleSheet.create({
  tabs: { flex: 1, backgroundColor: AppColors.white },
  bar: { ...edge, width: '80%', height, flexDirection: 'row', backgroundColor: AppColors.white },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  centre: { position: 'absolute', alignSelf: 'center', zIndex: 1, height, justifyContent: 'center' },
  settings: {
    ...edge,
    position: 'absolute',
    right: 0,
    width: '20%',
    height,
    zIndex: 150,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.white,
  },
})
