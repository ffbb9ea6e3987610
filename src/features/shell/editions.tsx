import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { TabIcon } from '../../components/tabs/TabIcon'
import { Strings } from '../../localization/Strings'
import { buildNavigator } from '../../navigation/buildNavigator'
import { NavigationService } from '../../navigation/NavigationService'
import { OpenEdition } from '../../navigation/OpenEdition'
import type { ScreenProps } from '../../navigation/ScreenProps'
import {
  AddBusinessPostIcon,
  AddGroupPostIcon,
  AddGroupPostIconActive,
  AddParishPostIcon,
  EditPostTabIcon,
  EditPostTabIconActive,
  ParishComposerButton,
  PostOnMyWallButton,
} from './composeButtons'
import { EditionShell } from './EditionShell'

type IconName = Parameters<typeof TabIcon>[0]['icon']

interface Tabs {
  /** Key, name and icons of the page's own tab. */
  page: [key: string, label: () => string, icon: IconName, currentIcon: IconName]
  /** Key of the composer's tab, and its button while the tab is not and while it is the current one. */
  composer: [key: string, Button: ComponentType, CurrentButton: ComponentType]
}

const look = {
  screenOptions: {
    headerShown: false,
    lazy: true,
    animation: 'none',
    tabBarShowLabel: false,
    tabBarStyle: { backgroundColor: AppColors.white },
    // Without labels the icons have the whole height.
    tabBarIconStyle: { height: '100%' },
  } satisfies BottomTabNavigationOptions,
  screenListeners: ({ route }: { route: { name: string } }) => ({
    // The menu opens over the edition; its tab never becomes the current one.
    tabPress(event: { preventDefault: () => void }) {
      if (route.name !== 'Setting') return
      event.preventDefault()
      // Above the edition, also when a menu lies below it.
      NavigationService.navigateToStackAction('SettingMenu')
    },
  }),
}

const menuTab = (): BottomTabNavigationOptions => ({
  tabBarAccessibilityLabel: Strings.settings,
  tabBarIcon: () => <TabIcon icon="menu" size={28} />,
})

const makeTabs = (navigator: string, { page, composer }: Tabs) => {
  const [pageKey, label, icon, currentIcon] = page
  const [composerKey, Button, CurrentButton] = composer
  const options: Record<string, () => BottomTabNavigationOptions> = {
    [pageKey]: () => ({
      tabBarAccessibilityLabel: label(),
      tabBarIcon: ({ focused }) => <TabIcon icon={focused ? currentIcon : icon} focused={focused} />,
    }),
    [composerKey]: () => ({
      // The icon is the button: beside it a press does nothing. As an icon it would be drawn twice, once unseen
      // above the other.
      tabBarButton: ({ style, 'aria-selected': isCurrent }) => (
        <View style={[style, styles.middle]}>{isCurrent ? <CurrentButton /> : <Button />}</View>
      ),
    }),
  }
  return buildNavigator(
    navigator,
    createBottomTabNavigator as () => any,
    look,
    key => options[key] ?? menuTab,
  )
}

/** A landing for one page: the page, its composer and its menu. */
const Edition = ({ tabs: Tabs, navigation, route }: ScreenProps & { tabs: ComponentType }) => (
  <OpenEdition.Provider value={route.params}>
    <EditionShell navigation={navigation}>
      <Tabs />
    </EditionShell>
  </OpenEdition.Provider>
)

const GroupTabs = makeTabs('GroupHomeTabs', {
  page: ['Groups', () => Strings.group, 'people-outline', 'people'],
  composer: ['NewsPostGroup', AddGroupPostIcon, AddGroupPostIconActive],
})
const BusinessTabs = makeTabs('BusinessHomeTabs', {
  page: ['Business', () => Strings.business, 'storefront-outline', 'storefront'],
  composer: ['NewsPostBusiness', AddBusinessPostIcon, PostOnMyWallButton],
})
const ParishTabs = makeTabs('ParishHomeTabs', {
  page: ['Parish', () => Strings.parish, 'chapel', 'chapel'],
  composer: ['NewsPostParish', AddParishPostIcon, ParishComposerButton],
})
const UserTabs = makeTabs('UserHomeTabs', {
  page: ['MyProfile', () => Strings.myPersonalProfile, 'person-outline', 'person'],
  composer: ['NewsPost', EditPostTabIcon, EditPostTabIconActive],
})

export const MyGroupProfile = (props: ScreenProps) => <Edition {...props} tabs={GroupTabs} />
export const MyBusinessProfile = (props: ScreenProps) => <Edition {...props} tabs={BusinessTabs} />
export const MyParishProfile = (props: ScreenProps) => <Edition {...props} tabs={ParishTabs} />
export const MyUserProfile = (props: ScreenProps) => <Edition {...props} tabs={UserTabs} />

const styles = StyleSheet.create({ middle: { justifyContent: 'center' } })
