import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { NotificationBadgeCountShow } from '../../components/tabs/NotificationBadge'
import { TabIcon } from '../../components/tabs/TabIcon'
import { Strings } from '../../localization/Strings'
import { ApiEndpoints } from '../../network/ApiEndpoints'
import { networkWithHeader } from '../../network/networkManager'
import type { ServerReply } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'
import { useAppEvents, useSteady } from '../../utils/hooks'

const period = 3000
/** After these the count has fallen. What comes meanwhile would lift it again unseen. */
const falls = ['reloadFriendRequests', 'noticeRead'] as const

/** The server's count of unread notifications, asked for again and again. A failure keeps the last one. */
const useUnreadCount = () => {
  const [count, setCount] = useState(0)
  const isFirst = useRef(true)
  const waiting = useRef(0)
  /** Counts what was asked: an older answer may come last. */
  const asked = useRef(0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list asks anew for each other count
  useEffect(() => {
    if (!isFirst.current) AppEventBus.emit('notificationCountChanged')
    isFirst.current = false
  }, [count])
  const ask = useSteady(async () => {
    waiting.current++
    const mine = ++asked.current
    const { result, resultResponse } = await networkWithHeader(
      ApiEndpoints.getNotificationCount,
      { action: '' },
      'POST',
    )
    waiting.current--
    const reply = resultResponse as ServerReply
    if (mine === asked.current && result && reply.code === 200)
      setCount(Number(reply.response?.totalNotification) || 0)
  })
  useAppEvents(falls, ask)
  useEffect(() => {
    // On a slow line they would pile up, and hold back what the user waits for.
    const timer = setInterval(() => waiting.current || ask(), period)
    return () => clearInterval(timer)
  }, [ask])
  return count
}

interface Props {
  focused: boolean
  navigation: { navigate: (key: string) => void }
}

export function NotificationBellButton({ focused, navigation }: Props) {
  const count = useUnreadCount()
  return (
    <PlatformTouchable
      accessibilityRole="tab"
      aria-selected={focused}
      accessibilityLabel={`${Strings.notifications}${count ? `, ${count}` : ''}`}
      onPress={() => navigation.navigate('Notification')}
      style={styles.button}
    >
      <View>
        <TabIcon icon={focused ? 'notifications' : 'notifications-outline'} focused={focused} />
        <NotificationBadgeCountShow count={count} />
      </View>
    </PlatformTouchable>
  )
}

const styles = StyleSheet.create({
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
