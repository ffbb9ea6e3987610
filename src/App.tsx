import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { Provider } from 'react-redux'
import { PersistGate } from 'redux-persist/integration/react'
import { AppColors } from './components/AppColors'
import { NoticeHost } from './components/notices/NoticeHost'
import { PhotoCropper } from './components/pictures/PhotoCropper'
import { AppRoot } from './navigation/AppRoot'
import { firstPostSeen, firstScreenDrawn } from './navigation/openingSteps'
import { tables } from './navigation/screenTables'
import { startScreens } from './startScreens'
import { AppStore } from './store/AppStore'
import { AppEventBus } from './utils/AppEventBus'
import { watchForeground } from './utils/device/ForegroundReturnHandler'
import './features/dev/door'
// Asks the system before the first video does.
import './utils/device/motion'
import { connectivity } from './platform/connectivity'
import { permissions } from './platform/permissions'
import { push } from './platform/push'
import { setConnectivityStatus } from './utils/device/online'
import { loadFonts } from './utils/fonts'
import { useAppEvent } from './utils/hooks'
import { log } from './utils/log'

tables.start = startScreens
tables.others = async () => (await import(/* own file */ './screens')).screens

const { store, persistor } = AppStore()
loadFonts()

const askForNotifications = () =>
  permissions.request('notification').then(
    answer => log(`Notifications: ${answer}`),
    error => log('Notifications could not be asked for', error),
  )

const clearNotices = () => {
  push.clear().catch(error => log('The notices could not be taken away', error))
}

/** The whole app. Nothing is drawn until the saved part of the store is back. */
export function App() {
  useEffect(() => {
    askForNotifications()
    firstScreenDrawn.reached.then(() => setTimeout(firstPostSeen.happened, 5000))
    const stops = [
      watchForeground(),
      connectivity.watch(setConnectivityStatus),
      push.onReceived(() => log('A notification has arrived')),
      push.onOpened(({ isRemote, data }) =>
        AppEventBus.emit('notificationReceive', isRemote ? { _data: data } : { userInfo: data }),
      ),
      push.onDeviceToken(() => log('The device has a push token')),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }, [])
  useAppEvent('sessionEnded', clearNotices)
  return (
    <Provider store={store}>
      <PersistGate persistor={persistor}>
        <View style={styles.app}>
          <AppRoot />
          {/* The listener for push messages stands here, beside the screens. */}
        </View>
        <PhotoCropper />
        <NoticeHost />
      </PersistGate>
    </Provider>
  )
}

const styles = StyleSheet.create({ app: { flex: 1, backgroundColor: AppColors.appHeaderTop } })
