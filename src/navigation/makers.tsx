import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { createStackNavigator } from '@react-navigation/stack'
import { pageTabs } from './pageTabs'
import { createSwitchNavigator } from './switchNavigator'

/** The library's factory for each kind of navigator. */
export const makers = {
  switch: createSwitchNavigator,
  stack: createStackNavigator as () => any,
  tabs: createBottomTabNavigator as () => any,
}

/** How the tabs of a navigator look, by their keys. */
export const tabLooks: Record<string, Record<string, object>> = { ParishRoute: pageTabs }
