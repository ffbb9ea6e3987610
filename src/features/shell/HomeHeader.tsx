import { Platform, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { IconButton } from '../../components/IconButton'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { HeardTitle } from '../../components/screen/HeardTitle'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { openOrCloseDrawer } from '../../navigation/drawer'
import { NavigationService } from '../../navigation/NavigationService'
import { useAppDispatch } from '../../store/AppStore'
import { ChatBadgeIcon } from '../chat/inbox/ChatBadgeIcon'
import { ToMainBar } from './ToMainBar'

interface Props {
  /** The name of the tab, which only readers are told. */
  title: string
  hasMenu?: boolean
}

/** The ways from a main tab to the side menu, the news, the search and the conversations. */
export const HomeHeader = ({ title, hasMenu = true }: Props) => (
  <View style={styles.header}>
    <HeardTitle title={title} />
    <ToMainBar />
    {hasMenu && <MenuButton />}
    <IconButton
      icon="newspaper-outline"
      label={Strings.newsFeed}
      size={26}
      onPress={() => NavigationService.navigate('NewsfeedNews')}
    />
    <PlatformTouchable
      accessibilityLabel={Strings.search}
      onPress={() => NavigationService.navigate('Search')}
      style={styles.search}
    >
      <Icon name="search" size={20} color={AppColors.appText} />
      <Text numberOfLines={1} style={styles.searchText}>
        {Strings.search}
      </Text>
    </PlatformTouchable>
    <ChatBadgeIcon />
  </View>
)

const MenuButton = () => {
  const dispatch = useAppDispatch()
  return (
    <IconButton
      icon="menu"
      label={Strings.menu}
      size={28}
      onPress={() => dispatch(openOrCloseDrawer(true))}
    />
  )
}

const styles = StyleSheet.create({
  header: {
    minHeight: 48,
    // No status bar leaves room above it in a browser.
    paddingVertical: Platform.OS === 'web' ? 8 : 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 14,
    backgroundColor: AppColors.white,
  },
  search: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderRadius: 21,
    overflow: 'hidden',
    backgroundColor: AppColors.line,
  },
  searchText: { ...text.body, color: AppColors.appText },
})
