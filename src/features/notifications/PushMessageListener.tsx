import AsyncStorage from '@react-native-async-storage/async-storage'
import { useEffect } from 'react'
import { permissions } from '../../platform/permissions'
import { push } from '../../platform/push'
import type { Notice } from '../../platform/push/types'
import { AppSingleToken } from '../../session/AppSingleToken'
import { isParishAccount } from '../../session/isParishAccount'
import { AppEventBus } from '../../utils/AppEventBus'
import { useAppEvent } from '../../utils/hooks'
import { log } from '../../utils/log'
import { notificationOpenInProperPage } from './openNotification'

/** Until the app is back in front, and until it stands after a start. */
const wait = { running: 500, started: 5000 }

const tell = ({ isRemote, data }: Notice) =>
  AppEventBus.emit('notificationReceive', isRemote ? { _data: data } : { userInfo: data })

const hearTap = (notice: Notice) => {
  if (notice.isRemote) setTimeout(() => tell(notice), wait.running)
  else tell(notice)
}

/** The home screen sends the token to the server while the mark says that it is new. */
const keepToken = async (token: string) => {
  if (!token) return
  AppSingleToken.updateDeviceToken(token)
  await AsyncStorage.setItem('firebaseToken', token)
  await AsyncStorage.setItem('firebaseTokenUpdate', 'true')
}

const start = async () => {
  const notice = await push.openedAtStart()
  if (notice) setTimeout(() => tell(notice), wait.started)
}
const askToShow = async () => {
  if ((await permissions.status('notification')) !== 'authorized') await permissions.request('notification')
}
const attempt = (what: string, work: Promise<unknown>) => work.catch(error => log(`${what} failed`, error))

/** Hands on the notices that the user taps, whether the app was in front, behind others or closed. */
export const PushMessageListener = () => {
  useEffect(() => {
    attempt('Reading the notice that started the app', start())
    attempt('Asking to show notices', askToShow())
    attempt('Keeping the push token', push.deviceToken().then(keepToken))
    const stops = [
      push.onOpened(hearTap),
      push.onDeviceToken(token => attempt('Keeping the push token', keepToken(token))),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }, [])
  // Members' home hears of it, once it stands.
  useAppEvent('notificationReceive', notice => {
    if (isParishAccount()) notificationOpenInProperPage(notice)
  })
  useAppEvent('sessionEnded', () => {
    attempt('Taking the notices away', push.clear())
  })
  return null
}
