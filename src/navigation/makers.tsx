import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { createStackNavigator } from '@react-navigation/stack'
import { createSwitchNavigator } from './switchNavigator'

/** The library's factory for each kind of navigator. */
export const makers = {
  switch: createSwitchNavigator,
  stack: createStackNavigator as () => any,
  tabs: createBottomTabNavigator as () => any,
}
