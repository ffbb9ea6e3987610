import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs'
import { createElement } from 'react'
import { Text } from 'react-native'
import type { IconName } from '../components/Icon'
import { TabIcon, tabColours } from '../components/tabs/TabIcon'
import { text } from '../components/textStyles'
import { type StringKey, Strings } from '../localization/Strings'

/** The open tab tells its name below its icon. It is read while drawing, in the language of the moment. */
const tab = (icon: IconName, title: StringKey) => (): BottomTabNavigationOptions => ({
  tabBarIcon: ({ focused }) => createElement(TabIcon, { icon, focused }),
  tabBarLabel: ({ focused, color }) =>
    focused
      ? createElement(
          Text,
          {
            numberOfLines: 1,
            // The bar is no higher for it.
            maxFontSizeMultiplier: 1.2,
            style: { ...text.caption, ...text.strong, fontSize: 10, lineHeight: 12, color },
          },
          Strings[title],
        )
      : null,
  tabBarLabelPosition: 'below-icon',
  tabBarAccessibilityLabel: String(Strings[title]),
  tabBarActiveTintColor: tabColours.current,
})

/** The tabs below a parish that a visitor looks at. */
export const pageTabs = {
  Newsfeed: tab('home-outline', 'newsFeed'),
  Connect: tab('people-outline', 'connect'),
  Media: tab('play-circle-outline', 'videos'),
  More: tab('grid-outline', 'more'),
}
