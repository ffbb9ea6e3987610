import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { IconButton } from '../../components/IconButton'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { StyleHelpers } from '../../components/StyleHelpers'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { ChatBadgeIcon } from '../chat/ChatBadgeIcon'

/** The ways from the feed to the news, the search and the conversations. */
export const HomeHeader = () => (
  <View style={styles.header}>
    <IconButton
      icon="newspaper-outline"
      label={Strings.newsFeed}
      size={26}
      onPress={() => NavigationService.navigate('NewsfeedNews')}
    />
    <PlatformTouchable
      accessibilityLabel={Strings.search}
      onPress={() => NavigationService.navigate('Search')}
      style={[styles.search, { width: (StyleHelpers.width(100) * 2) / 3 }]}
    >
      <Icon name="search" size={20} color={grey} />
      <Text numberOfLines={1} style={styles.searchText}>
        {Strings.search}
      </Text>
    </PlatformTouchable>
    <ChatBadgeIcon />
  </View>
)

const grey = '#79859a'

const styles = StyleSheet.create({
  header: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    backgroundColor: AppColors.white,
  },
  search: {
    height: 42,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderRadius: 21,
    overflow: 'hidden',
    backgroundColor: '#ebecf0',
  },
  searchText: { fontFamily: 'Lato-Regular', fontSize: 16, color: grey },
})
