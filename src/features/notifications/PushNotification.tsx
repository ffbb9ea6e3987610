import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { Screen } from '../../components/screen/Screen'
import { TabScenes } from '../../components/tabs/TabScenes'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { AppStore, useAppDispatch } from '../../store/AppStore'
import { useAppEvent } from '../../utils/hooks'
import { getNotificationCount, getNotificationNRequestCount } from './NotificationActions'
import { NoticeRows, RequestRows } from './notificationLists'

const counts = () => {
  const { notificationCount, friendRequestCount } = AppStore().store.getState().loaderReducer
  return { notificationCount, friendRequestCount }
}

/** The notices and the requests side by side. Coming back shows the tab that was asked for, and how much is new. */
export const PushNotification = ({ route }: ScreenProps<'PushNotification'>) => {
  const { index = 0 } = route.params
  const dispatch = useAppDispatch()
  const [current, setCurrent] = useState(index)
  const [count, setCount] = useState(counts)
  const askAnew = useCallback(() => {
    dispatch(getNotificationCount({ action: '' }))
    dispatch(getNotificationNRequestCount({ action: '' }))
  }, [dispatch])
  useEffect(askAnew, [askAnew])
  // An answered request counts no more.
  useAppEvent('reloadFriendRequests', askAnew)
  useFocusEffect(
    useCallback(() => {
      setCount(counts())
      setCurrent(index)
    }, [index]),
  )
  return (
    <Screen title={Strings.notifications}>
      <TabScenes
        current={current}
        onChange={setCurrent}
        scenes={[
          { label: Strings._notification, count: count.notificationCount, body: <NoticeRows /> },
          { label: Strings.Requests, count: count.friendRequestCount, body: <RequestRows /> },
        ]}
      />
    </Screen>
  )
}
