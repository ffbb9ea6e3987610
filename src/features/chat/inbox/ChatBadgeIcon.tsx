import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { Icon } from '../../../components/Icon'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { NotificationBadgeCountShow } from '../../../components/tabs/NotificationBadge'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { watchUnreadLater } from '../core/inbox'

/** How many conversations hold something that the user has not read. */
const useUnreadCount = () => {
  const [count, setCount] = useState(0)
  useEffect(() => {
    const unread = new Set<string>()
    return watchUnreadLater(AppSingleToken._id, entry => {
      if (!entry) unread.clear()
      else if (entry.isRead || entry.type) unread.delete(entry._id)
      else unread.add(entry._id)
      setCount(unread.size)
    })
  }, [])
  return count
}

/** Opens the conversations, and tells how many are unread. */
export function ChatBadgeIcon() {
  const count = useUnreadCount()
  return (
    <PlatformTouchable
      accessibilityLabel={`${Strings.chat}${count ? `, ${count}` : ''}`}
      hitSlop={12}
      onPress={() => NavigationService.navigate('Chat', {})}
    >
      <View>
        <Icon name="chatbubbles-outline" size={28} />
        <NotificationBadgeCountShow count={count} />
      </View>
    </PlatformTouchable>
  )
}
