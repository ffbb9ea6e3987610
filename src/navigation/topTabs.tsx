import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs'
import { useIsFocused } from '@react-navigation/native'
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { clipped } from '../components/clipped'
import { outOfReach } from '../components/outOfReach'
import { buildNavigator } from './buildNavigator'

interface Layout {
  children: ReactElement
}

/** Keyboards and readers would reach into the tabs beside the open one, and push that one aside. */
const Pane = ({ children }: Layout) => (
  <View {...outOfReach(!useIsFocused())} style={styles.pane}>
    {children}
  </View>
)

/** Tabs side by side, with the routes of their row in `navigators`. */
export const buildTopTabs = (name: string, look: object) =>
  buildNavigator(name, createMaterialTopTabNavigator as () => any, {
    style: clipped,
    ...look,
    screenLayout: (layout: Layout) => <Pane {...layout} />,
  })

const styles = StyleSheet.create({ pane: { flex: 1, backgroundColor: AppColors.ground } })
