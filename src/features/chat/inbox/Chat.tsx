import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { IconButton } from '../../../components/IconButton'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Screen } from '../../../components/screen/Screen'
import { PillBar } from '../../../components/tabs/PillBar'
import { text } from '../../../components/textStyles'
import { type StringKey, Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { buildTopTabs } from '../../../navigation/topTabs'
import { useInbox } from './useInbox'

const tabs: Record<
  string,
  { label: StringKey; icon: 'chatbubble-outline' | 'people-outline' | 'briefcase-outline' }
> = {
  ChatConnect: { label: 'directMessage', icon: 'chatbubble-outline' },
  ChatGroup: { label: 'groupChat', icon: 'people-outline' },
  ChatBusinessInbox: { label: 'businesses', icon: 'briefcase-outline' },
}

/** Conversations with businesses have a tab for those who have any. It stays while it is open. */
const Bar = ({ state, navigation }: MaterialTopTabBarProps) => {
  const hasBusiness = useInbox('businessinbox').entries.length > 0
  const current = state.routes[state.index].name
  const shown = state.routes.filter(
    ({ name }) => name !== 'ChatBusinessInbox' || hasBusiness || name === current,
  )
  return (
    <PillBar
      mayGrow
      pills={shown.map(({ name }) => ({
        label: Strings[tabs[name].label],
        icon: tabs[name].icon,
        isCurrent: name === current,
        onPress: () => navigation.navigate(name),
      }))}
    />
  )
}

const Tabs = buildTopTabs('ChatTabs', {
  tabBar: (props: MaterialTopTabBarProps) => <Bar {...props} />,
  backBehavior: 'none',
  screenOptions: { lazy: true, swipeEnabled: false },
})

/** Where members find their conversations. */
export const Chat = ({ navigation }: ScreenProps<'Chat'>) => (
  <Screen header="none">
    <View style={styles.head}>
      <IconButton icon="arrow-back" label={Strings.goBack} hitSlop={25} onPress={() => navigation.goBack()} />
      <PlatformTouchable onPress={() => navigation.navigate('ChatSearch')} style={styles.search}>
        <Icon name="search" size={18} color={AppColors.appText} />
        <Text style={styles.hint}>{Strings.search}</Text>
      </PlatformTouchable>
    </View>
    <Tabs />
  </Screen>
)

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 10,
    paddingHorizontal: 14,
    backgroundColor: AppColors.white,
  },
  search: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 42,
    paddingHorizontal: 16,
    borderRadius: 21,
    overflow: 'hidden',
    backgroundColor: AppColors.ground,
  },
  hint: { ...text.body, color: AppColors.appText },
})
